import { outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { tidyReply } from '@/app/net/tidyReply';
import { tellRefusal } from '@/app/session/tellRefusal';
import { newTermsFor } from '@/sports/shared/sportsBets';
import { atTerms, inFullWords } from '../markets/outcomes';
import type { SharedLeg, SharedOrder, SportSlipEntry } from '../records';
import type { SportBet } from '../slip/placeBet';
import { Slip } from '../slip/slip';
import type { FollowedOrder } from '../slip/sportBetStore';

/** A shared order as a bet of one's own, on a slip of its own. */
export function followedBet({ order: asShared, hallId }: FollowedOrder, sportId: number): SportBet {
  // It has come by the chat's socket, where nothing takes the nulls out.
  const order = tidyReply(asShared) as SharedOrder;
  const legs = Array.isArray(order.betInfo) ? order.betInfo : [];
  return {
    slip: new Slip(legs.map(followedLeg).map(inFullWords)),
    sportId: order.sportId ?? sportId,
    eventType: order.eventType ?? '',
    follows: { orderNo: order.orderNo, hallId },
  };
}

function followedLeg(leg: SharedLeg): SportSlipEntry {
  const {
    gameId = '',
    oddsKey = '',
    odds = '',
    ratioKey,
    ratio,
    strong,
    matchName,
    homeName,
    guestName,
    gameType,
  } = leg;
  const selectedName = leg.selectedName || leg.betInfoString || leg.team || '';
  const words = { matchName, homeName, guestName, gameType, playType: leg.playTypeName, selectedName };
  return { gameId, playTypeKey: leg.playType ?? '', oddsKey, odds, ratioKey, ratio, strong, ...words };
}

/** Brings all legs to their present terms, or none: half a parlay at new prices would be no bet that exists. */
export async function fetchPlayOrderInfo({ slip, eventType }: SportBet, sportType: string, isWanted: () => boolean) {
  const asked = slip.betInfo.map(({ gameId, playTypeKey, oddsKey, ratioKey = '' }) => ({
    gameId,
    eventType,
    playType: playTypeKey,
    oddsKey,
    ratioKey,
  }));
  const reply = await outcomeOf(() => post('REFRESHODDSMULTI', { sportType, gameInfo: JSON.stringify(asked) }));
  if (!isWanted()) return;
  if (!reply.ok) return tellRefusal(reply);
  const legs = slip.betInfo.flatMap((leg) => {
    const news = newTermsFor(reply.data, leg.gameId);
    return news ? [atTerms(leg, { odds: news.odds, ratio: news.ratio ?? '', strong: news.strong ?? '' })] : [];
  });
  if (legs.length === slip.betInfo.length) slip.changeBetInfo(legs);
}
