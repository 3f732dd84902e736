import { sports } from '../site/sports';
import type { SportsBet } from './book';
import { lineKeyOf } from './markets';

const snake = (playType: string) => playType.replace(/[A-Z]|(?<=.)1x2/g, (part) => `_${part.toLowerCase()}`);

/** A bet as a chat hall passes it on. */
export function sharedOrder({ orderNo, sportId, eventType, stake, legs }: SportsBet) {
  const sport = sports.find(({ id }) => id === sportId);
  const betInfo = legs.map(({ gameId, playType, oddsKey, odds, line = '', strong = '', ...leg }) => {
    const gives = oddsKey.endsWith(strong.toLowerCase());
    const betInfoString = strong ? `${leg.pick} ${gives ? line : ''}` : leg.pick + line;
    const { leagueName: matchName, homeName, guestName, gameType = '', pick: team } = leg;
    // The half is told by the play type.
    const playTypeName = leg.playTypeName.replace('上半场', '');
    return {
      gameId: String(gameId),
      playType: snake(playType),
      oddsKey,
      odds: odds.toFixed(2),
      ratioKey: lineKeyOf(playType, oddsKey) ?? '',
      ratio: line,
      strong,
      ...{ playTypeName, matchName, homeName, guestName, gameType, team, betInfoString, selectedName: betInfoString },
    };
  });
  const head = { orderNo, sportId, sportEngName: sport?.engName, sportName: sport?.name, eventType };
  return { ...head, betAmount: stake / 1000, betNum: legs.length, betInfo };
}
