/** What the site offers, as its configuration tells the client. A test gives `startSandbox` those that it wants otherwise. */
export const SWITCHES = {
  // Security centre
  deviceBind: 0,
  cryptoAddressSwitch: 1,
  digitalWalletAddressSwitch: 1,

  // Wallet
  bankTransferSwitch: '1',
  multiBanksSwitch: '1',

  // Records: how many days a search may span
  showRecordLimit: 30,

  // Home
  winningNotice: 1,
  activityOpenType: 0,
  guestFeedbackSwitch: 1,
  redPackageLink: '',

  // Sports: with 0 football and basketball open in the classic section
  sportSwitch: 1,

  // Chat hall
  interactivehallStatus: 0,

  // Agents
  registerIsDirectlyAgent: 0,
  agentWageSwitch: 2,
  /** Agents earn by rebates, or with 0 by a wage. */
  wageSwitch: 1,

  // Promotions
  couponSwitch: 1,
  missionSystemStatus: '1',
};

export type Switches = typeof SWITCHES;
