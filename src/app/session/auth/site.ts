import { makeAutoObservable, runInAction } from 'mobx';
import { asRecord, isEmptyReply } from '@/app/lib/asRecord';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn, type SiteConfig, type Sport } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { navigate } from '@/app/navigation/navigation';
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
    return isOn(this.siteConfig.sportSwitch) && Boolean(this.siteConfig.siteDomain) && isBranded;
  }

  navigateSport({ id, engName, name }: Sport) {
    navigate(this.isVorsel({ engName }) ? 'AllLeague' : 'SportsMain', { id, engName, name });
  }
}

export const site = new Site();
