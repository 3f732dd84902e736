import type { BetRule } from '../types';
import { RANKS } from './numberLayouts';
import { words } from './tableParts';

/** Every rule with the plays that it counts. */
const RULES: [BetRule, string][] = [
  // One pick from each row.
  [
    { countType: 'MULTIPLY', format: [1, 1] },
    `erxing_houerzhixuan_fushi erxing_qianerzhixuan_fushi erma_houermazhixuan_fushi erma_qianermazhixuan_fushi`,
  ],
  [
    { countType: 'MULTIPLY', format: [1, 1], unique: true },
    'erbutonghao_erbutonghao_dantuoxuanhao erma_qianerzhixuan_fushi qianer_qianer_qianerfushi',
  ],
  [{ countType: 'MULTIPLY', format: [1, 1], unique: true, flat: true }, 'ertonghao_ertonghaodanxuan_biaozhunxuanhao'],
  [
    { countType: 'MULTIPLY', format: [1, 1, 1] },
    `housan_housanzhixuan_fushi zhongsan_zhongsanzhixuan_fushi qiansan_qiansanzhixuan_fushi sanma_zhixuan_fushi`,
  ],
  [
    { countType: 'MULTIPLY', format: [1, 1, 1], unique: true },
    'sanma_qiansanzhixuan_fushi qiansan_qiansan_qiansanfushi',
  ],
  [{ countType: 'MULTIPLY', format: [1, 1, 1, 1] }, 'housi_housizhixuan_fushi qiansi_qiansizhixuan_fushi'],
  [
    { countType: 'MULTIPLY', format: [1, 1, 1, 1], coefficient: 4 },
    'housi_housizhixuan_zuhe qiansi_qiansizhixuan_zuhe',
  ],
  [{ countType: 'MULTIPLY', format: [1, 1, 1, 1, 1] }, 'wuxing_wuxingzhixuan_fushi'],
  [{ countType: 'MULTIPLY', format: [1, 1, 1, 1, 1], coefficient: 5 }, 'wuxing_wuxingzhixuan_zuhe'],
  [{ countType: 'MULTIPLY_CHUANGUAN', format: [1] }, 'daxiaodanshuang_chuanguan'],

  // Every pick is a bet.
  [
    { countType: 'PLUS', format: [1] },
    `dingweidan_dingweidan_dingweidan dingweidan_dingweidan_di1_5ming dingweidan_dingweidan_di6_10ming
     housan_hezhiweishu zhongsan_hezhiweishu qiansan_hezhiweishu houer_hezhiweishu qianer_hezhiweishu
     budingdan_sanxingbudingdanyima_housan budingdan_sanxingbudingdanyima_zhongsan
     budingdan_sanxingbudingdanyima_qiansan sixingbudingwei_yima_qiansi sixingbudingwei_yima_housi
     budingdan_budingdan_qiansanwei budingdan_budingdan_yimabudingdan renxuan_renxuanfushi_yizhongyi
     quwei_teshu_yifanfengshun quwei_teshu_haoshichengshuang quwei_teshu_sanxingbaoxi quwei_teshu_sijifacai
     longhu_longhu_wanqian longhu_longhu_wanbai longhu_longhu_wanshi longhu_longhu_wange longhu_longhu_qianbai
     longhu_longhu_qianshi longhu_longhu_qiange longhu_longhu_baishi longhu_longhu_baige longhu_longhu_shige
     daxiaodanshuang_zonghe dingwei_wanwei dingwei_qianwei dingwei_baiwei dingwei_shiwei dingwei_gewei
     teshuhao_qiansan teshuhao_zhongsan teshuhao_housan douniu hezhi_hezhi_hezhi daxiaodanshuang_hezhi
     qianyi_qianyi_qianyi gy_sum gy_dxds
     longhu_guanjun longhu_yajun longhu_jijun longhu_disiming longhu_diwuming
     wuxing_guanjun wuxing_yajun wuxing_jijun
     daxiao_daxiao_diyiming daxiao_daxiao_dierming daxiao_daxiao_disanming
     danshuang_danshuang_diyiming danshuang_danshuang_dierming danshuang_danshuang_disanming
     pk_niuniu shishi_niuniu pkft_danshuang pkft_fan pkft_nian pkft_jiao pkft_zheng
     ssft_danshuang ssft_fan ssft_nian ssft_jiao ssft_zheng
     tema hunhe bose baozi liangmian zm zhengyite zhengerte zhengsante zhengsite zhengwute zhengliute
     zhengmayi zhengmaer zhengmasan zhengmasi zhengmawu zhengmaliu zhengxiao texiao yixiao zongxiao
     sansebo banbo banbanbo qisebo touweishu zhengteweishu qima wuxing`,
  ],
  [
    { countType: 'PLUS', format: [1], flat: true },
    'ertonghao_ertonghaofuxuan_ertonghaofuxuan santonghao_santonghaodanxuan_santonghaodanxuan',
  ],
  [{ countType: 'PLUS', format: [1], concat: 'separate', positionText: RANKS }, 'dingweidan_dingweidan_di1_10ming'],

  // Typed bets of single digits.
  [
    { countType: 'PLUS', format: 2 },
    `erxing_houerzhixuan_danshi erxing_qianerzhixuan_danshi erma_houermazhixuan_danshi erma_qianermazhixuan_danshi`,
  ],
  [
    { countType: 'PLUS', format: 2, sort: true, unRepeatNumber: 1 },
    'erma_houermazuxuan_danshi erma_qianermazuxuan_danshi',
  ],
  [
    { countType: 'PLUS', format: 2, sort: true, unique: true },
    'erxing_qianerzuxuan_danshi erxing_houerzuxuan_danshi erbutonghao_erbutonghao_shoudongxuanhao',
  ],
  [
    { countType: 'PLUS', format: 3 },
    `housan_housanzhixuan_danshi zhongsan_zhongsanzhixuan_danshi qiansan_qiansanzhixuan_danshi sanma_zhixuan_danshi`,
  ],
  [{ countType: 'PLUS', format: 3, unique: true }, 'sanbutonghao_sanbutonghao_shoudongxuanhao'],
  [
    { countType: 'PLUS', format: 3, sort: true, unRepeatNumber: 1 },
    `housan_housanzuxuan_hunhezuxuan zhongsan_zhongsanzuxuan_hunhezuxuan qiansan_qiansanzuxuan_hunhezuxuan
     sanma_zuxuan_hunhezuxuan`,
  ],
  [{ countType: 'PLUS', format: 3, sort: true, repeatNumber: 1 }, 'ertonghao_ertonghaodanxuan_shoudongxuanhao'],
  [{ countType: 'PLUS', format: 4 }, 'housi_housizhixuan_danshi qiansi_qiansizhixuan_danshi'],
  [{ countType: 'PLUS', format: 5 }, 'wuxing_wuxingzhixuan_danshi'],

  // Any so many picks of one row.
  [{ countType: 'COMBINATION', format: [1] }, 'wuxingbudingwei_yima'],
  [
    { countType: 'COMBINATION', format: [2] },
    `housi_housizuxuan_zuxuan6 qiansi_qiansizuxuan_zuxuan6 erxing_houerzuxuan_fushi erxing_qianerzuxuan_fushi
     budingdan_sanxingbudingdanerma_housan budingdan_sanxingbudingdanerma_zhongsan
     budingdan_sanxingbudingdanerma_qiansan sixingbudingwei_erma_qiansi sixingbudingwei_erma_housi
     wuxingbudingwei_erma erbutonghao_erbutonghao_biaozhunxuanhao erma_qianerzuxuan_fushi
     renxuan_renxuanfushi_erzhonger erma_houermazuxuan_fushi erma_qianermazuxuan_fushi
     lianma_erquanzhong lianma_erzhongte lianma_techuang erlianxiao erlianwei`,
  ],
  [{ countType: 'COMBINATION', format: [2], coefficient: 2 }, 'sanma_zuxuan_zusan'],
  [
    { countType: 'COMBINATION', format: [3] },
    `housan_housanzuxuan_zuliu zhongsan_zhongsanzuxuan_zuliu qiansan_qiansanzuxuan_zuliu
     sixingbudingwei_sanma_qiansi sixingbudingwei_sanma_housi wuxingbudingwei_sanma
     sanbutonghao_sanbutonghao_biaozhunxuanhao sanma_qiansanzuxuan_fushi renxuan_renxuanfushi_sanzhongsan
     sanma_zuxuan_zuliu lianma_sanquanzhong lianma_sanzhonger sanlianxiao sanlianwei`,
  ],
  [
    { countType: 'COMBINATION', format: [4] },
    `housi_housizuxuan_zuxuan24 qiansi_qiansizuxuan_zuxuan24 wuxingbudingwei_sima renxuan_renxuanfushi_sizhongsi
     lianma_siquanzhong silianxiao silianwei`,
  ],
  [
    { countType: 'COMBINATION', format: [5] },
    `wuxing_wuxingzuxuan_zuxuan120 renxuan_renxuanfushi_wuzhongwu wulianxiao wulianwei zixuanbuzhong_wubuzhong
     zhongyi_wuzhongyi`,
  ],
  [
    { countType: 'COMBINATION', format: [6] },
    'renxuan_renxuanfushi_liuzhongwu zixuanbuzhong_liubuzhong zhongyi_liuzhongyi',
  ],
  [
    { countType: 'COMBINATION', format: [7] },
    'renxuan_renxuanfushi_qizhongwu zixuanbuzhong_qibuzhong zhongyi_qizhongyi',
  ],
  [
    { countType: 'COMBINATION', format: [8] },
    'renxuan_renxuanfushi_bazhongwu zixuanbuzhong_babuzhong zhongyi_bazhongyi',
  ],
  [{ countType: 'COMBINATION', format: [9] }, 'zixuanbuzhong_jiubuzhong zhongyi_jiuzhongyi'],
  [{ countType: 'COMBINATION', format: [10] }, 'zixuanbuzhong_shibuzhong zhongyi_shizhongyi'],
  [{ countType: 'COMBINATION', format: [11] }, 'zixuanbuzhong_shiyibuzhong'],
  [{ countType: 'COMBINATION', format: [12] }, 'zixuanbuzhong_shierbuzhong'],
  [
    { countType: 'PERMUTATION', format: [2] },
    'housan_housanzuxuan_zusan zhongsan_zhongsanzuxuan_zusan qiansan_qiansanzuxuan_zusan',
  ],

  // A repeated number with others.
  [
    { countType: 'REPEAT', format: [1, 1], unique: true, combinationIndexInRepeatType: 0 },
    `wuxing_wuxingzuxuan_zuxuan10 wuxing_wuxingzuxuan_zuxuan5 housi_housizuxuan_zuxuan4 qiansi_qiansizuxuan_zuxuan4`,
  ],
  [
    { countType: 'REPEAT', format: [1, 2], unique: true, combinationIndexInRepeatType: 0 },
    'wuxing_wuxingzuxuan_zuxuan20 housi_housizuxuan_zuxuan12 qiansi_qiansizuxuan_zuxuan12',
  ],
  [
    { countType: 'REPEAT', format: [1, 3], unique: true, combinationIndexInRepeatType: 0 },
    'wuxing_wuxingzuxuan_zuxuan60',
  ],
  [
    { countType: 'REPEAT', format: [2, 1], unique: true, combinationIndexInRepeatType: 1 },
    'wuxing_wuxingzuxuan_zuxuan30',
  ],

  // A pick stands for a fixed number of bets.
  [{ countType: 'FIXED', format: [1], fixed: 'erxingBaodan' }, 'houer_zuxuanbaodan qianer_zuxuanbaodan'],
  [
    { countType: 'FIXED', format: [1], fixed: 'sanxingBaodan' },
    'housan_zuxuanbaodan zhongsan_zuxuanbaodan qiansan_zuxuanbaodan',
  ],
  [
    { countType: 'FIXED', format: [1], fixed: 'hezhi0to18' },
    `erxing_houerzhixuan_zhixuanhezhi erxing_qianerzhixuan_zhixuanhezhi erma_houermazhixuan_zhixuanhezhi
     erma_qianermazhixuan_zhixuanhezhi`,
  ],
  [
    { countType: 'FIXED', format: [1], fixed: 'hezhi0to27' },
    `housan_housanzhixuan_zhixuanhezhi zhongsan_zhongsanzhixuan_zhixuanhezhi qiansan_qiansanzhixuan_zhixuanhezhi
     sanma_zhixuan_zhixuanhezhi`,
  ],
  [
    { countType: 'FIXED', format: [1], fixed: 'kuadu1' },
    'kuadu_kuadu_housankuadu kuadu_kuadu_zhongsankuadu kuadu_kuadu_qiansankuadu',
  ],
  [{ countType: 'FIXED', format: [1], fixed: 'kuadu2' }, 'kuadu_kuadu_houerkuadu kuadu_kuadu_qianerkuadu'],

  // At any of the five positions.
  [{ countType: 'RENXUAN', format: [1, 1] }, 'renxuan_rener_fushi'],
  [{ countType: 'RENXUAN', format: [1, 1, 1] }, 'renxuan_rensan_fushi'],
  [{ countType: 'RENXUAN', format: [1, 1, 1, 1] }, 'renxuan_rensi_fushi'],
  [{ countType: 'RENXUAN', format: [2], positions: 2 }, 'renxuan_rener_zuxuan'],
  [{ countType: 'RENXUAN', format: [2], positions: 3, coefficient: 2 }, 'renxuan_rensan_zusan'],
  [{ countType: 'RENXUAN', format: [3], positions: 3 }, 'renxuan_rensan_zuliu'],
  [{ countType: 'RENXUAN', format: 2, positions: 2 }, 'renxuan_rener_danshi'],
  [{ countType: 'RENXUAN', format: 3, positions: 3 }, 'renxuan_rensan_danshi'],
  [{ countType: 'RENXUAN', format: 3, positions: 3, sort: true, unRepeatNumber: 1 }, 'renxuan_rensan_hunhezuxuan'],
  [{ countType: 'RENXUAN', format: 4, positions: 4 }, 'renxuan_rensi_danshi'],

  // The whole row or nothing.
  [{ countType: 'SELECTALL', format: [4], sortResult: true }, 'sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan'],
  [{ countType: 'SELECTALL', format: [6], sortResult: true }, 'santonghao_santonghaotongxuan_santonghaotongxuan'],

  // Typed bets of two-digit numbers.
  ...(
    [
      [1, 'renxuan_renxuandanshi_yizhongyi'],
      [
        2,
        `erma_qianerzhixuan_danshi erma_qianerzuxuan_danshi sanma_qianerzuxuan_danshi renxuan_renxuandanshi_erzhonger
         qianer_qianer_qianerdanshi`,
      ],
      [
        3,
        `sanma_qiansanzhixuan_danshi sanma_qiansanzuxuan_danshi renxuan_renxuandanshi_sanzhongsan
         qiansan_qiansan_qiansandanshi`,
      ],
      [4, 'renxuan_renxuandanshi_sizhongsi'],
      [5, 'renxuan_renxuandanshi_wuzhongwu'],
      [6, 'renxuan_renxuandanshi_liuzhongwu'],
      [7, 'renxuan_renxuandanshi_qizhongwu'],
      [8, 'renxuan_renxuandanshi_bazhongwu'],
    ] as const
  ).map(([format, names]): [BetRule, string] => [
    { countType: 'DOUBLENUMBER', format, unique: true, doubleNumber: true },
    names,
  ]),

  // Counted with the flat plays.
  [{ countType: 'SPECIAL', format: [2] }, 'hx'],
  [{ countType: 'SPECIAL', format: [3] }, 'temabaosan'],
  [{ countType: 'SPECIAL', format: [[1], [1]] }, 'zmgg'],
];

export const betRules: Record<string, BetRule> = Object.fromEntries(
  RULES.flatMap(([rule, names]) => words(names).map((name) => [name, rule])),
);
