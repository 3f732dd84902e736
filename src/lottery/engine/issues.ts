import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { msLeft } from '@/app/lib/serverTime';
import { type CachePolicy, cacheConfig } from '@/app/net/cachePolicies';
import { serverToday } from '@/app/net/clock';
import { get, post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { auth } from '@/app/session/auth';
import type { BetMeta, DrawHistoryRow, DrawRow, IssueInfo } from './drawTypes';
import type { PlayConfig } from './types';

// What the lottery stores ask the servers for. `quiet` is for requests that nobody pressed a button for.

type LotteryId = number | string;

/** The open issue. A stored reply that can't tell the time any more is asked for again, once. */
export async function getCurrentInfo(lotteryId: LotteryId, quiet = false): Promise<IssueInfo> {
  const ask = (force: boolean) =>
    post<IssueInfo>('GETCURRENTINFO', { lotteryId }, { ...cacheConfig.GET_CURRENT_INFO, quiet, force });
  const info = await ask(false);
  return asRecord(info && msLeft(info) && !isFromLater(info) ? info : await ask(true));
}

/** The open issue as the server has it at this moment. */
export const askCurrentIssue = async (lotteryId: LotteryId, quiet = false): Promise<IssueInfo> =>
  asRecord(await post<IssueInfo>('GETCURRENTINFO', { lotteryId, ...channel }, { quiet }), 'issueNo');

/** The phone's clock has been set back since the reply came: it is wrong by as much now. */
const isFromLater = ({ serverTime, diff = 0 }: IssueInfo) => (serverTime + diff) * 1000 > Date.now();

interface HallEntry {
  currentIssueNo: string;
  endTime: number;
  diff: number;
}

/** The open issue as the lottery hall has it. */
export async function getHallIssue(lotteryId: LotteryId, quiet = false): Promise<BetMeta> {
  const [entry] = asList(await post<HallEntry[]>('GET_DIGITAL_HALL', { id: lotteryId, ...channel }, { quiet }));
  if (!entry) throw new Error('the hall has no such lottery');
  const { currentIssueNo, endTime, diff } = entry;
  return { id: lotteryId, no: currentIssueNo, endTime, diff };
}

/** How many draws a betting screen gets at once. */
export const HISTORY_COUNT = 20;

/**
 * The newest draws, newest first. The file that belongs to the draw of `lastIssueNo` goes first; while it is missing,
 * or doesn't hold that draw, the API is asked.
 */
export async function getHistory(
  lotteryId: LotteryId,
  lastIssueNo?: string,
  quiet = false,
  count = HISTORY_COUNT,
): Promise<DrawRow[]> {
  const { lotteryOssCdnUrl } = auth.siteConfig;
  const name = `LotteryIssue/${lotteryId}_${count}_${lastIssueNo}.json?t=${Date.now()}`;
  const file = lastIssueNo && (await siteFile(lotteryOssCdnUrl, name, cacheConfig.GET_AWARD_HISTORY));
  const filed = Array.isArray(file) ? drawsIn(file) : [];
  if (filed.some((row) => row.issueNo === lastIssueNo)) return filed;
  const body = { lotteryId, count, date: serverToday() };
  return drawsIn(asList(await post<DrawRow[]>('GETAWARDHISTORY', body, { quiet })));
}

/** One row that isn't as it should be costs no other. */
const drawsIn = (rows: DrawRow[]): DrawRow[] =>
  rows
    .filter(({ issueNo, prizeNumber }) => issueNo && prizeNumber)
    .map((row) => ({ ...row, issueNo: String(row.issueNo), prizeNumber: String(row.prizeNumber) }));

export const historyRow = (row: DrawRow): DrawHistoryRow => ({
  no: row.issueNo.slice(-4),
  winning: row.prizeNumber.split(','),
  newNumberForm: row,
});

/** The plays of a lottery. In the site's file odds are ranges; the API has worked them out for the user. */
export async function getLotteryConfig(lotteryId: LotteryId): Promise<{ config: PlayConfig; configFromCDN: boolean }> {
  const name = `lottery_play_config/${lotteryId}.json`;
  const file = (await siteFile(auth.siteConfig.cdnUrl, name, cacheConfig.LOTTERY_CONFIG)) as PlayConfig | undefined;
  if (file?.layout) return { config: file, configFromCDN: true };
  const config = await post<PlayConfig>('GETLOTTERYCONFIG', { lotteryId }, cacheConfig.LOTTERY_CONFIG);
  if (!config?.layout) throw new Error('the lottery has no plays');
  return { config, configFromCDN: false };
}

/** A file of the content server, or nothing: the API stands in for it, so nobody has to hear of a failure. */
async function siteFile(base: string | undefined, name: string, policy: CachePolicy): Promise<unknown> {
  const { siteName } = auth.siteConfig;
  if (!base || !siteName) return undefined;
  return get(`${base}/${siteName}/${name}`, { ...policy, quiet: true }).catch(() => undefined);
}
