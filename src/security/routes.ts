import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

type PayoutParams = { isFromRecharge?: boolean } | undefined;

declare module '@/app/navigation/routes' {
  interface Routes {
    Security: undefined;
    /** `source`: what sent the user here. */
    SetPasscode: { source?: string } | undefined;
    ResetPasscode: undefined;
    SetPassword: undefined;
    BankCard: PayoutParams;
    BindCard: PayoutParams;
    AliCard: PayoutParams;
    BindAlipay: undefined;
    Ombrix: PayoutParams;
    BindOmbrix: undefined;
    Wallet: undefined;
    AddWallet: undefined;
    TrustDevice: { from?: 'Security' } | undefined;
    AddTrustDevice: undefined;
  }
}

export const securityScreens: ScreenTable = {
  Security: lazyScreen(() => import('./center/SecurityScreen'), 'SecurityScreen'),
  SetPasscode: lazyScreen(() => import('./passwords/SetPasscodeScreen'), 'SetPasscodeScreen'),
  ResetPasscode: lazyScreen(() => import('./passwords/changeScreens'), 'ResetPasscodeScreen'),
  SetPassword: lazyScreen(() => import('./passwords/changeScreens'), 'SetPasswordScreen'),
  BankCard: lazyScreen(() => import('./payout/listScreens'), 'BankCardScreen'),
  BindCard: lazyScreen(() => import('./payout/BindCardScreen'), 'BindCardScreen'),
  AliCard: lazyScreen(() => import('./payout/listScreens'), 'AliCardScreen'),
  BindAlipay: lazyScreen(() => import('./payout/BindAlipayScreen'), 'BindAlipayScreen'),
  Ombrix: lazyScreen(() => import('./payout/listScreens'), 'OmbrixScreen'),
  BindOmbrix: lazyScreen(() => import('./payout/BindOmbrixScreen'), 'BindOmbrixScreen'),
  Wallet: lazyScreen(() => import('./payout/listScreens'), 'WalletScreen'),
  AddWallet: lazyScreen(() => import('./payout/AddWalletScreen'), 'AddWalletScreen'),
  TrustDevice: lazyScreen(() => import('./devices/TrustDeviceScreen'), 'TrustDeviceScreen'),
  AddTrustDevice: lazyScreen(() => import('./devices/AddTrustDeviceScreen'), 'AddTrustDeviceScreen'),
};
