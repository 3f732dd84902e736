import type { LayoutEntry } from '../types';
import { numbers, options } from './tableParts';

// Flat options: their names, and the numbers of the plays whose options are numbers.

/** The twelve animals from the rat to the pig. */
const ANIMALS = ['shu', 'niu', 'hu', 'tu', 'long', 'she', 'ma', 'yang', 'hou', 'ji', 'gou', 'zhu'];

const family = (name: string, members: readonly string[]) =>
  options(members.map((member) => `${name}_${member}`).join(' '));

/** How many of the seven numbers are of one kind; the rest are of the other. */
const split = (one: string, other: string) => numbers(0, 7).map((n) => `${one}_${n}_${other}_${7 - Number(n)}`);

/** 六合彩 */
export const markSixPlays: Record<string, LayoutEntry> = {
  ...options(
    `lianma_siquanzhong lianma_sanquanzhong lianma_sanzhonger lianma_erquanzhong lianma_erzhongte lianma_techuang
     zixuanbuzhong_wubuzhong zixuanbuzhong_liubuzhong zixuanbuzhong_qibuzhong zixuanbuzhong_babuzhong
     zixuanbuzhong_jiubuzhong zixuanbuzhong_shibuzhong zixuanbuzhong_shiyibuzhong zixuanbuzhong_shierbuzhong
     zhongyi_wuzhongyi zhongyi_liuzhongyi zhongyi_qizhongyi zhongyi_bazhongyi zhongyi_jiuzhongyi zhongyi_shizhongyi`,
    numbers(1, 49, 2),
  ),
  ...family('erlianxiao', ANIMALS),
  ...family('sanlianxiao', ANIMALS),
  ...family('silianxiao', ANIMALS),
  ...family('wulianxiao', ANIMALS),
  ...family('zhengxiao', ANIMALS),
  ...family('texiao', ANIMALS),
  ...family('yixiao', ANIMALS),
  ...family('hexiao', ANIMALS),
  ...family('zongxiao', ['234', '5', '6', '7', 'dan', 'shuang']),
  ...family('sansebo', ['hongbo', 'lanbo', 'lvbo']),
  ...family(
    'banbo',
    ['hong', 'lv', 'lan'].flatMap((colour) => ['dan', 'shuang', 'da', 'xiao'].map((half) => colour + half)),
  ),
  ...family(
    'banbanbo',
    ['hong', 'lv', 'lan'].flatMap((colour) =>
      ['dadan', 'dashuang', 'xiaodan', 'xiaoshuang'].map((quarter) => colour + quarter),
    ),
  ),
  // The two underscores are the server's.
  ...family('qisebo', ['hongbo', 'lanbo', '_lvbo', '_heju']),
  ...family('touweishu', [...numbers(0, 4).map((n) => `tou${n}`), ...numbers(0, 9).map((n) => `wei${n}`)]),
  ...family('zhengteweishu', numbers(0, 9)),
  ...family('qima', [...split('dan', 'shuang'), ...split('da', 'xiao')]),
  ...family('wuxing', ['jin', 'mu', 'shui', 'huo', 'tu']),
};

/** PC蛋蛋 */
export const eggPlays: Record<string, LayoutEntry> = options('temabaosan', numbers(0, 27));
