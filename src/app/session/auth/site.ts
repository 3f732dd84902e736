import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord, isEmptyReply } from '@/app/lib/asRecord';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn, type SiteConfig, type Sport } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { briefly } from '@/app/lib/wait';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { assets } from '@/app/net/assets';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { siteType } from '@/app/net/siteNames';
import { loadSiteConfig, siteRequest } from '../siteConfig';

/** The site that the client belongs to: its configuration, and what it says about itself. */
class Site {
  siteConfig: SiteConfig = {};
  hotConfig: SiteConfig = {};
  rechargeIntroduction = '';
  aboutus = '';
  ownerIsAdmin = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    userBound(() => this.setOwnerIsAdmin(false));
  }

  getSiteConfig(): Promise<Outcome> {
    return outcomeOf(() => this.fetchSiteConfig());
  }

  async fetchSiteConfig(): Promise<void> {
    const config = await loadSiteConfig();
    runInAction(() => {
      this.siteConfig = config;
    });
    assets.setCdnUrl(config.cdnUrl ?? '');
  }

  async getHotConfig(): Promise<SiteConfig | undefined> {
    const policy = { ...cacheConfig.GET_HOT_CONFIG, quiet: true };
    const result = await outcomeOf(() => post<SiteConfig>('GETHOTCONFIG', siteRequest, policy));
    if (!result.ok || isEmptyReply(result.data)) return undefined;
    runInAction(() => {
      this.hotConfig = asRecord(result.data);
    });
    return result.data;
  }

  getRechargeIntroduction(terminal?: string): Promise<Outcome> {
    return outcomeOf(async () => {
      const body = { terminal, siteType };
      const reply = await post<{ introduction?: string }>('RECHARGEINTRODUCTION', body);
      runInAction(() => {
        this.rechargeIntroduction = reply?.introduction ?? '';
      });
    });
  }

  getAboutus(terminal?: string): Promise<Outcome> {
    return outcomeOf(async () => {
      const reply = await post<{ aboutUs?: string }>('ABOUTUS', { terminal, siteType });
      runInAction(() => {
        this.aboutus = reply?.aboutUs ?? '';
      });
    });
  }

  setOwnerIsAdmin(isAdmin: boolean) {
    this.ownerIsAdmin = isAdmin;
  }

  /** Whether a sport is played in the branded section of this site. */
  isVorsel(sport: { engName?: string } = {}): boolean {
    const isBranded = sport.engName === 'football' || sport.engName === 'basketball';
    return this.hasVorsel && isBranded;
  }

  /** Opens a sport in its section. The English name decides which, so a missing one is looked up first. */
  async navigateSport({ id, engName, name }: Sport): Promise<void> {
    const stillShows = watchTop();
    const sport = { id, engName: engName || (this.hasVorsel ? await engNameOf(id) : undefined), name };
    if (stillShows()) navigate(this.isVorsel(sport) ? 'AllLeague' : 'SportsMain', sport);
  }

  private get hasVorsel(): boolean {
    return isOn(this.siteConfig.sportSwitch) && Boolean(this.siteConfig.siteDomain);
  }
}

/** Quietly: without an answer the classic section opens, which asks again and tells of a failure. */
const offeredSports = briefly(() => {
  const policy = { ...cacheConfig.GET_SPORT_GAME_LIST, quiet: true };
  return outcomeOf(async () =>
    asList(await post<(Sport & { platformId?: number })[]>('GETSPORTLIST', undefined, policy)),
  );
});

async function engNameOf(id: number): Promise<string | undefined> {
  const sports = await offeredSports();
  return sports?.find((sport) => Number(sport.id) === Number(id) && !sport.platformId)?.engName;
}

export const site = new Site();
