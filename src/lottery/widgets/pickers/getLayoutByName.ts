import { isDanShi } from '@/lottery/engine/deepHelpers';

/** How the options of a play are shown. */
type PickerLook =
  | 'typed'
  /** Balls in rows with quick tools. */
  | 'rows'
  /** Balls with their odds below. */
  | 'sums'
  /** Balls without odds, some of which make a bet together. */
  | 'balls'
  | 'boxes'
  /** Boxes with the numbers that stand behind a zodiac or an element. */
  | 'symbols'
  | 'zodiacs'
  /** Boxes in rows of which each takes one pick. */
  | 'groups';

const DEEP: [PickerLook, RegExp][] = [
  ['sums', /^(hezhi_hezhi_hezhi|gy_sum)$/],
  ['boxes', /^(douniu|gy_dxds|daxiaodanshuang_hezhi)$|^(teshuhao|longhu_longhu|santonghao|sanlianhao)_|haofuxuan$/],
  // 牛牛 and 番摊
  ['boxes', /^(pk|shishi)_niuniu$|^(pk|ss)ft_/],
];

const FLAT: [PickerLook, RegExp][] = [
  ['groups', /^zhengmaguoguan$/],
  ['zodiacs', /^hexiao$/],
  ['balls', /^(temabaosan|(si|san|er)quanzhong|sanzhonger|erzhongte|techuan)$|(buzhong|zhongyi)$/],
  ['boxes', /^(zhengteweishu|zhengma\w+)$/],
  ['symbols', /^(zhengxiao|texiao|yixiao|wuhang)$|lian(xiao|wei)$/],
  ['sums', /^(tema$|zheng)/],
];

/** The most options that a play takes. */
const CAPS: [number, RegExp][] = [
  [3, /^temabaosan$/],
  [6, /lian(xiao|wei)$/],
  [11, /^(hexiao|bazhongyi|babuzhong)$/],
  [12, /^jiu(zhongyi|buzhong)$/],
  [13, /^(shizhongyi|shibuzhong|shiyibuzhong)$/],
  [14, /^shierbuzhong$/],
  [10, /^((si|san|er)quanzhong|sanzhonger|erzhongte|techuan)$|(buzhong|zhongyi)$/],
];

const find = <T>(table: [T, RegExp][], name: string) => table.find(([, names]) => names.test(name))?.[0];

/** How a deep play is picked. */
export const getLayoutByName = (name: string): PickerLook => (isDanShi(name) ? 'typed' : (find(DEEP, name) ?? 'rows'));

/** How a flat group is picked, and how many picks it takes at most; 0 for any number. */
export const getFlatLayoutByName = (name: string): { look: PickerLook; max: number } => ({
  look: find(FLAT, name) ?? 'boxes',
  max: find(CAPS, name) ?? 0,
});
