import { sportBet } from '@/sports/classic/slip/sportBetStore';
import type { Openings, Phone } from '../phone';

const tennis = { id: 7, engName: 'tennis', name: '网球' };
const openTennis = ({ open }: Phone) => open('SportsMain', tennis);

export const openings: Openings = {
  SportsMain: openTennis,
  League: ({ open }) => open('League', { ...tennis, eventType: 'today' }),
  ParlayOrder({ open }) {
    const leg = { gameId: 1, playType: '1x2', oddsKey: 'iorMh', odds: '1.90', team: '林远' };
    sportBet.follow({ order: { orderNo: 'S1', eventType: 'today', betInfo: [leg] }, hallId: 1 });
    return open('ParlayOrder', { ...tennis, isFollow: true });
  },
};
