/*
 * Builds three tables, keyed by play name, that tell for each play whether it is picked in rows or
 * typed in, and from which items. Row helpers make the rows, `picked` and `typed` split a
 * blank-separated list of names and give each name an entry, and the spreads merge these into one
 * object. Names listed in one call share the same row array, so a change made in place would reach
 * all of them. A name that occurs twice in a table keeps its later entry without an error.
 * `layoutConfig` files the finished tables under categories 1, 4 and 2.
 */
import { POSITIONS } from '../positions';
import type { LayoutEntry } from '../types';
import { numbers, picked, rows, typed } from './tableParts';

// Lotteries that draw single digits or dice.

const DIGITS = numbers(0, 9);
/**
 * Size first, then parity, for single places, for sums and for the sum of the dice alike. A picker
 * row keeps its picks as places in `content`, so the order counts: place 2 means 单 here, and would
 * mean something else after a reordering.
 */
const SIZE_AND_PARITY = ['大', '小', '单', '双'];

const digits = (...labels: string[]) => rows(labels, DIGITS, true);
/**
 * A single row without the quick tools, for items that may be words as well as numbers; an empty
 * label leaves the row without a title. The sum rows use it with every total that can occur: two
 * digits reach 9 + 9 = 18, so `numbers(0, 18)` gives 19 items, and three digits reach 27, which
 * gives 28. `fixedCounts` has lists of the same lengths, indexed by the sum.
 */
const bare = (label: string, content: readonly string[]) => rows([label], content, false);

/**
 * One object that all entries from `withPositions` refer to, so it must not be changed for a
 * single play. Its labels are the same `POSITIONS` that title the five rows of the plays with a
 * row for each place.
 */
const checkbox = { title: '位置', label: POSITIONS };
/**
 * Adds the position boxes to finished entries, whether picked or typed, and keeps their names as
 * keys. Plays such as `renxuan_rener_zuxuan` need them because their one row 号码 says nothing about
 * places, while `renxuan_rener_fushi` has a row for each place and goes without. Each entry is
 * copied, but only one level deep: its rows or numbers are still shared with the entry passed in.
 */
const withPositions = (plays: Record<string, LayoutEntry>) =>
  Object.fromEntries(Object.entries(plays).map(([name, entry]) => [name, { ...entry, checkbox }]));

/** 时时彩 */
export const fiveDigitPlays: Record<string, LayoutEntry> = {
  ...picked(
    digits(...POSITIONS),
    `wuxing_wuxingzhixuan_fushi wuxing_wuxingzhixuan_zuhe dingweidan_dingweidan_dingweidan
     renxuan_rener_fushi renxuan_rensan_fushi renxuan_rensi_fushi`,
  ),
  ...picked(digits('千位', '百位', '十位', '个位'), 'housi_housizhixuan_fushi housi_housizhixuan_zuhe'),
  ...picked(digits('万位', '千位', '百位', '十位'), 'qiansi_qiansizhixuan_fushi qiansi_qiansizhixuan_zuhe'),
  ...picked(digits('百位', '十位', '个位'), 'housan_housanzhixuan_fushi'),
  ...picked(digits('千位', '百位', '十位'), 'zhongsan_zhongsanzhixuan_fushi'),
  ...picked(digits('万位', '千位', '百位'), 'qiansan_qiansanzhixuan_fushi'),
  ...picked(digits('十位', '个位'), 'erxing_houerzhixuan_fushi'),
  ...picked(digits('万位', '千位'), 'erxing_qianerzhixuan_fushi'),
  ...picked(
    digits('选号'),
    `wuxing_wuxingzuxuan_zuxuan120 housi_housizuxuan_zuxuan24 qiansi_qiansizuxuan_zuxuan24
     kuadu_kuadu_houerkuadu kuadu_kuadu_qianerkuadu
     kuadu_kuadu_housankuadu kuadu_kuadu_zhongsankuadu kuadu_kuadu_qiansankuadu
     quwei_teshu_yifanfengshun quwei_teshu_haoshichengshuang quwei_teshu_sanxingbaoxi quwei_teshu_sijifacai`,
  ),
  // The blank in "单　号" is the ideographic one, so that it is as wide as "二重号".
  ...picked(
    digits('二重号', '单　号'),
    `wuxing_wuxingzuxuan_zuxuan60 wuxing_wuxingzuxuan_zuxuan30
     housi_housizuxuan_zuxuan12 qiansi_qiansizuxuan_zuxuan12`,
  ),
  ...picked(
    digits('三重号', '单　号'),
    'wuxing_wuxingzuxuan_zuxuan20 housi_housizuxuan_zuxuan4 qiansi_qiansizuxuan_zuxuan4',
  ),
  ...picked(digits('三重号', '二重号'), 'wuxing_wuxingzuxuan_zuxuan10'),
  ...picked(digits('四重号', '单　号'), 'wuxing_wuxingzuxuan_zuxuan5'),
  ...picked(digits('二重号'), 'housi_housizuxuan_zuxuan6 qiansi_qiansizuxuan_zuxuan6'),
  ...picked(digits('组选'), 'erxing_houerzuxuan_fushi erxing_qianerzuxuan_fushi'),
  ...picked(digits('组三'), 'housan_housanzuxuan_zusan zhongsan_zhongsanzuxuan_zusan qiansan_qiansanzuxuan_zusan'),
  ...picked(digits('组六'), 'housan_housanzuxuan_zuliu zhongsan_zhongsanzuxuan_zuliu qiansan_qiansanzuxuan_zuliu'),
  ...picked(
    digits('不定位'),
    `budingdan_sanxingbudingdanyima_housan budingdan_sanxingbudingdanyima_zhongsan
     budingdan_sanxingbudingdanyima_qiansan budingdan_sanxingbudingdanerma_housan
     budingdan_sanxingbudingdanerma_zhongsan budingdan_sanxingbudingdanerma_qiansan
     sixingbudingwei_yima_qiansi sixingbudingwei_yima_housi sixingbudingwei_erma_qiansi sixingbudingwei_erma_housi
     sixingbudingwei_sanma_qiansi sixingbudingwei_sanma_housi
     wuxingbudingwei_yima wuxingbudingwei_erma wuxingbudingwei_sanma wuxingbudingwei_sima`,
  ),
  ...withPositions(picked(digits('号码'), 'renxuan_rener_zuxuan renxuan_rensan_zusan renxuan_rensan_zuliu')),
  ...picked(
    bare('包胆', DIGITS),
    'houer_zuxuanbaodan qianer_zuxuanbaodan housan_zuxuanbaodan zhongsan_zuxuanbaodan qiansan_zuxuanbaodan',
  ),
  ...picked(
    bare('', DIGITS),
    'houer_hezhiweishu qianer_hezhiweishu housan_hezhiweishu zhongsan_hezhiweishu qiansan_hezhiweishu',
  ),
  ...picked(bare('', numbers(0, 18)), 'erxing_houerzhixuan_zhixuanhezhi erxing_qianerzhixuan_zhixuanhezhi'),
  ...picked(
    bare('', numbers(0, 27)),
    `housan_housanzhixuan_zhixuanhezhi zhongsan_zhongsanzhixuan_zhixuanhezhi
     qiansan_qiansanzhixuan_zhixuanhezhi`,
  ),
  ...typed(
    DIGITS,
    `wuxing_wuxingzhixuan_danshi housi_housizhixuan_danshi qiansi_qiansizhixuan_danshi
     housan_housanzhixuan_danshi zhongsan_zhongsanzhixuan_danshi qiansan_qiansanzhixuan_danshi
     erxing_houerzhixuan_danshi erxing_qianerzhixuan_danshi erxing_houerzuxuan_danshi erxing_qianerzuxuan_danshi
     housan_housanzuxuan_hunhezuxuan zhongsan_zhongsanzuxuan_hunhezuxuan qiansan_qiansanzuxuan_hunhezuxuan`,
  ),
  ...withPositions(
    typed(DIGITS, 'renxuan_rener_danshi renxuan_rensan_danshi renxuan_rensan_hunhezuxuan renxuan_rensi_danshi'),
  ),
  ...picked(
    bare('龙虎', ['龙', '虎', '和']),
    `longhu_longhu_wanqian longhu_longhu_wanbai longhu_longhu_wanshi longhu_longhu_wange longhu_longhu_qianbai
     longhu_longhu_qianshi longhu_longhu_qiange longhu_longhu_baishi longhu_longhu_baige longhu_longhu_shige`,
  ),
  ...picked(bare('总和', SIZE_AND_PARITY), 'daxiaodanshuang_zonghe'),
  ...picked(bare('万位', SIZE_AND_PARITY), 'dingwei_wanwei'),
  ...picked(bare('千位', SIZE_AND_PARITY), 'dingwei_qianwei'),
  ...picked(bare('百位', SIZE_AND_PARITY), 'dingwei_baiwei'),
  ...picked(bare('十位', SIZE_AND_PARITY), 'dingwei_shiwei'),
  ...picked(bare('个位', SIZE_AND_PARITY), 'dingwei_gewei'),
  ...picked(rows(['万位', '千位'], SIZE_AND_PARITY, false), 'erxing_qianerzhixuan_daxiaodanshuang'),
  ...picked(rows(['十位', '个位'], SIZE_AND_PARITY, false), 'erxing_houerzhixuan_daxiaodanshuang'),
  ...picked(rows(POSITIONS, SIZE_AND_PARITY, false), 'daxiaodanshuang_chuanguan'),
  ...picked(bare('前三', ['豹子', '顺子', '对子', '半顺', '杂六']), 'teshuhao_qiansan'),
  ...picked(bare('中三', ['豹子', '顺子', '对子', '半顺', '杂六']), 'teshuhao_zhongsan'),
  ...picked(bare('后三', ['豹子', '顺子', '对子', '半顺', '杂六']), 'teshuhao_housan'),
  ...picked(
    bare('斗牛', ['牛牛', '牛九', '牛八', '牛七', '牛六', '牛五', '牛四', '牛三', '牛二', '牛一', '无牛']),
    'douniu',
  ),
};

/** 3D and 排列三 */
export const threeDigitPlays: Record<string, LayoutEntry> = {
  ...picked(digits('百位', '十位', '个位'), 'dingweidan_dingweidan_dingweidan sanma_zhixuan_fushi'),
  ...picked(digits('十位', '个位'), 'erma_houermazhixuan_fushi'),
  ...picked(digits('百位', '十位'), 'erma_qianermazhixuan_fushi'),
  ...picked(digits('组选'), 'erma_houermazuxuan_fushi erma_qianermazuxuan_fushi'),
  ...picked(digits('组三'), 'sanma_zuxuan_zusan'),
  ...picked(digits('组六'), 'sanma_zuxuan_zuliu'),
  ...picked(digits('不定位'), 'budingdan_budingdan_yimabudingdan'),
  ...picked(bare('', numbers(0, 18)), 'erma_houermazhixuan_zhixuanhezhi erma_qianermazhixuan_zhixuanhezhi'),
  ...picked(bare('', numbers(0, 27)), 'sanma_zhixuan_zhixuanhezhi'),
  ...typed(
    DIGITS,
    `sanma_zhixuan_danshi sanma_zuxuan_hunhezuxuan erma_houermazhixuan_danshi erma_qianermazhixuan_danshi
     erma_houermazuxuan_danshi erma_qianermazuxuan_danshi`,
  ),
};

/**
 * Texts, not numbers, because pairs and triples are made by repeating them. They also serve as the
 * allowed numbers of the typed plays, so a typed bet with a 0 or a 7 in it doesn't count.
 */
const DICE = numbers(1, 6);
/**
 * Runs parallel to `DICE` and to the lists made from it: the face at a place belongs to the item
 * at the same place, so place 2 holds 3 for "33" and "333". Reordering or shortening one list
 * alone would put wrong faces behind the items.
 */
const FACES = [1, 2, 3, 4, 5, 6];
/**
 * The items are "11" to "66", each die text written twice. The row is used as it stands above the
 * 不同号 row, and as a copy whose items end in a star: "11" becomes "11*" there, while `values` still
 * gives the face 1. The copy leaves this object unchanged.
 */
const pairs = { label: '二同号', content: DICE.map((die) => die.repeat(2)), tools: false, values: FACES };
/**
 * "111" to "666", shared by two plays. One row pairs them with `FACES`; the other comes from
 * `bare` and so carries no `values`.
 */
const triples = DICE.map((die) => die.repeat(3));

/** 快3 */
export const dicePlays: Record<string, LayoutEntry> = {
  ...picked(bare('号码', DICE), 'sanbutonghao_sanbutonghao_biaozhunxuanhao erbutonghao_erbutonghao_biaozhunxuanhao'),
  ...picked(rows(['胆码', '拖码'], DICE, false), 'erbutonghao_erbutonghao_dantuoxuanhao'),
  ...picked([pairs, ...bare('不同号', DICE)], 'ertonghao_ertonghaodanxuan_biaozhunxuanhao'),
  ...picked(
    [{ ...pairs, content: pairs.content.map((pair) => `${pair}*`) }],
    'ertonghao_ertonghaofuxuan_ertonghaofuxuan',
  ),
  ...picked(
    [{ label: '号码', content: triples, tools: false, values: FACES }],
    'santonghao_santonghaodanxuan_santonghaodanxuan',
  ),
  ...picked(bare('胆码', triples), 'santonghao_santonghaotongxuan_santonghaotongxuan'),
  ...picked(bare('号码', ['123', '234', '345', '456']), 'sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan'),
  ...picked(bare('', numbers(3, 18)), 'hezhi_hezhi_hezhi'),
  ...picked(bare('', SIZE_AND_PARITY), 'daxiaodanshuang_hezhi'),
  ...typed(
    DICE,
    `sanbutonghao_sanbutonghao_shoudongxuanhao ertonghao_ertonghaodanxuan_shoudongxuanhao
     erbutonghao_erbutonghao_shoudongxuanhao`,
  ),
};
