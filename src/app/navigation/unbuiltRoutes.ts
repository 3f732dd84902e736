import type { RouteName } from './routes';

/**
 * The screens that are not there yet, and the only place that knows of them. Whoever builds one moves its line to the
 * `routes.ts` of its feature; with the last of them this file goes.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    Inbox: object | undefined;
    InboxMessage: object | undefined;
    Exchange: object | undefined;
    WebView: object | undefined;
    TabWebPage: object | undefined;
    GameFilter: object | undefined;
    SportCouponSelector: object | undefined;
    Security: object | undefined;
    BankCard: object | undefined;
    AliCard: object | undefined;
    Ombrix: object | undefined;
    BindOmbrix: object | undefined;
    SetPassword: object | undefined;
    BindCard: object | undefined;
    BindAlipay: object | undefined;
    TrustDevice: object | undefined;
    AddTrustDevice: object | undefined;
    Wallet: object | undefined;
    AddWallet: object | undefined;
    ResetPasscode: object | undefined;
    Recharge: object | undefined;
    RechargeInsteadWithdraw: object | undefined;
    MerchantList: object | undefined;
    TransferForm: object | undefined;
    RechargeViaQrcode: object | undefined;
    FriendRecharge: object | undefined;
    RechargeResult: object | undefined;
    WithDraw: object | undefined;
    WithDrawRef: object | undefined;
    RechargeRecordList: object | undefined;
    RechargeInstruction: object | undefined;
    WithDrawRecordList: object | undefined;
    AccountDetails: object | undefined;
    WithDrawCheckList: object | undefined;
    SubmitPayInfo: object | undefined;
    OneKeyTransfer: object | undefined;
    RechargeCashier: object | undefined;
    USDTRechargeResult: object | undefined;
    USDTCodeRechargeResult: object | undefined;
    OrderDetail: object | undefined;
    MyOrder: object | undefined;
    SportOrderDetail: object | undefined;
    DigitalOrderDetail: object | undefined;
    OrderSportScreen: object | undefined;
    OrderDigitalScreen: object | undefined;
    VideoOrderFilter: object | undefined;
    NewSportDetail: object | undefined;
    DigitalListDetail: object | undefined;
    SportDetail: object | undefined;
    SearchPage: object | undefined;
    Trend: object | undefined;
    Help: object | undefined;
    ParlayOrder: object | undefined;
    League: object | undefined;
    SportsMain: object | undefined;
    AllLeague: object | undefined;
    SingleLeague: object | undefined;
    LeagueFilter: object | undefined;
    LeagueSearcher: object | undefined;
    LeagueSearchResult: object | undefined;
    InteractionLobby: object | undefined;
    InteractiveHallSetting: object | undefined;
    InteractiveHallMember: object | undefined;
    InteractiveHallAnnounce: object | undefined;
    OrderShare: object | undefined;
    WalletRecord: object | undefined;
    ChatLobby: object | undefined;
    AboutAgent: object | undefined;
    AgentCenter: object | undefined;
    Subaccount: object | undefined;
    TeamManager: object | undefined;
    AgentDatepicker: object | undefined;
    ReportForm: object | undefined;
    ReportDetails: object | undefined;
    AgencySalaryGrade: object | undefined;
    AgentSalaryDetails: object | undefined;
    AgentSalaryHistory: object | undefined;
    AgentBetDetail: object | undefined;
    ProxyStatements: object | undefined;
    TransactionDetails: object | undefined;
    ShareFriends: object | undefined;
    Attendance: object | undefined;
    CouponPage: object | undefined;
    CouponChoice: object | undefined;
    CouponActivity: object | undefined;
    CouponDescription: object | undefined;
    Cashback: object | undefined;
    CashbackRecord: object | undefined;
    CashbackRecordDetail: object | undefined;
    CashbackInfo: object | undefined;
    MyVIP: object | undefined;
    VIPUpgradeInfo: object | undefined;
    BalanceInterest: object | undefined;
    BalanceInterestDescription: object | undefined;
    BalanceInterestDetail: object | undefined;
    MyMission: object | undefined;
    SportPlayRule: object | undefined;
    SportsRules: object | undefined;
    Result: object | undefined;
    Order: object | undefined;
  }
}

export const unbuiltRoutes = [
  'Inbox',
  'InboxMessage',
  'Exchange',
  'WebView',
  'TabWebPage',
  'GameFilter',
  'SportCouponSelector',
  'Security',
  'BankCard',
  'AliCard',
  'Ombrix',
  'BindOmbrix',
  'SetPassword',
  'BindCard',
  'BindAlipay',
  'TrustDevice',
  'AddTrustDevice',
  'Wallet',
  'AddWallet',
  'ResetPasscode',
  'Recharge',
  'RechargeInsteadWithdraw',
  'MerchantList',
  'TransferForm',
  'RechargeViaQrcode',
  'FriendRecharge',
  'RechargeResult',
  'WithDraw',
  'WithDrawRef',
  'RechargeRecordList',
  'RechargeInstruction',
  'WithDrawRecordList',
  'AccountDetails',
  'WithDrawCheckList',
  'SubmitPayInfo',
  'OneKeyTransfer',
  'RechargeCashier',
  'USDTRechargeResult',
  'USDTCodeRechargeResult',
  'OrderDetail',
  'MyOrder',
  'SportOrderDetail',
  'DigitalOrderDetail',
  'OrderSportScreen',
  'OrderDigitalScreen',
  'VideoOrderFilter',
  'NewSportDetail',
  'DigitalListDetail',
  'SportDetail',
  'SearchPage',
  'Trend',
  'Help',
  'ParlayOrder',
  'League',
  'SportsMain',
  'AllLeague',
  'SingleLeague',
  'LeagueFilter',
  'LeagueSearcher',
  'LeagueSearchResult',
  'InteractionLobby',
  'InteractiveHallSetting',
  'InteractiveHallMember',
  'InteractiveHallAnnounce',
  'OrderShare',
  'WalletRecord',
  'ChatLobby',
  'AboutAgent',
  'AgentCenter',
  'Subaccount',
  'TeamManager',
  'AgentDatepicker',
  'ReportForm',
  'ReportDetails',
  'AgencySalaryGrade',
  'AgentSalaryDetails',
  'AgentSalaryHistory',
  'AgentBetDetail',
  'ProxyStatements',
  'TransactionDetails',
  'ShareFriends',
  'Attendance',
  'CouponPage',
  'CouponChoice',
  'CouponActivity',
  'CouponDescription',
  'Cashback',
  'CashbackRecord',
  'CashbackRecordDetail',
  'CashbackInfo',
  'MyVIP',
  'VIPUpgradeInfo',
  'BalanceInterest',
  'BalanceInterestDescription',
  'BalanceInterestDetail',
  'MyMission',
  'SportPlayRule',
  'SportsRules',
] as const satisfies RouteName[];

let tell: () => void = () => undefined;

/** The root says how the user is told. */
export function onUnbuilt(listener: () => void) {
  tell = listener;
}

/** True, and the user told, when the route has no screen yet. */
export function refuseUnbuilt(name: RouteName): boolean {
  const isUnbuilt = (unbuiltRoutes as readonly string[]).includes(name);
  if (isUnbuilt) tell();
  return isUnbuilt;
}
