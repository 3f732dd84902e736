import { isEmptyReply } from '@/app/lib/asRecord';
import type { SiteConfig } from '@/app/lib/records';
import { makeAssetsProxyUri } from '@/app/net/assets';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { channel, siteType } from '@/app/net/siteNames';
import { setStorageItem, storage } from '@/app/net/storage';
import { tidyReply } from '@/app/net/tidyReply';
import { platformName } from '@/platform/platformName';

export const siteRequest = { terminal: platformName, siteType, ...channel };

/** What the site calls its chat halls. */
export const hallNameOf = ({ interactivehallName }: SiteConfig) => interactivehallName || '互动大厅';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** `over` wins wherever it has a member; records merge member by member, lists place by place. */
function merged<T>(under: T, over: unknown): T {
  if (!isRecord(under) || !isRecord(over) || Array.isArray(under) !== Array.isArray(over)) return over as T;
  const result: Record<string, unknown> = Array.isArray(under) ? ([...under] as never) : { ...under };
  for (const [name, value] of Object.entries(over)) {
    result[name] = name in under ? merged((under as Record<string, unknown>)[name], value) : value;
  }
  return result as T;
}

/**
 * The site's settings with the hot ones over them. The site part is fetched once a day and after every login; the hot
 * part whenever its stored copy has lapsed. An empty app name in the hot part turns the merge round.
 */
export async function loadSiteConfig(quiet: boolean): Promise<SiteConfig> {
  const site = await storage.load<SiteConfig>('SITECONFIG').catch(() => fetchSiteConfig(quiet));
  const hot = await post<SiteConfig>('GETHOTCONFIG', siteRequest, { ...cacheConfig.GET_HOT_CONFIG, quiet });
  if (!hot || isEmptyReply(hot)) return site;
  const config = merged(site, hot);
  const whole = config.appName === '' ? merged(hot, site) : { ...config, registerExtendConf: hot.registerExtendConf };
  // A null has taken the site's value away: from here on it is missing like any other.
  return tidyReply(whole) as SiteConfig;
}

async function fetchSiteConfig(quiet: boolean): Promise<SiteConfig> {
  const reply = await post<SiteConfig>('SITECONFIG', siteRequest, { quiet });
  // Nothing to keep for a day: the next load asks again.
  if (!reply || isEmptyReply(reply)) return {};
  const site = { ...reply, lotteryOssCdnUrl: makeAssetsProxyUri(reply.cdnUrl, reply.lotteryOssCdnUrl) };
  await setStorageItem('SITECONFIG', site);
  return site;
}
