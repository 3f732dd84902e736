import { BANKS } from '../security/payouts';
import { disc, qrCode } from '../site/pictures';

export const GROUPS = [
  [1, '在线支付', '单笔 50 – 5000 元，即时到账', disc('box', '2da05a')],
  [2, '银行卡转账', '单笔 500 – 200000 元，1 – 5 分钟到账', disc('bank', '0f6397')],
  [3, '好友代付', '加好友转账，提单后到账', disc('petals', 'ed7841')],
  [4, 'USDT 充值', '按实时汇率折算，支持 TRC20 与 ERC20 网络转入', disc('gem', '2da05a')],
  [5, 'Ombrix 钱包', '单笔 100 元起，免手续费', disc('wallet', '5856d6')],
].map(([groupId, groupName, description, image]) => ({
  groupId,
  groupName,
  description,
  image,
  checkUserBank: groupId === 2 ? 1 : 0,
  fixedAmount: '',
}));

/** What the server itself reads of a merchant; the rest only goes to the client. */
export interface Merchant {
  id: number;
  groupId: number;
  actionType: number;
  name: string;
  shortName?: string;
  /** In yuan; a maximum of 0 is none. */
  minAmount: number;
  maxAmount: number | string;
  fixedAmount?: string;
  exchangeRate?: string;
  bank?: { bankCode: string; bankName: string; bankMobileImage: string }[];
  /** Its orders are paid by a QR code, not on a page. */
  byQrCode?: boolean;
  /** A bank account that takes no more money. */
  disabled?: boolean;
  [more: string]: unknown;
}

const online = { groupId: 1, minAmount: 50, maxAmount: 5000, image: disc('box', '2da05a') };
const friend = { groupId: 3, minAmount: 10, maxAmount: 3000, image: disc('petals', 'ed7841') };
const usdt = { groupId: 4, minAmount: 100, maxAmount: 50_000, exchangeRate: '7.2', image: disc('gem', '2da05a') };

export const FRIEND_TERMS = { decimal: 2, title: '转账时填写的备注', remark: '付款账号的昵称' };

const bankAccounts = BANKS.slice(0, 3).map(({ name, image }, showType) => ({
  id: 21 + showType,
  groupId: 2,
  actionType: 3,
  name,
  bankName: name,
  image,
  userName: ['周明远', '林晓峰', '何思源'][showType],
  account: `622800009876543210${showType}`,
  bankAddress: showType === 1 ? '' : '高新区支行',
  showType,
  qrCodeUrl: qrCode(`bank-${showType}`),
  minAmount: 500,
  maxAmount: 200_000,
}));

const chain = (cName: string, address: string, listIndex: number) => ({
  cName,
  address,
  qrCodeUrl: qrCode(cName),
  listIndex,
  enforceTransaction: listIndex,
});

/** One of each kind. Every server has a list of its own, so a test may change a rate or disable an account. */
export const newMerchants = (): Merchant[] => [
  { ...online, id: 11, actionType: 1, name: '快捷支付', description: '跳转支付页面完成付款' },
  { ...online, id: 12, actionType: 1, name: '微信扫码', scheme: 'weixin://', byQrCode: true },
  {
    ...online,
    id: 13,
    actionType: 2,
    name: '网银支付',
    bank: BANKS.map(({ id, name, image }) => ({ bankCode: `B${id}`, bankName: name, bankMobileImage: image })),
  },
  { ...online, id: 14, actionType: 7, name: '手机支付', fixedAmount: '50,100,200,500,1000' },
  ...bankAccounts.map((account) => ({ ...account })),
  { ...friend, id: 31, actionType: 4, name: '支付宝转卡', shortName: 'alipay_to_bank' },
  {
    ...friend,
    ...FRIEND_TERMS,
    id: 32,
    actionType: 4,
    name: '支付宝好友',
    shortName: 'alipay',
    account: 'pay@talvix.example',
    qrCodeUrl: qrCode('alipay-friend'),
    scheme: 'alipay://',
  },
  { ...friend, id: 33, actionType: 5, name: '微信好友', shortName: 'wechat' },
  { ...usdt, id: 41, actionType: 1, name: 'USDT扫码', shortName: 'usdt_code' },
  {
    ...usdt,
    id: 42,
    actionType: 6,
    name: 'USDT转账',
    shortName: 'usdt',
    list: [
      chain('TRC20', 'TDemoOnlyNeverSendCoinsHere0000001', 0),
      chain('ERC20', '0xDemoOnlyNeverSendCoinsHere00000000000002', 1),
    ],
  },
  {
    id: 51,
    groupId: 5,
    actionType: 7,
    name: 'Ombrix',
    shortName: 'om',
    minAmount: 100,
    maxAmount: '0',
    image: disc('wallet', '5856d6'),
  },
];
