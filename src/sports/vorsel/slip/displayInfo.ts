import { pickName } from '../odds/oddsNames';
import type { BettingInfo } from '../odds/records';
import { eventConfigs, oddsTypes, stageTypes } from '../odds/vocabulary';

interface BetDisplayInfo {
  playType: string;
  matchName?: string;
  stageType?: string;
  battleDescription?: string;
  selectedTeamName: string;
}

const words = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ');

/** What the slip says about a pick. */
export function makeDisplayInfoObj(entry: BettingInfo, eventType = ''): BetDisplayInfo {
  const { from, match, schedule, game, stage, oddsType, oddsName } = entry;
  const common = { matchName: match.matchName, selectedTeamName: pickName(entry) };
  if (!from) return { ...common, playType: '冠军', stageType: '冠军', battleDescription: game?.gameType };

  const { homeName = '', guestName = '' } = schedule ?? match;
  const ofMatch = { ...common, battleDescription: `${homeName} VS ${guestName}` };
  const market = words(eventConfigs[eventType], oddsTypes[oddsType]);
  if (from === 'singleLeague') return { ...ofMatch, playType: market, stageType: stageTypes[stage] };
  return {
    ...ofMatch,
    playType: eventType === 'parlay' ? market : words(stageTypes[stage], market),
    stageType: oddsName[1],
  };
}
