import { RECHARGE } from '@/app/lib/appConstants';
import type { Outcome } from '@/app/lib/outcome';
import type { Figure } from '@/app/lib/records';
import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import type { OrderResult } from '@/app/session/moneyOrder';
import { tellFailure } from '@/app/session/tellFailure';
import { tellRefusal } from '@/app/session/tellRefusal';
import { trustDevice } from '@/app/session/trustDevice';
import { platformName } from '@/platform/platformName';
import { showToast } from '@/ui/dialogs/toast';
import { openAddress } from '@/ui/outside/openAddress';
import { ombrix } from '@/wallet/payout/ombrixStore';
import {
  ACTION_TYPE,
  chainNow,
  type FriendPayAccount,
  isOmbrix,
  isUSDT,
  type RechargeMerchant,
  SHORT_NAME,
  type UsdtChain,
  yuanFor,
} from '../merchant';
import { showAccountDisabled, showNotice } from '../notices';
import { PlacedOrder } from '../placedOrder';
import { recharge } from '../rechargeStore';
import { checkoutAmount } from './checkoutAmount';
import { chooseBank } from './chooseBank';

/** The cashier at the moment of a press: what it shows, and what can be done to it. */
interface Cashier {
  /** With the rate that shows. */
  merchant: RechargeMerchant;
  amount: string;
  couponId: Figure;
  chain?: UsdtChain;
  /** Of its card. */
  key: string;
  isOnTop: () => boolean;
  setBusy: (isBusy: boolean) => void;
  setRate: (rate: Figure) => void;
  /** Shows and tells the merchant as it is offered now; no `offer` when it isn't any more. */
  renew: () => Promise<Outcome<{ offer?: RechargeMerchant }>>;
  emptyAmount: () => void;
}

/** For so long, in ms, a merchant isn't asked for again. */
const FRESH_FOR = 60_000;
const NO_RATE = '暂无汇率，请选择其它充值方式！';
const NO_WAY = '请选择其它充值方式！';
const RATE_CHANGED = { text: '汇率变动，请确认最新汇率', close: '刷新' };
const fromCashier = { previousPage: recharge.RECHARGE_CASHIER };

/** Deposits in the way that the merchant asks for. Settles when an order has its outcome, or the way has ended. */
export async function submitDeposit(cashier: Cashier): Promise<void> {
  if (!checkoutAmount(cashier.amount, cashier.merchant)) return;
  cashier.setBusy(true);
  try {
    await wayOf(cashier.merchant)(cashier);
  } finally {
    cashier.setBusy(false);
    // Quietly: its failure must not put a toast in the place of what has become of the order.
    if (isOmbrix(cashier.merchant)) void ombrix.getBalance(true);
  }
}

function wayOf(merchant: RechargeMerchant): (cashier: Cashier) => unknown {
  if (isOmbrix(merchant)) return requestOnlineRecharge;
  switch (merchant.actionType) {
    case ACTION_TYPE.BANK_ACCOUNT:
      return transferToBank;
    case ACTION_TYPE.ONLINE_BANK:
      return orderAtBank;
    case ACTION_TYPE.ONLINE_QRCODE:
    case ACTION_TYPE.ONLINE_PAGE:
      return requestOnlineRecharge;
    case ACTION_TYPE.FRIEND_PAY:
      if (auth.isSpecialUser) return orderAsAgent;
      return merchant.shortName === SHORT_NAME.ONE_KEY ? orderOneKey : payListedFriend;
    case ACTION_TYPE.DIGITAL_CURRENCY_WITH_COMPANY_MODE:
      return merchant.shortName === SHORT_NAME.USDT ? transferUsdt : () => showToast(NO_WAY);
    default:
      return payFriendOffline;
  }
}

/** What the server has answered; undefined when it hasn't, or the player has gone on and wants no order any more. */
function answerOf<Answer>(outcome: Outcome<Answer>, { isOnTop }: Cashier): Answer | undefined {
  if (!isOnTop()) return undefined;
  if (outcome.ok) return outcome.data;
  tellFailure(outcome.error);
}

/**
 * The merchant as it is now, for the ways in which the player pays before any order goes out: money for an old account or
 * address is lost, and an amount outside the limits can't be reported.
 */
async function currentOffer(cashier: Cashier): Promise<RechargeMerchant | undefined> {
  const { merchant, amount } = cashier;
  if (Math.abs(Date.now() - (merchant.offeredAt ?? 0)) < FRESH_FOR) return merchant;
  const answer = answerOf(await cashier.renew(), cashier);
  if (!answer) return undefined;
  const { offer } = answer;
  if (!offer) return void showToast(NO_WAY);
  // First of all: its limits in coins are those of the new rate.
  if (isUSDT(offer) && String(offer.exchangeRate) !== String(merchant.exchangeRate)) {
    return void showNotice(RATE_CHANGED);
  }
  return checkoutAmount(amount, offer) ? offer : undefined;
}

function isSent<Reply>(
  result: OrderResult<Reply>,
  { isOnTop, renew }: Cashier,
): result is { status: 'sent'; data: Reply } {
  if (result.status === 'failed') {
    tellRefusal(result);
    if (isOnTop()) void renew();
  }
  return result.status === 'sent';
}

/** Hands an order to the page that opens next. False for a player who has gone on: he is only told of it. */
function handOver(order: PlacedOrder, { isOnTop }: Cashier): boolean {
  if (isOnTop()) recharge.setPlacedOrder(order);
  else showToast('充提申请已提交');
  return isOnTop();
}

/** Whoever loses his session before he has read it must not come back to a form that is ready to pay again. */
const tellPaid = (text: string, { emptyAmount }: Cashier) =>
  showToast(text, { onHidden: () => auth.isLogin || emptyAmount() });

const onlineOrder = ({ amount, merchant, couponId }: Cashier, bankCode?: string) => ({
  amount,
  merchantId: merchant.id,
  terminal: platformName,
  decimalPlaces: merchant.decimalPlaces || '',
  couponId,
  bankCode,
});

function requestOnlineRecharge(cashier: Cashier, bankCode?: string) {
  if (cashier.merchant.shortName === SHORT_NAME.USDT_CODE) return orderUsdt(cashier);
  return auth.isSpecialUser ? orderAsAgent(cashier, bankCode) : orderOnline(cashier, bankCode);
}

async function orderAsAgent(cashier: Cashier, bankCode?: string) {
  if (isSent(await recharge.placeAgentOrder(onlineOrder(cashier, bankCode)), cashier)) tellPaid('充值成功', cashier);
}

async function orderOnline(cashier: Cashier, bankCode?: string) {
  const { merchant, amount, key } = cashier;
  const shortName = isOmbrix(merchant) ? SHORT_NAME.OMBRIX : undefined;
  const result = await recharge.placeOnlineOrder({ ...onlineOrder(cashier, bankCode), shortName });
  if (!isSent(result, cashier)) return;
  void trustDevice.showModalOrTo('ONLINERECHARGE');

  const reply = result.data ?? {};
  if (isOmbrix(merchant)) return tellPaid(reply.toastMessage || '充提申请已提交', cashier);
  if (!reply.rechargeUrl && merchant.actionType !== ACTION_TYPE.ONLINE_QRCODE) return showToast('请确认');
  if (!handOver(new PlacedOrder(merchant, amount, { reply }), cashier)) return;
  if (!reply.rechargeUrl) navigate('RechargeViaQrcode', { merchantListKey: key, ...fromCashier });
  else if (!(await openAddress(reply.rechargeUrl)).ok) showToast('网站打开失败,请重试!');
  else if (cashier.isOnTop()) navigate('RechargeResult', { key, amount, ...fromCashier });
}

async function orderAtBank(cashier: Cashier) {
  const banks = cashier.merchant.bank ?? [];
  if (banks.length === 0) return showToast(NO_WAY);
  cashier.setBusy(false);
  const bank = await chooseBank(banks);
  if (bank && cashier.isOnTop()) await requestOnlineRecharge(cashier, bank.bankCode);
}

/** Orders at the rate on screen or not at all. */
async function orderUsdt(cashier: Cashier) {
  const { merchant, amount: coin } = cashier;
  const { id: merchantId, exchangeRate, shortName } = merchant;
  const current = answerOf(await recharge.updateCurrentVirtualCurrencyRate(merchantId), cashier);
  if (!current) return;
  if (String(current.exchangeRate) !== String(exchangeRate)) {
    cashier.setRate(current.exchangeRate);
    return showNotice(RATE_CHANGED);
  }
  if (!(Number(exchangeRate) > 0)) return showToast(NO_RATE);

  const amount = yuanFor(coin, exchangeRate).toNumber();
  const order = { amount, merchantId, terminal: platformName, coin, exchangeRate, shortName };
  const result = await recharge.updateOnlineRecharge(order);
  if (!isSent(result, cashier)) return;
  cashier.emptyAmount();
  if (!handOver(new PlacedOrder(merchant, coin, { reply: { amount, ...result.data } }), cashier)) return;
  recharge.onSelectedUSDTRecharge(merchant);
  navigate('USDTCodeRechargeResult');
}

async function transferUsdt(cashier: Cashier) {
  const { amount } = cashier;
  const merchant = await currentOffer(cashier);
  if (!merchant) return;
  const { id, exchangeRate } = merchant;
  if (!(Number(exchangeRate) > 0)) return showToast(NO_RATE);
  const chain = cashier.chain && chainNow(merchant.list, cashier.chain);
  if (!chain && (cashier.chain || merchant.list?.length)) return showToast(NO_WAY);
  // A chain's address never shows under the merchant's own QR code, nor its code over the merchant's address.
  const target = chain && { ...chain, address: chain.address, qrCodeUrl: chain.qrCodeUrl };
  const chosen = { ...merchant, ...target, id, exchangeRate, amount };
  recharge.onSelectedUSDTRecharge(chosen);
  recharge.setPlacedOrder(new PlacedOrder(chosen, amount));
  cashier.emptyAmount();
  navigate('USDTRechargeResult');
}

async function transferToBank(cashier: Cashier) {
  const { amount } = cashier;
  const check = answerOf(await recharge.updateCheckBankAccount(cashier.merchant.id), cashier);
  if (!check) return;
  if (check.validate !== RECHARGE.CHECK_BANK_ACCOUNT_STATUS.SUCCESS) return void showAccountDisabled();
  if (auth.isSpecialUser) return orderAsAgent(cashier);
  const merchant = await currentOffer(cashier);
  if (!merchant) return;
  recharge.updateSelectedMerchant({ ...merchant, amount });
  recharge.resetBankAccountResult();
  recharge.setPlacedOrder(new PlacedOrder(merchant, amount));
  navigate('TransferForm', fromCashier);
}

async function orderOneKey(cashier: Cashier) {
  const { merchant, amount, couponId } = cashier;
  const order = { amount, rechargeAccountId: merchant.id, shortName: SHORT_NAME.ONE_KEY, couponId };
  const result = await recharge.friendRecharge(order);
  if (isSent(result, cashier) && handOver(new PlacedOrder(merchant, amount, { reply: result.data }), cashier)) {
    navigate('OneKeyTransfer', fromCashier);
  }
}

function payFriend({ merchant, amount }: Cashier, account: FriendPayAccount) {
  recharge.setPlacedOrder(new PlacedOrder(merchant, amount, { account }));
  navigate('FriendRecharge', fromCashier);
}

async function payListedFriend(cashier: Cashier) {
  const merchant = await currentOffer(cashier);
  if (merchant) payFriend({ ...cashier, merchant }, merchant);
}

async function payFriendOffline(cashier: Cashier) {
  const merchant = await currentOffer(cashier);
  if (!merchant) return;
  const account = answerOf(await recharge.getFriendPayAccount(merchant.id), cashier);
  if (account) payFriend({ ...cashier, merchant }, account);
}
