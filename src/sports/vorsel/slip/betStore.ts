import { makeAutoObservable, observableRef, reaction } from 'mobx';
import { decimal } from '@/app/lib/money';
import type { Failure } from '@/app/lib/outcome';
import { sessionNumber } from '@/app/lib/userBound';
import { jumpToLogin } from '@/app/navigation/jumpToLogin';
import { watchTop } from '@/app/navigation/navigation';
import { LOGIN_REQUIRED_CODES, LOGOUT_ERROR_CODES } from '@/app/net/failures';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { keepForLeaver } from '@/app/session/auth/leftCards';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { moneyOrder, type OrderStatus } from '@/app/session/moneyOrder';
import { trustDevice } from '@/app/session/trustDevice';
import { showInsufficientBalance } from '@/lottery/play/insufficientBalance';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { askAboutNewOdds } from '@/sports/shared/oddsChange';
import { countWinMoney, isPrice, isStake } from '@/sports/shared/prices';
import { BALANCE_TOO_LOW, ODDS_CHANGED, sportsBets } from '@/sports/shared/sportsBets';
import { showToast } from '@/ui/dialogs/toast';
import { vorselFetch } from '../fetchStore';
import { stakeLimitsOf } from '../odds/converters';
import type { BettingInfo, OddsEntry } from '../odds/records';
import {
  atNewTerms,
  type ConfirmedBet,
  isBetterOffer,
  isHeldByPrice,
  movedLegs,
  offerOf,
  sportBetRequest,
} from './sportBetRequest';
import { amountLimits, limitComplaint, parlayOf } from './stakeRules';

const NEW_TERMS = [ODDS_CHANGED, 103016];
/** Money, another stake or a login mends these, so the picks stay. */
const KEEPS_SLIP = [BALANCE_TOO_LOW, 103002, ...LOGIN_REQUIRED_CODES, ...LOGOUT_ERROR_CODES];

/** What the picks of a slip were offered under. */
interface BettingParam {
  eventType: string;
  sportId: number;
}

const idsOf = (entries: OddsEntry[]) =>
  entries
    .map(({ gameId }) => gameId)
    .sort()
    .join();

/** The slip of the section: its picks, its stake and the road of its bet. */
class VorselBetStore {
  bettingInfoArray: BettingInfo[] = [];
  paramObj: BettingParam | undefined = undefined;
  bettingAmount = '';
  isAutoOdds = true;
  isCalculatorVisble = false;

  constructor() {
    makeAutoObservable(
      this,
      { bettingInfoArray: observableRef, paramObj: observableRef, isChosen: false },
      { autoBind: true },
    );
    // Who logs in to finish a bet has other limits than the visitor who picked.
    reaction(() => vorselFetch.userBettingLimitArray, this.renewLimits);
    keepForLeaver(() => {
      const left = idsOf(this.bettingInfoArray);
      return () => {
        if (idsOf(this.bettingInfoArray) === left) this.clearParlayBetting();
      };
    });
  }

  get isParlay(): boolean {
    return this.paramObj?.eventType === 'parlay';
  }

  get showsCalculator(): boolean {
    return this.isCalculatorVisble && this.bettingInfoArray.length > 0;
  }

  /** Every pick has a price, and a parlay as many of them as it may. */
  get isComplete(): boolean {
    const legs = this.bettingInfoArray;
    return legs.length > 0 && legs.every(({ odds }) => isPrice(odds)) && (!this.isParlay || parlayOf(legs).isValid);
  }

  get profit(): string {
    const legs = this.bettingInfoArray.map(({ odds, oddsType }) => ({ odds, playTypeKey: oddsType }));
    return countWinMoney(this.bettingAmount, legs, this.isParlay).toFixed();
  }

  isChosen(gameId: string): boolean {
    return this.bettingInfoArray.some((entry) => entry.gameId === gameId);
  }

  /** A tap on a price: takes it back, or puts it in the place of the single pick or of its match's leg. */
  addBetting(entry: BettingInfo, { eventType, sportId }: BettingParam) {
    const isSameKind = this.paramObj?.eventType === eventType && this.paramObj.sportId === sportId;
    if (isSameKind && this.isChosen(entry.gameId)) return this.popBettingInfo(entry);
    if (!isPrice(entry.odds)) return;
    const legs = isSameKind && this.isParlay ? this.bettingInfoArray : [];
    this.paramObj = { eventType, sportId };
    this.setEntries([...legs.filter(({ scheduleId }) => scheduleId !== entry.scheduleId), entry]);
    if (this.bettingInfoArray.length === 1) this.isCalculatorVisble = true;
  }

  popBettingInfo(...entries: OddsEntry[]) {
    this.setEntries(this.bettingInfoArray.filter((kept) => !entries.some(({ gameId }) => gameId === kept.gameId)));
  }

  clearParlayBetting() {
    this.setEntries([]);
  }

  /** The slip follows the prices and lines that have just come. */
  updateBettingInfo(fresh: OddsEntry[]) {
    if (this.bettingInfoArray.length === 0) return;
    this.bettingInfoArray = this.bettingInfoArray.map((entry) => {
      const now = fresh.find(({ gameId }) => gameId === entry.gameId);
      if (!now) return entry;
      const { odds, ratio, ratioKey, strong, oddsName } = now;
      return { ...entry, odds, ratio, ratioKey, strong, oddsName };
    });
    this.renewLimits();
  }

  setIsAutoOdds(isAutoOdds: boolean) {
    this.isAutoOdds = isAutoOdds;
  }

  /** A single pick goes with the calculator; the legs of a parlay stay. */
  setIsCalculatorVisble(isVisible: boolean) {
    if (!isVisible && !this.isParlay) this.clearParlayBetting();
    this.isCalculatorVisble = isVisible;
  }

  /** A key of the calculator: a digit is appended, a sum takes the place of the stake. */
  calculateAmount(key: number | '⌫' | 'MAX') {
    const typed = this.bettingAmount;
    if (key === '⌫') this.bettingAmount = typed.slice(0, -1);
    else if (key === 'MAX') this.bettingAmount = amountLimits(this.bettingInfoArray[0]).max.toFixed();
    else this.bettingAmount = key > 9 || decimal(typed).eq(0) ? String(key) : typed + key;
  }

  /** Bets the slip as it shows now, and tells the player how that went. */
  async commonBet(): Promise<OrderStatus> {
    const { bettingInfoArray: entries, bettingAmount: betAmount, paramObj } = this;
    if (sportsBets.isOut) return 'busy';
    if (!paramObj || !this.isComplete) return 'failed';
    const complaint = limitComplaint(betAmount, entries[0]) ?? (isStake(betAmount) ? undefined : '无效投注金额');
    if (complaint) {
      showToast(complaint);
      return 'failed';
    }
    if (!auth.isLogin) {
      jumpToLogin();
      return 'failed';
    }
    const autoOdds = this.isAutoOdds && !isHeldByPrice(entries) ? 'yes' : 'no';
    return this.submit({ ...paramObj, entries, betAmount, autoOdds, couponId: chosenCoupon.couponId });
  }

  private async submit(
    bet: ConfirmedBet,
    mayResend = bet.autoOdds === 'yes',
    isStillThere = watchTop(),
  ): Promise<OrderStatus> {
    const result = await moneyOrder(sportsBets, () => this.send(bet));
    couponChoice.orderEnded(bet.couponId, result.status);
    if (result.status === 'sent') {
      this.popBettingInfo(...bet.entries);
      showToast('下注成功');
      void trustDevice.showModalOrTo('TOBET', undefined, isStillThere);
    } else if (result.status !== 'failed') {
      this.showAgain(bet);
    } else if (NEW_TERMS.includes(Number(result.error.errorcode))) {
      return this.offerNewTerms(bet, result.error, mayResend, isStillThere);
    } else {
      this.betErrorHandler(bet, result.error);
    }
    return result.status;
  }

  private send(bet: ConfirmedBet) {
    if (this.holdsJust(bet)) this.isCalculatorVisble = false;
    return post('TOBET', sportBetRequest(bet));
  }

  private async offerNewTerms(
    refused: ConfirmedBet,
    error: Failure,
    mayResend: boolean,
    isStillThere: () => boolean,
  ): Promise<OrderStatus> {
    error.propagate = false;
    const moved = movedLegs(refused, error.data);
    const offer = offerOf(moved, isStillThere() && this.holdsJust(refused) && refused.entries.length === 1);
    if (!offer) {
      showToast(error.message);
      this.showAgain(refused);
      return 'failed';
    }
    const bet = atNewTerms(refused, moved);
    this.updateBettingInfo(moved.map(({ now }) => now));
    if (mayResend && isBetterOffer(moved)) return this.submit(bet, false, isStillThere);

    const session = sessionNumber();
    // Over another part of the client a tap that was meant for something else could answer the question.
    if (!vorselFetch.navigateParam) showToast(`体育投注未成功：${error.message}`);
    else if ((await askAboutNewOdds(offer)) && session === sessionNumber()) return this.submit(bet);
    this.popBettingInfo(...bet.entries);
    return 'failed';
  }

  private betErrorHandler(bet: ConfirmedBet, error: Failure) {
    const code = Number(error.errorcode);
    if (KEEPS_SLIP.includes(code)) this.showAgain(bet);
    else this.popBettingInfo(...bet.entries);
    if (code !== BALANCE_TOO_LOW || auth.isGuest) return void showToast(error.message);
    error.propagate = false;
    void showInsufficientBalance();
  }

  private holdsJust({ entries }: ConfirmedBet) {
    return idsOf(entries) === idsOf(this.bettingInfoArray);
  }

  private showAgain({ entries }: ConfirmedBet) {
    if (entries.some(({ gameId }) => this.isChosen(gameId))) this.isCalculatorVisble = true;
  }

  /** Other picks begin with the least stake that they allow. */
  private setEntries(entries: BettingInfo[]) {
    if (idsOf(entries) !== idsOf(this.bettingInfoArray)) this.bettingAmount = amountLimits(entries[0]).min.toFixed();
    this.bettingInfoArray = entries;
    if (entries.length > 0) return;
    this.paramObj = undefined;
    this.isCalculatorVisble = false;
  }

  private renewLimits() {
    const eventType = this.paramObj?.eventType ?? '';
    this.bettingInfoArray = this.bettingInfoArray.map((entry) => ({
      ...entry,
      ...stakeLimitsOf(vorselFetch, eventType, entry.playType, entry.match.matchId),
    }));
  }
}

export const vorselBet = new VorselBetStore();
