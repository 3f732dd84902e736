import { runInAction } from 'mobx';
import { decimal } from '@/app/lib/money';
import type { Failure } from '@/app/lib/outcome';
import type { Figure } from '@/app/lib/records';
import { jumpToLogin } from '@/app/navigation/jumpToLogin';
import { watchTop } from '@/app/navigation/navigation';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { moneyOrder } from '@/app/session/moneyOrder';
import { tellRefusal } from '@/app/session/tellRefusal';
import { trustDevice } from '@/app/session/trustDevice';
import { showInsufficientBalance } from '@/lottery/play/insufficientBalance';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { askAboutNewOdds } from '@/sports/shared/oddsChange';
import { isPrice, isStake } from '@/sports/shared/prices';
import { BALANCE_TOO_LOW, newTermsFor, ODDS_CHANGED, sportsBets } from '@/sports/shared/sportsBets';
import { showToast } from '@/ui/dialogs/toast';
import { atTerms, isSameLine } from '../markets/outcomes';
import { PARLAY, type SportSlipEntry } from '../records';
import { FIRST_STAKE, type Slip } from './slip';

export const MARKET_CHANGED = '盘口已变化，请重新选择';

/** A slip, and what it is a bet on. */
export interface SportBet {
  slip: Slip;
  sportId: Figure;
  eventType: string;
  /** The shared order that it copies. */
  follows?: { orderNo?: string; hallId: Figure };
}

/** "下注": sends the slip as it stands at this moment, once, and deals with the answer. */
export async function toBet(bet: SportBet): Promise<void> {
  const { slip, sportId, eventType, follows } = bet;
  if (sportsBets.isOut || slip.isEmpty || !mayBeSent(bet)) return;
  const { betInfo: legs, betAmount } = slip;
  const { couponId } = chosenCoupon;
  const autoOdds = slip.isAutoOdds ? 'yes' : 'no';
  const betInfo = JSON.stringify(legs.map(writtenLeg));
  const body = { betAmount, sportId, eventType, autoOdds, betInfo, couponId, ...follows };
  const isOnTop = watchTop();

  const result = await moneyOrder(sportsBets, () => post(follows ? 'SPORTSFOLLOWBET' : 'TOBET', body), {
    ready: async () => slip.holdsJust(legs),
  });
  couponChoice.orderEnded(couponId, result.status);
  if (result.status === 'sent') {
    runInAction(() => {
      slip.remove(legs);
      if (slip.betAmount === betAmount) slip.setBetAmount(FIRST_STAKE);
    });
    showToast('下注成功!', { onHidden: follows ? undefined : askAboutDevice });
  } else if (result.status === 'failed') {
    // Whoever has gone on meanwhile is told of the refusal, and not asked about a bet that he no longer sees.
    const asks = result.error.errorcode === ODDS_CHANGED && isOnTop() && slip.holdsJust(legs);
    if (!asks || !(await offerNewTerms(bet, legs, result.error.data))) sayWhyNot(result.error);
  }
}

/** What the client can see for itself, and tells. */
function mayBeSent({ slip, eventType, follows }: SportBet): boolean {
  if (eventType === PARLAY && !follows && slip.parlayHint) showToast(slip.parlayHint);
  else if (!auth.isLogin) jumpToLogin();
  else if (!isStake(slip.betAmount)) showToast('无效投注金额');
  else if (!slip.betInfo.every(({ odds }) => isPrice(odds))) showToast(MARKET_CHANGED);
  else if (!auth.isGuest && decimal(auth.accountBalance).lt(slip.betAmount)) {
    void showInsufficientBalance();
    // It may have risen elsewhere: the next press then goes by the new one.
    void auth.refreshBalance('ORDER');
  } else return true;
  return false;
}

function writtenLeg({ gameId, odds, playTypeKey, oddsKey, strong, ratioKey, ratio = '' }: SportSlipEntry) {
  const line = ratio === '' ? undefined : { strong: strong || undefined, ratioKey, ratio };
  return { gameId, odds, playType: playTypeKey, oddsKey, ...line };
}

function askAboutDevice() {
  if (auth.isLogin) void trustDevice.showModalOrTo('TOBET');
}

/** 0 is a line like any other. */
const given = (line?: Figure) => (line === '' ? undefined : line);

/** Asks about all the new terms that a refusal names, and bets at them. False when it names none. */
async function offerNewTerms(bet: SportBet, legs: readonly SportSlipEntry[], data: unknown): Promise<boolean> {
  const { slip } = bet;
  const renewed = (leg: SportSlipEntry) => {
    const news = newTermsFor(data, leg.gameId, legs.length === 1);
    return (
      news &&
      atTerms(leg, { odds: news.odds, ratio: given(news.ratio) ?? leg.ratio, strong: news.strong || leg.strong })
    );
  };
  const [first, ...further] = legs.filter(renewed);
  const offer = first && renewed(first);
  if (!offer) return false;

  const pick = isSameLine(first, offer) ? undefined : offer.selectedName;
  const others = further.flatMap((leg) => renewed(leg) ?? []).map((leg) => `${leg.selectedName.trim()} @${leg.odds}`);
  if ((await askAboutNewOdds({ odds: offer.odds, pick, others })) && slip.holdsJust(legs)) {
    // The ticket may have been refreshed behind the question: what he hasn't been asked about goes as it went before.
    slip.changeBetInfo(legs.map((leg) => renewed(leg) ?? leg));
    await toBet(bet);
  }
  return true;
}

function sayWhyNot(error: Failure) {
  if (error.errorcode !== BALANCE_TOO_LOW) tellRefusal({ error });
  else if (auth.isGuest) showToast(error.message);
  else void showInsufficientBalance();
}
