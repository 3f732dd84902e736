import { makeAutoObservable, runInAction } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { DAY_MS } from '@/app/lib/serverTime';
import { post } from '@/app/net/httpClient';
import { pollingGet, raceToSuccess } from '@/app/net/probe';
import { CacheStorage } from '@/app/net/requestCache';
import type { Reply } from '@/app/net/transport';
import { buildSettings } from '@/platform/buildSettings';
import { installedVersion } from '@/platform/updates';
import { ThemeNames, tColors } from '@/ui/tokens/theme';

interface AppVersionNoticeContent {
  name?: string;
  /** HTML. */
  text?: string;
  /** 1 offers "don't remind me again", 0 only a way to close. */
  showCheck?: number | string;
  /** Minutes between two checks. */
  checkTime?: number | string;
}

interface VersionCheckConfig {
  baseURL?: Record<string, { protocal: string; domain: string; port: number }>;
  filePath: Record<'versionRed' | 'versionOrange', { path: string; uri?: string }>;
}

/** The day of the month on which the user asked not to be reminded. */
const VERSION_NOTICE_MARK = 'POPUP_VERSION_NOTICE_TIMEOUT';

const cache = new CacheStorage();

const builtInPath = (uniqueId: string) => ({
  path: `/index/getBasicsinfo?uniqueId=${uniqueId}&buildVersionCode=1.0.0&platform=1`,
});

const DEFAULT_VERSION_CHECK_CONFIG: VersionCheckConfig = {
  baseURL: Object.fromEntries(
    buildSettings.versionCheckHosts.map((domain) => [domain, { protocal: 'https://', domain, port: 8888 }]),
  ),
  filePath: {
    versionRed: builtInPath(buildSettings.versionCheckIdRed),
    versionOrange: builtInPath(buildSettings.versionCheckIdOrange),
  },
};

/** Finds out whether a newer version of the client is published than the one that runs. Versions are plain texts. */
class VersionCheckNoticeStore {
  versionFromCodepush = '';
  popupAppVersionContent: AppVersionNoticeContent = {};
  /** No wish not to be reminded today was found. */
  isVersionDailyLockTimeout = false;
  fastestDomainObj: unknown = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isValidVersionNoticeContent() {
    return Object.keys(this.popupAppVersionContent ?? {}).length > 0;
  }
  get needDailyLock() {
    return this.isVersionDailyLockTimeout || Number(this.popupAppVersionContent?.showCheck) === 0;
  }
  get versionFromApi() {
    return this.splitAppVersionStr(this.fastestDomainObj);
  }
  get isDiffBetweenLocalAndRemote() {
    return Boolean(this.versionFromCodepush && this.versionFromApi && this.versionFromCodepush !== this.versionFromApi);
  }

  queryAdeverAppVersionContent(): Promise<Outcome> {
    return outcomeOf(async () => {
      const content = await post<AppVersionNoticeContent>('POPUPAPPVERSIONCONTENT', undefined, { quiet: true });
      runInAction(() => {
        this.popupAppVersionContent = content ?? {};
      });
    });
  }

  queryCodepushAppVersion(): Promise<string> {
    return installedVersion().catch(() => '');
  }

  /** Without an installed update there is nothing to compare, so nobody is asked. */
  async checkUpdatedAppVersion(): Promise<void> {
    const installed = await this.queryCodepushAppVersion();
    runInAction(() => {
      this.versionFromCodepush = installed;
    });
    if (installed) await this.raceValidVersionUri();
  }

  async raceValidVersionUri(): Promise<unknown> {
    const answer = await raceToSuccess((await this.queryRemoteCheckingUris()).map(pollingGet));
    runInAction(() => {
      this.fastestDomainObj = Array.isArray(answer) ? answer : (answer as Reply).data;
    });
    return this.fastestDomainObj;
  }

  async queryRemoteCheckingUris(): Promise<string[]> {
    try {
      const { data } = await pollingGet(buildSettings.versionCheckConfig);
      return this.makeCurrentLayoutVersionCheckingUris(data as VersionCheckConfig);
    } catch {
      return this.makeCurrentLayoutVersionCheckingUris(DEFAULT_VERSION_CHECK_CONFIG);
    }
  }

  makeCurrentLayoutVersionCheckingUris({ baseURL = {}, filePath }: VersionCheckConfig): string[] {
    const { path } = tColors.themeName === ThemeNames.PRIMARY_RED ? filePath.versionRed : filePath.versionOrange;
    if (!path) throw new Error('the file has no path for this theme');
    return Object.values(baseURL).map(({ protocal, domain, port }) => `${protocal}${domain}:${port}${path}`);
  }

  /** The published version stands behind "Image-" in the reply's address. */
  splitAppVersionStr(reply: unknown): string {
    const address = (reply as { data?: { jUrl?: unknown } } | null)?.data?.jUrl;
    return typeof address === 'string' ? (address.split('Image-')[1] ?? '') : '';
  }

  async checkVersionDailyLockTimeout(): Promise<void> {
    const markedDay = await cache.get<number>(VERSION_NOTICE_MARK);
    runInAction(() => {
      this.isVersionDailyLockTimeout = markedDay !== new Date().getDate();
    });
  }

  dontRemindToday() {
    cache.set(VERSION_NOTICE_MARK, new Date().getDate(), { asyncStorage: true, expired: DAY_MS });
  }
}

export const versionCheckNotice = new VersionCheckNoticeStore();
