/*
 * Answers the general and advertising calls with the site's configuration, its texts and the time.
 * Most answers are fixed, while the time and the configured addresses come from the call itself.
 * The switches are handed in when the routes are built.
 */
import type { Call, Routes } from '../handler';
import { epochSeconds } from '../time';
import type { Switches } from './switches';
import { aboutUs, rechargeIntroduction } from './texts';

/**
 * Built anew for each call, because `cdnUrl` and the service links depend on the origin and pages
 * of that call.
 */
const siteConfig = ({ origin, pages }: Call) => ({
  appName: 'Talvix',
  siteName: 'talvix',
  logo: '/pictures/logo.svg',
  splash: '/pictures/splash.svg',
  cdnUrl: `${origin}/files`,
  // A path: the client joins it to `cdnUrl`.
  lotteryOssCdnUrl: '/draws',
  siteDomain: 'sports.talvix.example',
  service: { 在线客服: `${pages}/service` },
  agentService: `${pages}/service`,
  qqNumber: { 客服QQ: 10001 },
  wechatNumber: '',
  interactivehallName: '互动大厅',
});

/**
 * The switches are spread last, so one with the same key as a site setting would replace it.
 */
export const siteRoutes = (switches: Switches): Routes => ({
  'api/General/getTimestamp': ({ now }) => ({ timestamp: epochSeconds(now) }),
  'api/General/getSiteConfig': (call) => ({ ...siteConfig(call), ...switches }),
  'api/General/getHotConfig': () => ({
    appName: 'Talvix',
    appVersionCheckTime: 0,
    registerExtendConf: { needMobile: 0, needEmail: 2, needRegCode: 0, needQq: 2 },
  }),
  'api/General/aboutUs': () => ({ aboutUs }),
  'api/General/rechargeIntroduction': () => ({ introduction: rechargeIntroduction }),
  'api/Advertising/popup': () => ({ result: [] }),
  'api/Advertising/advertAppVersion': () => ({
    name: '发现新版本',
    text: '<p>新版本更流畅、更稳定，建议您更新。</p>',
    showCheck: 1,
    checkTime: 30,
  }),
});
