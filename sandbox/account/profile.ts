/*
 * Answers the requests about a player's own account: his details and balance, picture and
 * nickname, real name with fund password, and the list of money movements. What he changes about
 * his appearance or agent status goes into `account.profile`, which `userInfo` lays over its
 * defaults. Balances and movements are kept in thousandths and leave here in yuan.
 */
import { type Account, yuan } from '../accounts';
import { userRebateConfig } from '../agent/team';
import { Refusal, type Routes, signedIn } from '../handler';
import { userRebates } from '../lottery/lotteries';
import { INTEREST_TYPE, interestPayments } from '../promotions/interest';
import { avatars } from '../site/pictures';
import { writtenTime } from '../time';
import { withdrawLimits } from '../wallet/limits';
import { monthPage } from '../wallet/monthPage';

/** The kinds of movement that players can filter by. Whatever has another reason counts as the last. */
const REASONS = ['充值', '提现', '投注', '派奖', '额度转换', '其他'];
/**
 * Type ids count from 1: "提现" has index 1 and gets 2. An unlisted reason such as "试玩金" gives -1 +
 * 1 = 0, which falls through to 6, "其他".
 */
const typeOf = (reason: string) => (REASONS.indexOf(reason) + 1 || REASONS.length) as number;

/**
 * Guests see their balance but may withdraw nothing of it.
 */
const balances = (account: Account) => ({
  accountBalance: yuan(account.balance),
  allowWithdrawAmount: yuan(account.identity === 'guest' ? 0 : account.balance),
});

/**
 * `account.profile` has to be spread last, or the defaults for nickname, picture and agent status
 * would hide what the player has set.
 */
const userInfo = (account: Account) => ({
  userName: account.userName,
  nickname: '',
  userPic: avatars[0],
  ...balances(account),
  realName: account.realName,
  messageNotReadNum: 0,
  isSetFundPassword: account.fundPassword ? 1 : 0,
  isSetBindDevice: account.devices.length ? 1 : 0,
  isAutoSwitchAmount: 1,
  isBindBank: 0,
  isBindAlipay: 0,
  isAgent: 0,
  agentStatus: 0,
  userRebateConfig: userRebateConfig(account),
  vipSwitch: 1,
  cleanBetSwitch: 1,
  interestStatus: 1,
  missionNotify: 0,
  isMission: 0,
  ...account.profile,
});

export const profileRoutes = (accounts: Map<string, Account>): Routes => ({
  'api/Account/getUserInfo': (call) => ({ ...withdrawLimits(signedIn(call), call.now), ...userInfo(signedIn(call)) }),
  'api/Account/getBalance': (call) => balances(signedIn(call)),

  // Odds follow from the rebate, so guests are told too.
  'api/User/getUserRebateConfig': ({ account }) =>
    account ? userRebates : userRebates.map(({ categoryId }) => ({ categoryId, rebate: 0 })),

  'api/Account/getHead': () => avatars,
  'api/Account/editHead': (call) => {
    // A missing or odd number finds no picture and is refused, so `userPic` is set to entries of
    // `avatars` only.
    const userPic = avatars[Number(call.body.head)];
    if (!userPic) throw new Refusal(100201, '头像不存在');
    signedIn(call).profile.userPic = userPic;
  },
  'api/Account/editNickname': (call) => {
    const nickname = String(call.body.nickname);
    // One to eight letters of either case, digits, Chinese characters or full-width spaces; an
    // empty nickname is refused.
    if (!/^[a-z\d\u3000\u3400-\u4dbf\u4e00-\u9fff]{1,8}$/i.test(nickname)) throw new Refusal(100202, '昵称格式错误');
    signedIn(call).profile.nickname = nickname;
  },

  'api/UserConfig/bindRealInfo': (call) => {
    const account = signedIn(call);
    const realName = String(call.body.realName);
    const fundPassword = String(call.body.fundsPassword);
    // Real name and fund password are set together and once: a second request stops here.
    if (account.fundPassword) throw new Refusal(100203, '您已设置资金密码');
    if (!/^\d{6}$/.test(fundPassword)) throw new Refusal(100204, '资金密码须为6位数字');
    // An account that already has a real name must repeat it exactly; it can't be changed this
    // way.
    if (!realName || (account.realName && account.realName !== realName)) throw new Refusal(100205, '真实姓名有误');
    if ([...accounts.values()].some((other) => other !== account && other.realName === realName)) {
      throw new Refusal(300030, '真实姓名已存在');
    }
    // Written after the last check, so a refused request leaves the account as it was.
    Object.assign(account, { realName, fundPassword });
  },

  'api_talvix/Agent/applyAgent': (call) => {
    Object.assign(signedIn(call).profile, { isAgent: 1, agentStatus: 1 });
  },

  'api/Account/detailTypes': () => REASONS.map((typeName, i) => ({ typeId: i + 1, typeName })),
  'api/Account/detailRecords': (call) => {
    const { startDate, endDate } = call.body;
    const account = signedIn(call);
    // Interest has a list of its own, built by `interestPayments`; any other `typeId` starts from
    // all movements of the account.
    const isInterest = Number(call.body.typeId) === INTEREST_TYPE;
    // The date filters compare text, so both dates must be written like the first ten characters
    // of `writtenTime`. Both days are included, and an empty date sets no limit on its side.
    const rows = (isInterest ? interestPayments(account, call.now) : account.movements)
      .map(({ amount, reason, at }) => ({
        typeId: isInterest ? INTEREST_TYPE : typeOf(reason),
        typeName: reason,
        time: writtenTime(at),
        amount: amount / 1000,
        remark: '',
      }))
      .filter(({ time }) => !startDate || time.slice(0, 10) >= String(startDate))
      .filter(({ time }) => !endDate || time.slice(0, 10) <= String(endDate));
    return monthPage(rows, call.body);
  },
});
