const tennis = { events: 'TennisMatch', correct_score: 'TennisCorrect', outright: 'TennisChampion' };
const snooker = { events: 'SnookerMatch', outright: 'SnookerChampion' };

/** The classic sports section: a tab for each group of play types, with the market template that it shows. */
const playTypeTabsMapping = {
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

/** The classic tabs of a sport in their order; none for a sport that the section doesn't know. */
export const tabsOf = (engName = ''): [playTypeGroup: string, template: string][] =>
  Object.entries((playTypeTabsMapping as Record<string, Record<string, string>>)[engName] ?? {});
