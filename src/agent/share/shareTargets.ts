import type { IconName } from '@/ui/pictures/Icon';

export const ACTIONS = { SHARE: 'share', COPY_LINK: 'copy', QRCODE: 'qrcode', QRCODEINVITE: 'qrcode_invite' } as const;

export interface ShareTarget {
  appName: string;
  action: (typeof ACTIONS)[keyof typeof ACTIONS];
  icon: IconName;
  color: string;
  modal?: { title: string; text?: string };
  /** The app's scheme. */
  url?: string;
  /** Goes before the link. */
  shareText?: string;
}

const toApp = {
  action: ACTIONS.SHARE,
  shareText: '来试试这款应用吧，每天30分钟，好玩，刺激，在线领取各种优惠，现金红包，让你日进斗金不是梦，下载链接：',
};

const GREEN = '#2da05a';
const BLUE = '#0e86e3';
const GREY = '#5b6478';

export const SHARE_TARGETS: ShareTarget[] = [
  {
    ...toApp,
    appName: '微信好友',
    url: 'weixin://dl',
    icon: 'messages-square',
    color: GREEN,
    modal: { title: '分享给微信好友', text: '由于微信的限制，请打开微信，选择好友，粘贴并发送下面的文字给他们' },
  },
  {
    ...toApp,
    appName: '微信好友圈',
    url: 'weixin://dl/moments',
    icon: 'aperture',
    color: GREEN,
    modal: { title: '分享到微信朋友圈', text: '由于微信的限制，请打开微信朋友圈，粘贴并发送下面的文字' },
  },
  {
    ...toApp,
    appName: 'QQ空間',
    url: 'mqq://app',
    icon: 'star',
    color: '#c77700',
    modal: { title: '分享到QQ空间', text: '由于QQ的限制，请打开QQ空间，粘贴并发送下面的文字' },
  },
  {
    ...toApp,
    appName: '新浪微博',
    url: 'sinaweibo://app',
    icon: 'at-sign',
    color: '#ed7841',
    modal: {
      title: '分享给新浪微博好友',
      text: '由于新浪微博的限制，请打开新浪微博，选择好友，粘贴并发送下面的文字给他们',
    },
  },
  {
    ...toApp,
    appName: '支付宝好友',
    url: 'alipays://app',
    icon: 'wallet',
    color: BLUE,
    modal: { title: '分享给支付宝好友', text: '由于支付宝的限制，请打开支付宝，选择好友，粘贴并发送下面的文字给他们' },
  },
  { appName: '复制链接', action: ACTIONS.COPY_LINK, icon: 'link', color: GREY },
  {
    ...toApp,
    appName: 'QQ好友',
    url: 'mqq://app',
    icon: 'message-circle',
    color: BLUE,
    modal: { title: '分享给QQ好友', text: '由于QQ的限制，请打开QQ，选择好友，粘贴并发送下面的文字给他们' },
  },
  {
    appName: '面对面邀请',
    action: ACTIONS.QRCODEINVITE,
    icon: 'users-round',
    color: GREY,
    modal: { title: '面对面邀请' },
  },
  { appName: '保存二维码', action: ACTIONS.QRCODE, icon: 'qr-code', color: GREY, modal: { title: '保存二维码' } },
];
