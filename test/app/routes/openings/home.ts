import type { Openings } from '../phone';

export const openings: Openings = {
  ActivityDetail: ({ open }) => open('ActivityDetail', { activityId: 1 }),
  Games: ({ open }) => open('Games', { id: 3, title: '银河电子', categoryId: 3, isTrialPlayable: 1 }),
  GameView: ({ open }) => open('GameView', { id: 301, platformId: 3 }),
  InboxMessage: async ({ open, press }) => {
    await open('Inbox');
    await press('意见反馈回复，未读');
  },
  WebView: ({ open, sandbox }) => open('WebView', { uri: `${sandbox.gameAddress}/service` }),
  TabWebPage: ({ open, sandbox }) => open('TabWebPage', { service: `${sandbox.gameAddress}/service` }),
};
