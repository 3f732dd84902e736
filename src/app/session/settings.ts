import { makeAutoObservable, runInAction } from 'mobx';
import { KEYS } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { setStorageItem, storage } from '@/app/net/storage';
import { buildSettings } from '@/platform/buildSettings';
import { deviceFacts } from '@/platform/device';
import { isWeb, platformName } from '@/platform/platformName';
import { pushTokens } from '@/platform/push';
import { showToast } from '@/ui/dialogs/toast';

type Preference = '' | 'digital' | 'sports';

interface ReportedTokens {
  JPushToken: string;
  UmengToken: string;
}

/** What the user plays most, the local caches, and what the server is told of this phone. */
class SettingsStore {
  preference: Preference = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    void this.loadPreference();
    void this.reportDeviceInfoForUmengJpush();
  }

  selectPreferenceHandler(preference: Preference) {
    this.preference = preference;
    void setStorageItem('@Preference', { preference });
  }

  async loadPreference() {
    const stored = await storage.load<{ preference: Preference }>('@Preference').catch(() => undefined);
    if (stored) {
      runInAction(() => {
        this.preference = stored.preference;
      });
    }
  }

  /** Empties a storage map and forgets the site configuration. Says so when asked to, and always when it failed. */
  async cleanCache(map: string = KEYS.GENERAL_CACHE, toast = false): Promise<void> {
    try {
      await storage.remove('SITECONFIG');
      await storage.clearMap(map);
      if (toast) showToast('清除成功');
    } catch {
      showToast('清除失败');
    }
  }

  async reportDeviceInfo() {
    const { bundleId: _bundle, ...facts } = await deviceFacts();
    const deviceType = isWeb ? 'unknown' : platformName;
    await post('DEVICE_REPORTS', { ...facts, deviceType }, { quiet: true }).catch(() => undefined);
  }

  /** Reports the push tokens when they changed, or in any case with `force`. */
  async reportDeviceInfoForUmengJpush(force = false) {
    const tokens = await pushTokens().catch(() => undefined);
    if (tokens) await this.fetchReportDevices(tokens.registrationId, tokens.deviceToken, force);
  }

  async fetchReportDevices(registrationId: string, deviceToken: string, force: boolean) {
    const last = await storage.load<ReportedTokens>('@DeviceToken').catch(() => undefined);
    if (!force && last?.JPushToken === registrationId && last.UmengToken === deviceToken) return;
    const reported: ReportedTokens = { JPushToken: registrationId, UmengToken: deviceToken };
    void setStorageItem('@DeviceToken', reported);
    const { uniqueId } = await deviceFacts();
    const pushData = [
      { push_token: deviceToken, push_type: 1, app_key: buildSettings.umengAppKey },
      { push_token: registrationId, push_type: 2, app_key: buildSettings.jpushAppKey },
    ];
    const body = { uniqueId, platform: platformName, pushData };
    await post('REPORTDEVICEINFO', body, { quiet: true }).catch(() => undefined);
  }
}

export const settings = new SettingsStore();
