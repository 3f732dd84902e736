import { buildSettings } from '@/platform/buildSettings';
import { TIMEOUT } from './transport';

export const connect = { timeout: TIMEOUT, terminal: 'app', version: '1.0.0' };

const isTestServer =
  (buildSettings.testServers as string[]).includes(buildSettings.apiServer) ||
  buildSettings.apiServer.includes(buildSettings.testServerMark);

/** Where the chat hall opens its socket. */
export const wssUrl = isTestServer ? buildSettings.testChatServer : buildSettings.chatServer;

const tennis = { events: 'TennisMatch', correct_score: 'TennisCorrect', outright: 'TennisChampion' };
const snooker = { events: 'SnookerMatch', outright: 'SnookerChampion' };

/** The classic sports section: a tab for each group of play types, with the market template that it shows. */
export const playTypeTabsMapping = {
  football: {
    '1x2-handicap-ou-oe': 'FootballSingle',
    ft_correct_score: 'FootballCorrectAll',
    '1h_correct_score': 'FootballCorrectHalf',
    ht_ft: 'FootballAllorHalf',
    total_goals: 'FootballAllEntry',
    outright: 'FootballChampion',
  },
  basketball: { '1x2-handicap-ou-oe': 'BasketballSingle', outright: 'BasketballChampion' },
  tennis,
  snooker,
};

const leagues = { '1x2-handicap-ou-oe': 'LeagueList', outright: 'ChampionList' };

/** The same for the Vorsel sports section. */
export const vorselPlayTypeTabsMapping = { football: leagues, basketball: leagues, tennis, snooker };

/** Chinese numerals by digit. */
export const caseMapping = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
