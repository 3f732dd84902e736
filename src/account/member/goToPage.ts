/*
 * Decides whether a tap in the member centre opens a page, and otherwise shows the reason or a
 * dialog. The gates run from general to particular: login first, then guest accounts, then the
 * conditions of single pages. Gates that need the server wait for its answer, and the VIP and
 * device checks also look whether the member centre is still in front. The helpers at the end turn
 * store data, loaded on demand, into the answers these gates need.
 */
import { isOn } from '@/app/lib/records';
import { beginJump, currentRouteName, navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { tellRefusal } from '@/app/session/tellRefusal';
import { trustDevice } from '@/app/session/trustDevice';
import { cashback } from '@/promotions/vip/cashbackStore';
import { CanNotWithDraw } from '@/ui/dialogs/guestRestriction';
import { hinted } from '@/ui/dialogs/hinted';
import { showToast } from '@/ui/dialogs/toast';
import { withDraw } from '@/wallet/withdraw/withDrawStore';
import { showBecomeVip } from './becomeVip';

/** Where the entries of the member centre lead, behind their gates. */
export type MemberPage =
  | 'WithDraw'
  | 'Recharge'
  | 'RechargeInsteadWithdraw'
  | 'AccountDetails'
  | 'RechargeRecordList'
  | 'WithDrawRecordList'
  | 'Exchange'
  | 'Cashback'
  | 'CashbackRecord'
  | 'BalanceInterest'
  | 'MyMission'
  | 'AgentCenter'
  | 'ChatLobby'
  | 'Security'
  | 'BonusDetail'
  | 'HelpFeedBack';

const OPEN_TO_ALL: MemberPage[] = ['HelpFeedBack', 'AgentCenter'];
/**
 * Guests are judged by this list alone. A page in OPEN_TO_ALL has to be named here as well before
 * a guest gets in without the dialog.
 */
const OPEN_TO_GUESTS: MemberPage[] = ['ChatLobby', 'AccountDetails', 'BonusDetail', 'HelpFeedBack'];
/**
 * These pages go through the device check; WithDraw has to pass canWithdraw before it.
 */
const MOVE_MONEY: MemberPage[] = ['WithDraw', 'RechargeInsteadWithdraw', 'Exchange'];

/** The answers of the server may take a while: whoever has gone on meanwhile isn't called back. */
const isHere = () => currentRouteName() === 'Member';

/** Opens a page, or says what stands against it. */
export async function goToPage(page: MemberPage, title?: string): Promise<void> {
  const { user, isLogin, isGuest } = auth;
  // Without a title no params are passed at all, rather than an object with an undefined title.
  const open = () => navigate(page, title === undefined ? undefined : { title });

  if (!isLogin) {
    if (OPEN_TO_ALL.includes(page)) open();
    else showToast('请先登录');
  } else if (isGuest && !OPEN_TO_GUESTS.includes(page)) {
    if (await CanNotWithDraw(title)) navigate('Login');
  } else if (page === 'Exchange' && user.identity === 'special') {
    // This has to come before the MOVE_MONEY branch, which also holds Exchange and would send such
    // an account on to the device check.
    showToast('代理账号不能进行额度转换！');
  } else if (page === 'Cashback' || page === 'CashbackRecord') {
    const hasLevel = await hinted(hasVipLevel());
    // Comes before every outcome, so that neither a toast nor a dialog nor a new page meets
    // somebody who has left during the wait.
    if (!isHere()) return;
    // Undefined must be told apart from false: a failed query says nothing about the level and
    // mustn't lead to the "become VIP" dialog.
    if (hasLevel === undefined) showToast('加载失败，请重试');
    else if (!hasLevel) void showBecomeVip();
    else navigate(page, page === 'CashbackRecord' ? { headerTitle: '返水记录' } : undefined);
  } else if (MOVE_MONEY.includes(page)) {
    if (page === 'WithDraw' && !(await hinted(canWithdraw()))) return;
    tellRefusal(await hinted(trustDevice.showModalOrTo(page, () => navigate(page), isHere)));
  } else if (page === 'Recharge') {
    if (isOn(user.isMission)) return showToast('任务号不能使用充值功能!');
    beginJump();
    open();
  } else open();
}

/** Undefined when the server didn't say. */
async function hasVipLevel(): Promise<boolean | undefined> {
  const isKnown = cashback.vipInfo.info && cashback.vipLevelList.length > 0;
  // When both parts are known the list of answers is empty, some() is false, and the level is read
  // without a request.
  const answers = isKnown ? [] : await Promise.all([cashback.queryVIPLevelList(), cashback.queryVIPInfo()]);
  if (answers.some(({ ok }) => !ok)) return undefined;
  return Boolean(cashback.myVipLevel);
}

/** Only a configuration that has arrived can say that there is no way to withdraw. */
async function canWithdraw(): Promise<boolean> {
  // The order matters: hasWithdrawType is looked at only once a configuration is there, so a
  // failed load isn't reported as a missing way to withdraw.
  if (!withDraw.hasConfig && !(await withDraw.getWithdrawConfig()).ok) showToast('加载失败，请重试');
  else if (!withDraw.hasWithdrawType) showToast('无可提现方式');
  else return true;
  return false;
}
