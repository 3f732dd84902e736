import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord, isEmptyReply } from '@/app/lib/asRecord';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn, type SiteConfig, type Sport } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { briefly, wait, within } from '@/app/lib/wait';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { assets } from '@/app/net/assets';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { siteType } from '@/app/net/siteNames';
import { hinted } from '@/ui/dialogs/hinted';
import { loadSiteConfig, siteRequest } from '../siteConfig';

const ASK_AGAIN = 8000;
/** A press goes on without the settings after that. */
const PATIENCE = 3000;

/** The site that the client belongs to: its configuration, and what it says about itself. */
class Site {
  siteConfig: SiteConfig = {};
  hotConfig: SiteConfig = {};
  rechargeIntroduction = '';
  aboutus = '';
  ownerIsAdmin = false;

  /** Under way until the settings have come. */
  private configuring: Promise<void> | undefined;

  constructor() {
    makeAutoObservable<this, 'configuring'>(this, { configuring: false }, { autoBind: true });
    userBound(() => this.setOwnerIsAdmin(false));
  }

  getSiteConfig(): Promise<Outcome> {
    return outcomeOf(() => this.fetchSiteConfig());
  }

  /** Half of the site hangs on its settings: they are asked for until they have come. Only the first failure is told. */
  untilConfigured(): Promise<void> {
    this.configuring ??= this.configure().finally(() => {
      this.configuring = undefined;
    });
    return this.configuring;
  }

  private async configure() {
    assets.setAwaited(true);
    await this.getSiteConfig();
    assets.setAwaited(false);
    while (!this.isConfigured) {
      await wait(ASK_AGAIN);
      if (this.isConfigured) return;
      const result = await this.askQuietly();
      // A refusal that brings a dialog shows however quiet the request is, and would do so each time.
      if (!result.ok) result.error.propagate = false;
    }
  }

  /** Whether the settings are there. A press that comes while they are still asked for asks at once, and waits shortly. */
  async siteKnown(): Promise<boolean> {
    if (this.configuring && !this.isConfigured) await hinted(within(PATIENCE, this.askQuietly(), undefined));
    return this.isConfigured;
  }

  private askQuietly = () => outcomeOf(() => this.fetchSiteConfig(true));

  async fetchSiteConfig(quiet = false): Promise<void> {
    const config = await loadSiteConfig(quiet);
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

  /** Opens a sport in its section. The site and the English name decide which, so a missing one is looked up first. */
  async navigateSport({ id, engName, name }: Sport): Promise<void> {
    const stillShows = watchTop();
    await this.siteKnown();
    const sport = { id, engName: engName || (this.hasVorsel ? await engNameOf(id) : undefined), name };
    if (stillShows()) navigate(this.isVorsel(sport) ? 'AllLeague' : 'SportsMain', sport);
  }

  private get isConfigured(): boolean {
    return !isEmptyReply(this.siteConfig);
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
}, PATIENCE);

async function engNameOf(id: number): Promise<string | undefined> {
  const sports = await hinted(offeredSports());
  return sports?.find((sport) => Number(sport.id) === Number(id) && !sport.platformId)?.engName;
}

export const site = new Site();
