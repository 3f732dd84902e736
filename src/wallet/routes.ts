import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

/** The member tab names its entry to every page that it opens. */
type FromMember = { title?: string } | undefined;
type FromCashier = { previousPage?: string } | undefined;

declare module '@/app/navigation/routes' {
  interface Routes {
    Recharge: FromMember;
    MerchantList: { groupId: number; groupName?: string };
    RechargeInstruction: undefined;
    RechargeCashier: undefined;
    TransferForm: FromCashier;
    /** Both keys are that of the cashier's card. */
    RechargeViaQrcode: { merchantListKey: string; previousPage?: string };
    RechargeResult: { key: string; amount?: string; previousPage?: string };
    OneKeyTransfer: FromCashier;
    FriendRecharge: FromCashier;
    SubmitPayInfo: { openerKey: string };
    USDTRechargeResult: undefined;
    USDTCodeRechargeResult: undefined;
    RechargeInsteadWithdraw: FromMember;
    WithDraw: FromMember;
    WithDrawRef: undefined;
    WithDrawCheckList: undefined;
    /** `preventBack`: the way back leads to the member tab. */
    RechargeRecordList: { title?: string; preventBack?: boolean } | undefined;
    WithDrawRecordList: FromMember;
    AccountDetails: FromMember;
  }
}

export const walletScreens: ScreenTable = {
  Recharge: lazyScreen(() => import('./recharge/centre/RechargeScreen'), 'RechargeScreen'),
  MerchantList: lazyScreen(() => import('./recharge/centre/MerchantListScreen'), 'MerchantListScreen'),
  RechargeInstruction: lazyScreen(
    () => import('./recharge/centre/RechargeInstructionScreen'),
    'RechargeInstructionScreen',
  ),
  RechargeCashier: lazyScreen(() => import('./recharge/cashier/RechargeCashierScreen'), 'RechargeCashierScreen'),
  TransferForm: lazyScreen(() => import('./recharge/paying/TransferFormScreen'), 'TransferFormScreen'),
  RechargeViaQrcode: lazyScreen(() => import('./recharge/paying/RechargeViaQrcodeScreen'), 'RechargeViaQrcodeScreen'),
  RechargeResult: lazyScreen(() => import('./recharge/paying/RechargeResultScreen'), 'RechargeResultScreen'),
  OneKeyTransfer: lazyScreen(() => import('./recharge/paying/OneKeyTransferScreen'), 'OneKeyTransferScreen'),
  FriendRecharge: lazyScreen(() => import('./recharge/paying/FriendRechargeScreen'), 'FriendRechargeScreen'),
  SubmitPayInfo: lazyScreen(() => import('./recharge/paying/SubmitPayInfoScreen'), 'SubmitPayInfoScreen'),
  USDTRechargeResult: lazyScreen(
    () => import('./recharge/paying/USDTRechargeResultScreen'),
    'USDTRechargeResultScreen',
  ),
  USDTCodeRechargeResult: lazyScreen(
    () => import('./recharge/paying/USDTCodeRechargeResultScreen'),
    'USDTCodeRechargeResultScreen',
  ),
  RechargeInsteadWithdraw: lazyScreen(
    () => import('./direct/RechargeInsteadWithdrawScreen'),
    'RechargeInsteadWithdrawScreen',
  ),
  WithDraw: lazyScreen(() => import('./withdraw/WithDrawScreen'), 'WithDrawScreen'),
  WithDrawRef: lazyScreen(() => import('./withdraw/WithDrawRefScreen'), 'WithDrawRefScreen'),
  WithDrawCheckList: lazyScreen(() => import('./withdraw/WithDrawCheckListScreen'), 'WithDrawCheckListScreen'),
  RechargeRecordList: lazyScreen(() => import('./records/RechargeRecordListScreen'), 'RechargeRecordListScreen'),
  WithDrawRecordList: lazyScreen(() => import('./records/WithDrawRecordListScreen'), 'WithDrawRecordListScreen'),
  AccountDetails: lazyScreen(() => import('./records/AccountDetailsScreen'), 'AccountDetailsScreen'),
};
