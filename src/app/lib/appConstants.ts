/** Constants that several features share. */
export const LOADING_STATUS = { NONE: 'none', LOADING: 'loading', SUCCESS: 'success', FAILED: 'failed' } as const;
/**
 * The union of the four texts above; `as const` there keeps them from widening to `string`.
 */
export type LoadingStatus = (typeof LOADING_STATUS)[keyof typeof LOADING_STATUS];

/**
 * SETTLE and WIN share the number 2, so the entry for WIN in `ORDER_ITEM_STATUS` is also what a
 * lookup by SETTLE finds. A separate entry for SETTLE would replace it, as a map holds one value
 * per key.
 */
const ORDER_LIST_STATUS = { WAIT: -1, SETTLE: 2, WIN: 2, CANCEL: 3, LOSE: 9 } as const;
/**
 * A numbering of its own: -1 is CANCEL here but WAIT in `ORDER_LIST_STATUS`, and 3 is TIE here but
 * CANCEL there. A code must be looked up in the map that belongs to its list.
 */
const ORDER_PAYLEY_STATUS = {
  CANCEL: -1,
  UNSETTLE: 0,
  LOSE: 1,
  WIN: 2,
  TIE: 3,
  LOSE_HALF: 4,
  WIN_HALF: 5,
  REVOKE: 6,
} as const;
const ORDER_EVENT_TYPE = { BEFORE: 1, RUNNING: 2, EARLY: 3, TODAY: 4, OUTRIGHT: 5 } as const;
/**
 * ALL is a text among numbers, which is why the header map accepts both as keys. That map has no
 * entry for ALL, so a lookup with it gives undefined.
 */
const ORDER_LIST_CATEGORY = { ALL: '', UNSETTLE: -1, SETTLE: 2, CANCEL: 3 } as const;

/**
 * The three colours shared by the order rows and the bet legs: orange for wins, green for waiting,
 * grey for the rest that have a colour.
 */
const orange = '#f9803a';
const green = '#2cbd7f';
const grey = '#999999';

/**
 * Groups the status codes with the maps that turn them into texts and colours. The maps are keyed
 * by number, so the text "2" finds nothing, and an unknown code gives undefined. Entries of
 * `ORDER_ITEM_STATUS` differ in their fields: only WIN has a `bonusColor`, and LOSE has neither
 * `text` nor `color`. The loose record type does not reveal this, so readers need a fallback.
 */
export const STATUS = {
  LOADING_STATUS,
  ORDER_LIST_STATUS,
  /** How a sports order row shows its status. */
  ORDER_ITEM_STATUS: new Map<number, Record<string, string>>([
    [
      ORDER_LIST_STATUS.WIN,
      {
        text: '赢',
        color: orange,
        listItemColor: orange,
        bonusColor: orange,
        listItemText: '赢',
        listItemTextColor: '#cc0000',
        icon: 'newicon-betting-win.png',
      },
    ],
    [
      ORDER_LIST_STATUS.WAIT,
      {
        text: '待开奖',
        color: green,
        listItemColor: green,
        listItemText: '待开奖',
        listItemTextColor: '#62ba5c',
        icon: 'newicon-betting-wait.png',
      },
    ],
    [
      ORDER_LIST_STATUS.CANCEL,
      {
        text: '已撤单',
        color: grey,
        listItemColor: grey,
        listItemText: '已撤单',
        listItemTextColor: '#999',
        icon: 'newicon-betting-cancel.png',
      },
    ],
    [ORDER_LIST_STATUS.LOSE, { listItemText: '未中奖', listItemTextColor: '#666', icon: 'newicon-betting-lose.png' }],
  ]),
  ORDER_PAYLEY_STATUS,
  /** The result of one leg of a sports bet. */
  ORDER_PAYLEY_STATUS_MAP: new Map<number, { text: string; color: string }>([
    [ORDER_PAYLEY_STATUS.CANCEL, { text: '已取消', color: grey }],
    [ORDER_PAYLEY_STATUS.UNSETTLE, { text: '待开奖', color: green }],
    [ORDER_PAYLEY_STATUS.WIN, { text: '赢', color: orange }],
    [ORDER_PAYLEY_STATUS.WIN_HALF, { text: '赢半', color: orange }],
    [ORDER_PAYLEY_STATUS.LOSE, { text: '输', color: grey }],
    [ORDER_PAYLEY_STATUS.LOSE_HALF, { text: '输半', color: grey }],
    [ORDER_PAYLEY_STATUS.TIE, { text: '和局', color: grey }],
    [ORDER_PAYLEY_STATUS.REVOKE, { text: '已撤单', color: grey }],
  ]),
  ORDER_EVENT_TYPE,
  ORDER_EVENT_MAP: new Map<number, { text: string }>([
    [ORDER_EVENT_TYPE.BEFORE, { text: '賽前' }],
    [ORDER_EVENT_TYPE.RUNNING, { text: '滾球' }],
    [ORDER_EVENT_TYPE.EARLY, { text: '早盤' }],
    [ORDER_EVENT_TYPE.TODAY, { text: '今日' }],
    [ORDER_EVENT_TYPE.OUTRIGHT, { text: '冠军' }],
  ]),
  ORDER_LIST_CATEGORY,
  ORDER_LIST_HEADER_TEXT: new Map<number | string, { label: string; buttonText: string }>([
    [ORDER_LIST_CATEGORY.UNSETTLE, { label: '未结笔数:', buttonText: '未结总计' }],
    [ORDER_LIST_CATEGORY.SETTLE, { label: '已结笔数:', buttonText: '已结总计' }],
    [ORDER_LIST_CATEGORY.CANCEL, { label: '取消笔数:', buttonText: '取消总计' }],
  ]),
  ORDER_WIN_STATUS: { UNSETTLE: -1, LOSE: 1, WIN: 2 },
};

export const RECHARGE = {
  ACTION_TYPE: { BANK_ACCOUNT: 3, DIGITAL_CURRENCY_WITH_COMPANY_MODE: 6, ONLINE_QRCODE: 1 },
  SHORT_NAME_TYPE: { USDT: 'usdt', USDT_CODE: 'usdt_code' },
  CHECK_BANK_ACCOUNT_STATUS: { SUCCESS: 1, FAILED: 0 },
};

export const HALL_CONFIGS = { ADD_RULE_TYPE: { VIP: 3 } };

/** Two of these names end in a blank; the missions screen shows them so. */
export const MY_MISSION = {
  MISSION_SHOW_DOT_STATUS: { SHOW: 1, CLOSE: 0 },
  MISSION_STATUS: { ALL: 0, IN_PROCESSING: 1, AVAILABLE: 2, RECEIVED: 3 },
  MISSION_STATUS_NAME_MAPPING: ['全部', '进行中 ', '可领取', '已领取'],
  MISSION_PERIOD: { ALL: 0, DAILY_TASK: 1, WEEKLY_TASK: 2, DEADLINE_TASK: 3, UNLIMIT_TASK: 4 },
  MISSION_PERIOD_NAME_MAPPING: ['全部', '每日任务', '每周任务 ', '限时任务', '不限时任务'],
  MISSION_TYPE: { CAPTCHA: 1, RECHARGE: 2, LOSS: 3, PROMOTE: 4, PROFIT: 5 },
};

/** These switches of the site arrive as text. */
const textSwitch = { OPEN: '1', CLOSED: '0' } as const;
/**
 * All three names point to the same object. Its values are texts, so a strict comparison with the
 * number 1 fails.
 */
export const SITE_CONFIG = {
  MISSION_SYSTEM_STATUS_ENUM: textSwitch,
  BANK_TRANSFER_SWITCH_ENUM: textSwitch,
  MULTI_BANKS_SWITCH_ENUM: textSwitch,
};

/**
 * The flat list repeats the two ids above as plain numbers; a change to one of them has to be made
 * in both places.
 */
export const LOTTERY = {
  MARK_SIX_LOTTERY_CATEGORY_ID: 8,
  PC_EGG_EGG_LOTTERY_CATEGORY_ID: 6,
  FLAT_LOTTERY_CATEGORY_IDS: [6, 8],
};

/**
 * The play ids run on without gaps from 696: the first place has 696 to 708, the second 709 to 721
 * and the sixth 761 to 773, 78 in all. The outer index is the place, the inner one the play. A
 * different count of plays per place must change both the inner length and the factor 13.
 */
export const COLLECTION = {
  COLLECTION_MAX: 150,
  EDIT_TYPE: { ADD: 1, MODIFY: 2, DELETE: 3 },
  ZHENGMAGUOGUAN_LAYOUT_NAME: 'zmgg',
  /** Thirteen plays for each of the six places. */
  ZHENGMAGUOGUAN_PLAY_IDS: Array.from({ length: 6 }, (_, place) =>
    Array.from({ length: 13 }, (_unused, k) => 696 + 13 * place + k),
  ),
};

export const BANK = { BANK_CARD_MAX: 3, WALLET_ADDR_MAX: 4 };

/**
 * CGPAY and WALLET are both 5, so the number alone does not tell which of the two names was meant.
 */
export const WITHDRAW_TYPE = { BANK_CARD: 1, ALIPAY: 2, USDT: 3, CGPAY: 5, CRYPTO: 9, WALLET: 5, OMBRIX: 6 };

/**
 * Gathers the groups under one name by reference: `APP_CONSTANTS.BANK` and `BANK` are the same
 * object, so a change to a group shows in both.
 */
export const APP_CONSTANTS = {
  STATUS,
  RECHARGE,
  HALL_CONFIGS,
  MY_MISSION,
  SITE_CONFIG,
  LOTTERY,
  COLLECTION,
  BANK,
  WITHDRAW_TYPE,
};
