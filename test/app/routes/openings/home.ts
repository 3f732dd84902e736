import type { Openings } from '../phone';

export const openings: Openings = {
  ActivityDetail: ({ open }) => open('ActivityDetail', { activityId: 1 }),
  Games: ({ open }) => open('Games', { id: 3, title: '银河电子', categoryId: 3, isTrialPlayable: 1 }),
  GameView: ({ open }) => open('GameView', { id: 301, platformId: 3 }),
};
