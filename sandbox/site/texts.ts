import type { poster } from './pictures';

/** What the operator has written: notices, activities and the pages about the site. */

export const notices = [
  {
    title: '系统维护通知',
    introduction: '系统将于明日 03:00 至 04:00 例行维护，期间充值与提现暂停办理，投注不受影响。',
    content:
      '<p>系统将于明日 <b>03:00 至 04:00</b> 例行维护。</p><p>期间充值与提现暂停办理，投注与开奖不受影响。给您带来不便，敬请谅解。</p>',
    hoursAgo: 2,
  },
  {
    title: '理性娱乐提示',
    introduction: '请量力而行，适可而止。如需休息，可随时联系客服暂停帐号。',
    content:
      '<p>娱乐应当轻松。请只用闲余的钱，并给自己定下时间与金额的上限。</p><p>如需休息，可随时联系客服暂停帐号。</p>',
    hoursAgo: 26,
  },
  {
    title: '谨防冒充客服',
    introduction: '',
    content: '<p>客服不会索取您的登录密码或资金密码。请只通过“联系客服”与我们沟通。</p>',
    hoursAgo: 73,
  },
];

interface ActivityText {
  activityId: number;
  activityName: string;
  picture: Parameters<typeof poster>[0];
  /** Start and finish, in days from today. */
  days: [number, number];
  showsTime: number;
  body: string;
}

export const activities: ActivityText[] = [
  {
    activityId: 1,
    activityName: '理性娱乐，从定下上限开始',
    picture: 'calm',
    days: [-30, 335],
    showsTime: 0,
    body: '<h3>三个好习惯</h3><ol><li>开始前定下金额与时间上限</li><li>到了上限就停，不追回损失</li><li>让娱乐只是生活的一小部分</li></ol>',
  },
  {
    activityId: 2,
    activityName: '为账户加一把锁',
    picture: 'safety',
    days: [-12, 48],
    showsTime: 1,
    body: '<p>在“安全中心”设置 6 位资金密码，并核对真实姓名。</p><p>详情见 <a href="https://help.example.com/safety">安全指南</a>。</p>',
  },
  {
    activityId: 3,
    activityName: '新会员指南',
    picture: 'welcome',
    days: [-90, 275],
    showsTime: 1,
    body: '<p>首页看公告，大厅找彩种，“我的”管账户。</p><p>不熟悉玩法时，可先用试玩帐号体验。</p>',
  },
  {
    activityId: 4,
    activityName: '中秋月圆，感谢有您',
    picture: 'festival',
    days: [-40, -33],
    showsTime: 1,
    body: '<p>活动已结束，感谢参与。</p>',
  },
];

/** The ones that stand at the top of the home screen. */
export const bannerActivities = [1, 2, 3];

export const aboutUs =
  '<h3>关于我们</h3><p>Talvix 提供数字彩票、体育与休闲游戏。开奖结果公开，账目每笔可查。</p>' +
  '<h3>我们的承诺</h3><p>资金操作须经您本人确认；客服全天在线；不向未成年人提供服务。</p>';

export const rechargeIntroduction = '充值金额实时到帐。如 10 分钟内未到帐，请保留凭证并联系客服。';

/** The winners' names as they may be shown, what they played, how much they won and how long ago. */
export const winners: [nickname: string, lotteryId: number, won: number, minutesAgo: number][] = [
  ['小**满', 1, 196, 3],
  ['A**7', 41, 98.5, 6],
  ['望**舒', 71, 480, 9],
  ['山**月', 11, 57.6, 14],
  ['L**y', 51, 120, 21],
  ['南**风', 2, 39.2, 27],
  ['一**舟', 3, 294, 34],
  ['K**9', 42, 19.7, 41],
  ['青**禾', 21, 66, 52],
  ['听**雨', 31, 940, 66],
  ['阿**明', 72, 47, 80],
  ['M**o', 12, 118.8, 95],
];

export const sportWinners: [nickname: string, sportId: number, won: number, minutesAgo: number][] = [
  ['老**周', 1, 182, 11],
  ['秋**实', 2, 95, 38],
];
