/*
 * Pays players back a share of what they have bet. `openRows` takes the turnover of each game,
 * subtracts what earlier payouts have covered, and lets `rowOf` work out the rate and the amount.
 * A claim stores these rows in `payouts` and credits the balance, and the stored rows are what the
 * next `openRows` subtracts. The outline and the detail of past payouts are read from the same
 * map.
 */
import { movedSince } from '../account/rewards';
import { levelOf, levels } from '../account/vip';
import { type Account, move } from '../accounts';
import type { World } from '../feature';
import { type Call, pageOf, Refusal, type Routes, signedIn } from '../handler';
import { DAY, writtenTime } from '../time';

const CATEGORIES = [
  { gbtId: 1, title: '彩票' },
  { gbtId: 2, title: '体育' },
  { gbtId: 3, title: '电子' },
  { gbtId: 4, title: '0' },
];

/** `step` is what each VIP level adds, in hundredths of a percent. */
const GAMES = [
  { gbtId: 1, title: '时时彩', step: 25 },
  { gbtId: 1, title: '其他彩种', step: 20 },
  { gbtId: 2, title: '体育赛事', step: 30 },
];

/**
 * Must stay in ascending order, because `rowOf` takes the last tier that the bet reaches.
 */
const EXTRA_TIERS = [
  { betAmount: 10_000, scaleValue: 0.05 },
  { betAmount: 50_000, scaleValue: 0.1 },
  { betAmount: 200_000, scaleValue: 0.2 },
];

/** Less is not paid out. */
const LEAST = 1;

/**
 * Rounds to two decimals, which also removes the floating-point remainders of sums.
 */
const cents = (yuan: number) => Math.round(yuan * 100) / 100;
const sum = (figures: number[]) => cents(figures.reduce((total, figure) => total + figure, 0));

function rowOf({ gbtId, title, step }: (typeof GAMES)[number], betAmount: number, level: number) {
  // Both rates are percentages. With step 25 at level 2 the base is 0.5; a bet of 10,000 adds
  // 0.05, and 0.55 percent of it pays 55.
  const scaleValue = (step * level) / 100;
  const extraScaleValue = EXTRA_TIERS.findLast((tier) => tier.betAmount <= betAmount)?.scaleValue ?? 0;
  const amount = cents((betAmount * (scaleValue + extraScaleValue)) / 100);
  return { gbtId, title, name: title, betAmount, scaleValue, extraScaleValue, amount };
}

type PaidRow = ReturnType<typeof rowOf> & { receiveTime: string };

/** Cashback on the turnover that hasn't earned any yet. */
export function cashbackRoutes({ accounts, control, lotteryBook, sportsBook }: World): Routes {
  const payouts = new WeakMap<Account, PaidRow[]>();
  const paidTo = (account: Account) => payouts.get(account) ?? [];

  // The demo player's, from before his books begin: enough for three pages.
  const demoPlayer = accounts.get('talvix01');
  // Every third entry is a sports payout with one row, the others are lottery payouts with two
  // rows, so 45 entries give 75 rows. They run from newest to oldest, like the rows in `payouts`.
  const history = Array.from({ length: 45 }, (_, i) =>
    GAMES.filter(({ gbtId }) => gbtId === (i % 3 === 2 ? 2 : 1)).map((game) => ({
      ...rowOf(game, 400 + ((i * game.step * 37) % 900), 1),
      receiveTime: writtenTime(control.now() - (i + 10) * DAY),
    })),
  ).flat();

  function openRows(account: Account) {
    const digits = lotteryBook.of(account).filter(({ lottery }) => lottery.categoryId === 1);
    const onDigits = sum(digits.map(({ paid }) => paid / 1000));
    const onSports = sum(sportsBook.of(account).map(({ stake, discount }) => (stake - discount) / 1000));
    // Same order as `GAMES`, since the rows pick their turnover by index. The middle game gets
    // whatever was bet on neither digits nor sports.
    const turnovers = [onDigits, movedSince(account, '投注') - onDigits - onSports, onSports];
    return GAMES.map((game, i) => {
      // Matched by title, as two games share category 1 and the id would mix up their turnovers.
      const rewarded = sum(paidTo(account).map((row) => (row.title === game.title ? row.betAmount : 0)));
      return rowOf(game, cents((turnovers[i] ?? 0) - rewarded), levelOf(account)?.uvcId ?? 0);
    }).filter(({ betAmount }) => betAmount > 0);
  }

  // The made-up history only shows up in the records. `openRows` reads `paidTo` instead, so it
  // never lowers the demo player's open turnover.
  const recordsOf = (account: Account) => [...paidTo(account), ...(account === demoPlayer ? history : [])];
  const isAskedFor =
    ({ body }: Call) =>
    (row: { gbtId: number }) =>
      row.gbtId === Number(body.gbtId);

  return {
    'api/CleanBetConfig/getGameBigType': () => CATEGORIES,
    'api/CleanBetConfig/getUserCleanBetInfo': (call) => openRows(signedIn(call)).filter(isAskedFor(call)),
    'api/CleanBetConfig/getGameCleanBetInfo': (call) =>
      GAMES.filter(isAskedFor(call)).map(({ title, step }) => ({
        gameName: title,
        data: levels.map(({ gradeName, uvcId }) => ({ name: gradeName, scaleValue: (step * uvcId) / 100 })),
      })),
    'api/CleanBetExraConfig/getScaleValue': (call) => (GAMES.some(isAskedFor(call)) ? EXTRA_TIERS : []),

    'api/CleanBetReceive/receiveCleanBetReward': (call) => {
      const account = signedIn(call);
      if (!levelOf(account)) throw new Refusal(700005, '成为VIP后方可返水');
      const rows = openRows(account).filter((row) => call.body.type === 'all' || isAskedFor(call)(row));
      const amount = sum(rows.map((row) => row.amount));
      // Too small a claim changes nothing and reports what is lacking: 0.4 earned gives 0.6.
      if (amount < LEAST) return { status: false, amount: cents(LEAST - amount) };
      // Records the turnover as rewarded; without this the same bets could be claimed again. New
      // rows go in front to keep the newest first.
      payouts.set(account, [
        ...rows.map((row) => ({ ...row, receiveTime: writtenTime(call.now) })),
        ...paidTo(account),
      ]);
      // The rows are in yuan, while balances move in thousandths.
      move(account, Math.round(amount * 1000), '返水', call.now);
      return { status: true, amount };
    },
    'api/CleanBetReceive/getCleanBetOutline': (call) => {
      // Rows of one category and one time form a single payout, so a claim on both lottery games
      // is one entry. Setting a key again keeps its place in the map, which preserves the order of
      // the records.
      const outlines = new Map<string, { betAmount: number; amount: number }>();
      for (const { gbtId, receiveTime, betAmount, amount } of recordsOf(signedIn(call))) {
        const before = outlines.get(`${gbtId} ${receiveTime}`) ?? { betAmount: 0, amount: 0 };
        const payout = { gbtId, receiveTime, name: CATEGORIES.find((one) => one.gbtId === gbtId)?.title };
        const sums = { betAmount: sum([before.betAmount, betAmount]), amount: sum([before.amount, amount]) };
        outlines.set(`${gbtId} ${receiveTime}`, { ...payout, ...sums });
      }
      // `count` is the number of payouts before paging, and the page size, which the request calls
      // `num`, is passed on to `pageOf` as `count`.
      return { count: outlines.size, list: pageOf([...outlines.values()], { ...call.body, count: call.body.num }) };
    },
    'api/CleanBetReceive/getCleanBetDetail': (call) =>
      recordsOf(signedIn(call)).filter((row) => isAskedFor(call)(row) && row.receiveTime === call.body.receiveTime),
  };
}
