/*
 * Turns the server's replies into flat entries, one for each price, carrying the names, line and
 * stake limits that a bet needs. Lists, a single match and outrights each have their own way in:
 * the first two go through `convertOddInfo`, while outrights build their entries directly.
 * Everything is worked out from the arguments and nothing is kept between calls. `entryIdOf`
 * writes the ids here, and the card layout of a match's screen calls it again to find the entries,
 * so both must pass the same parts.
 */
import { isPrice } from '@/sports/shared/prices';
import { hasLine, makeOddsName } from './oddsNames';
import type {
  BettingInfo,
  LeagueLimits,
  MatchRecord,
  OddsEntry,
  OutrightLeague,
  PriceRecord,
  SportLeague,
  SportSchedule,
  StakeLimits,
  UserLimits,
} from './records';
import { modifyFootBallOddsKey, oddsKeysOf, plainOddsType, playTypeOf } from './vocabulary';

interface Limits {
  leagueLimitArray: LeagueLimits;
  userBettingLimitArray: UserLimits;
}

/** What the prices of one reply were asked for. */
export interface Asked {
  /**
   * Only "parlay" makes a difference in the conversion: it picks other user limits.
   */
  eventType: string;
  sportType: string;
}

/**
 * Takes the place of a price that `isPrice` turns down, so `odds` is always text and a closed
 * outcome still has its entry.
 */
export const NO_PRICE = '/';

const priceText = (odds: unknown) => (isPrice(odds) ? String(odds) : NO_PRICE);

/** The `gameId` of an entry. */
export const entryIdOf = (gameId: unknown, sportType: string, stage: string, key: string) =>
  `${gameId}-${sportType}${stage}${key}`;

/** The game as the server knows it. */
export const wireGameId = ({ gameId }: OddsEntry) => gameId.split('-')[0] ?? '';

/**
 * Under a parlay the user's limits come from the one "parlay" record, whatever the play type;
 * otherwise from the record of the play type, such as "ftHandicap" for football. Without a record
 * both bounds are 0, and a league without limits gives an empty `matchLimit`.
 */
export function stakeLimitsOf(limits: Limits, eventType: string, playType: string, matchId?: number): StakeLimits {
  const userBetLimitInfo = limits.userBettingLimitArray[eventType === 'parlay' ? 'parlay' : playType];
  return {
    betLimitMin: userBetLimitInfo?.singleBetLimitMin ?? 0,
    betLimitMax: userBetLimitInfo?.singleBetLimitMax ?? 0,
    userBetLimitInfo,
    matchLimit: limits.leagueLimitArray[String(matchId)] ?? [],
  };
}

/** Where a price record holds the line of an odds key. */
const LINE_KEYS: Record<string, string | undefined> = {
  iorRh: 'ratio',
  iorRc: 'ratio',
  iorOuc: 'ratioO',
  iorOuh: 'ratioU',
};

interface Market {
  match: Omit<MatchRecord, 'games'>;
  stage: string;
  oddsType: string;
  record: PriceRecord;
}

/**
 * Makes one entry for each key that the sport has for this odds type, closed prices included. An
 * odds type without known keys gives an empty list, so its records drop out here.
 */
function convertOddInfo(limits: Limits, { eventType, sportType }: Asked, market: Market): OddsEntry[] {
  const { match, stage, oddsType, record } = market;
  const { scheduleId, matchId, homeName = '', guestName = '' } = match;
  const playType = playTypeOf(sportType, stage, oddsType);
  // Half markets of football are read under plain keys but go out under others: for "1h" and
  // `iorRh` the entry gets `oddsKey` "iorHrh" and `ratioKey` "hratio". Price, id and name still
  // use the plain key, which is what the layout looks up.
  const isHalf = sportType === 'football' && stage !== 'ft' && oddsType !== 'htFt' && oddsType !== 'correctScore';
  const stakeLimits = stakeLimitsOf(limits, eventType, playType, matchId);

  return oddsKeysOf(sportType, oddsType).map((key) => {
    const lineKey = LINE_KEYS[key] ?? '';
    // A line of 0 is kept, since `hasLine` turns down only undefined and empty text. Keys that
    // `LINE_KEYS` doesn't know, such as `iorMh`, leave the entry without `ratio` and `ratioKey`.
    const line = record[lineKey];
    return {
      gameId: entryIdOf(record.gameId, sportType, stage, key),
      odds: priceText(record[key]),
      oddsKey: isHalf ? modifyFootBallOddsKey(key) : key,
      oddsName: makeOddsName(oddsType, guestName, homeName, record, key),
      strong: record.strong as string | undefined,
      ...(hasLine(line) && { ratio: line, ratioKey: isHalf ? `h${lineKey}` : lineKey }),
      scheduleId,
      matchId,
      stage,
      playType,
      oddsType,
      ...stakeLimits,
    };
  });
}

/** A game that says nothing about it is the main one while no other claims to be. */
const mainGameOf = ({ games = [] }: SportSchedule) =>
  games.findLast(({ isMaster }) => isMaster === 'yes') ?? games.findLast(({ isMaster }) => isMaster === undefined);

interface ConvertedLeague {
  matchId: number;
  matchName?: string;
  schedules: { schedule: SportSchedule; games: BettingInfo[] }[];
}

/** The full-time prices of every match's main game. */
export function matchListCommonConverstion(limits: Limits, asked: Asked, leagues: SportLeague[]): ConvertedLeague[] {
  return leagues.map(({ matchId, matchName, schedules = [] }) => ({
    matchId,
    matchName,
    schedules: schedules.map((schedule) => {
      // A match without a main game stays in the list with no prices, because both fallbacks end
      // in an empty record.
      const { gameId, odds = {} } = mainGameOf(schedule) ?? {};
      const match = { ...schedule, matchId };
      // Here `match` is the league and the match itself is `schedule`, unlike on a match's own
      // screen. `pickName` therefore has to look for team names in `schedule` first.
      const place = { from: 'allLeague', match: { matchId, matchName }, schedule } as const;
      const games = Object.entries(odds)
        .filter(([playType]) => !playType.startsWith('1h'))
        .flatMap(([playType, prices]) => {
          // "ftHandicap" loses its stage and becomes "handicap"; "parlayHandicap" has no stage to
          // lose and gets there through `plainOddsType`.
          const oddsType = plainOddsType(playType.startsWith('ft') ? playType.slice(2).toLowerCase() : playType);
          // In a list the id belongs to the game and not to its prices, so it is added to the
          // record, from which the entry's id is built. It comes last and wins over one in
          // `prices`.
          return convertOddInfo(limits, asked, { match, stage: 'ft', oddsType, record: { ...prices, gameId } });
        });
      // Writing into the entries harms nobody, as they were made just above. All entries of a
      // match share the same `schedule` object.
      return { schedule, games: games.map((entry) => Object.assign(entry, place)) };
    }),
  }));
}

/** The markets of a match one by one, in the order of the reply. */
export const marketsOf = ({ games = {} }: MatchRecord) =>
  Object.entries(games).flatMap(([stage, byType = {}]) =>
    Object.entries(byType).flatMap(([key, records = []]) =>
      [records].flat().map((record) => ({ stage, oddsType: plainOddsType(key), record })),
    ),
  );

/** All prices of one match. */
export function matchDetailConverstion(limits: Limits, asked: Asked, reply: MatchRecord): BettingInfo[] {
  // Each entry carries the facts of the match, but not the whole tree of its markets.
  const { games: _games, ...match } = reply;
  return marketsOf(reply)
    .flatMap((market) => convertOddInfo(limits, asked, { ...market, match }))
    .map((entry) => ({ ...entry, from: 'singleLeague', match }));
}

interface ConvertedOutright {
  firstCharacter: string;
  matchId: number;
  matchName?: string;
  schedules: { scheduleId: string; gameType?: string; games: BettingInfo[] }[];
}

export type FiledLeague = OutrightLeague & { letter: string };

/**
 * Each key of a game's `odds` is one outcome with its team. Game 512 and key "a" give the id
 * "512-a", from which `wireGameId` gets "512" back.
 */
export function matchListChampionConverstion(limits: Limits, leagues: FiledLeague[]): ConvertedOutright[] {
  return leagues.map(({ letter, matchId, matchName, games = [] }) => ({
    firstCharacter: letter.toUpperCase(),
    matchId,
    matchName,
    schedules: games.map((game) => ({
      scheduleId: String(game.gameId),
      gameType: game.gameType,
      games: Object.entries(game.odds ?? {}).map(([oddsKey, { team = '', odds }]) => ({
        gameId: `${game.gameId}-${oddsKey}`,
        odds: priceText(odds),
        oddsKey,
        oddsName: [team],
        playType: 'outright',
        oddsType: 'outright',
        stage: '',
        ...stakeLimitsOf(limits, 'outright', 'outright', matchId),
        match: { matchId, matchName },
        game,
      })),
    })),
  }));
}

/** Entries by their `gameId`. */
export const byGameId = (entries: BettingInfo[]) => new Map(entries.map((entry) => [entry.gameId, entry]));

/** All entries of converted leagues. */
export const entriesOf = (leagues: { schedules: { games: BettingInfo[] }[] }[]) =>
  leagues.flatMap(({ schedules }) => schedules.flatMap(({ games }) => games));
