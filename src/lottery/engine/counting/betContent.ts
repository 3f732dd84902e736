import type { LayoutRow } from '../types';

/**
 * The text of a deep order's `content`, which the server counts again and draws against.
 *
 *   content = rows | typed
 *
 *   rows    = row *( "|" row )         the play's picker rows from top to bottom, every one of them
 *   row     = "_" | item *( "," item ) "_" is a row without picks; the items stand in the order in which the row
 *                                      shows them, each once
 *   item    = the item's text as the row shows it: "0", "07", "18", "11", "11*", "111", "大", "龙", "豹子", "1念2"
 *
 *   typed   = bet *( "," bet )         only for plays that are typed in: the valid bets in typing order, each once
 *   bet     = number *( number )       as many numbers as the rule's `format` says, written one after the other, with
 *                                      one digit each ("12345"), or two digits each where the rule has `doubleNumber`
 *                                      ("0102"); ascending where the rule has `sort` ("121" is written "112")
 *
 * There are no blanks or line breaks, and at least one row has picks. The stakes are what the play's bet rule makes of
 * the rows, so a row may hold a pick that takes part in no bet ("01,02|01,02|03" in 前三直选 is two stakes).
 *
 *   wuxing_wuxingzhixuan_fushi              "1,2|3|4|5|0,9"                4 stakes
 *   dingweidan_dingweidan_dingweidan        "1,2|_|_|_|7"                  3 stakes
 *   wuxing_wuxingzuxuan_zuxuan60            "1|1,2,3,4"                    1 stake: 1 twice, then 2, 3 and 4
 *   housan_housanzhixuan_zhixuanhezhi       "0,13"                         76 stakes
 *   daxiaodanshuang_chuanguan               "大,小|_|单|_|_"               2 stakes
 *   santonghao_…_santonghaotongxuan         "111,222,333,444,555,666"      1 stake, always the whole row
 *   dingweidan_dingweidan_di1_10ming        "_|01,02|_|_|_|_|_|_|_|_"      2 stakes; an order for every row with picks
 *   housan_housanzuxuan_hunhezuxuan         "112,123"                      2 stakes
 *   renxuan_renxuandanshi_erzhonger         "0102,0511"                    2 stakes
 *
 * Ticked positions are not part of the text. An order of a play whose rule has `positions` names them in its `position`
 * ("万位,千位,个位"), and every bet of the text counts once for each choice of that many among them:
 *
 *   renxuan_rener_danshi with 3 positions   "12,34"                        6 stakes
 *   renxuan_rensan_zuliu with 4 positions   "1,2,3"                        4 stakes
 */
export function writeRows(rows: readonly LayoutRow[], picks: readonly (readonly string[])[]): string {
  return rows.map((row, index) => writeRow(row, picks[index] ?? [])).join('|');
}

function writeRow(row: LayoutRow, picks: readonly string[]): string {
  return row.content.filter((item) => picks.includes(item)).join(',') || '_';
}

export function writeTyped(bets: readonly string[]): string {
  return bets.join(',');
}
