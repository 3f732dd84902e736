import type { Call, Routes } from '../handler';

const siteConfig = ({ origin }: Call) => ({
  appName: 'Talvix',
  siteName: 'talvix',
  logo: '/pictures/logo.svg',
  splash: '',
  cdnUrl: `${origin}/files`,
  // A path: the client joins it to `cdnUrl`.
  lotteryOssCdnUrl: '/draws',
  siteDomain: '',
  service: { 在线客服: `${origin}/files/service.html` },
  qqNumber: { 客服QQ: 10001 },
  wechatNumber: '',
  deviceBind: 0,
  sportSwitch: 0,
  couponSwitch: 1,
  interactivehallStatus: 0,
  interactivehallName: '互动大厅',
  registerIsDirectlyAgent: 0,
  guestFeedbackSwitch: 1,
  winningNotice: 1,
  activityOpenType: 1,
  redPackageLink: '',
  missionSystemStatus: '0',
  bankTransferSwitch: '1',
  multiBanksSwitch: '1',
});

export const siteRoutes: Routes = {
  'api/General/getTimestamp': ({ now }) => ({ timestamp: Math.floor(now / 1000) }),
  'api/General/getSiteConfig': siteConfig,
  'api/General/getHotConfig': () => ({
    appName: 'Talvix',
    appVersionCheckTime: 0,
    registerExtendConf: { needMobile: 0, needEmail: 2, needRegCode: 0, needQq: 2 },
  }),
};
