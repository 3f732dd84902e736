import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { isOn, type UserRecord } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { beginJump, navigate } from '@/app/navigation/navigation';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { CacheStorage } from '@/app/net/requestCache';
import { deviceFacts } from '@/platform/device';
import { showConfirm } from '@/ui/dialogs/alerts';
import { auth } from './auth';
import { authHolder } from './authHolder';
import { changeBinding } from './changeBinding';

export interface TrustedDevice {
  bId: number | string;
  deviceName: string;
}

const BET_PATHS = ['TOBET', 'FINAL_BET'];
const BET_MARK = 'TRUST_MODAL';
const cache = new CacheStorage();

/**
 * The gate before what touches money. A site may want every account bound to a device; moving money wants a fund
 * password. The same store keeps the list of bound devices.
 */
class TrustDeviceStore {
  bindDevices: TrustedDevice[] = [];
  loading = false;

  /** Only the newest call's question counts. */
  private readonly calls = latest();
  private readonly lists = latest();

  constructor() {
    makeAutoObservable<this, 'calls' | 'lists'>(this, { calls: false, lists: false }, { autoBind: true });
    userBound(() => {
      this.bindDevices = [];
      this.calls.drop();
    });
  }

  /**
   * Runs `proceed` once nothing stands against the action at `path`, a route name or request key. What isn't wanted any
   * more when the server has answered is dropped without a question.
   */
  async showModalOrTo(path = '', proceed?: () => void, isWanted = () => true): Promise<Outcome> {
    const isLatest = this.calls.start();
    const fresh = await outcomeOf(() => authHolder.getUserinfo());
    if (!fresh.ok) return fresh;
    if (!isWanted()) return succeeded();
    const user = fresh.data;
    if (this.wantsDevice(user) && !(await this.askedLately(path))) {
      if (!isLatest()) return succeeded();
      if (BET_PATHS.includes(path)) cache.set(BET_MARK, true, cacheConfig.TRUST_DEVICE);
      const binds = await showConfirm({ title: '请火速设置信任装置', message: '保护您的账户安全' });
      if (!isLatest()) return succeeded();
      if (binds) {
        beginJump();
        if (isOn(user.isSetFundPassword)) navigate('TrustDevice');
        else navigate('SetPasscode', { source: 'TrustDevice' });
        return succeeded();
      }
    }
    if (!this.requireFundPassword(path) || isOn(user.isSetFundPassword) || user.identity === 'guest') proceed?.();
    else if (isLatest() && (await showConfirm({ title: '请先设置资金密码' }))) {
      beginJump();
      navigate('SetPasscode');
    }
    return succeeded();
  }

  requireFundPassword(path: string): boolean {
    const paths = isOn(auth.siteConfig.deviceBind) ? ['Exchange', 'GameView'] : [];
    return ['WithDraw', 'RechargeInsteadWithdraw', ...paths].includes(path);
  }

  getBindDevices(): Promise<Outcome> {
    const isLatest = this.lists.start();
    return marked(this, 'loading', async () => {
      const devices = await post<TrustedDevice[]>('GET_BIND_DEVICE');
      if (!isLatest()) return;
      runInAction(() => {
        this.bindDevices = asList(devices);
      });
    });
  }

  addBindDevice({ name, fundPassword }: { name: string; fundPassword: string }): Promise<Outcome> {
    return this.changeDevices(async () => {
      const { deviceName, uniqueId } = await deviceFacts();
      const body = { deviceName: name, fundPassword, deviceType: deviceName, deviceId: uniqueId };
      await post('ADD_BIND_DEVICE', body);
    });
  }

  delBindDevice(device: { bId: TrustedDevice['bId']; fundPassword: string }): Promise<Outcome> {
    return this.changeDevices(async () => {
      await post('DEL_BIND_DEVICE', device);
      runInAction(() => {
        this.bindDevices = this.bindDevices.filter(({ bId }) => bId !== device.bId);
      });
    });
  }

  private wantsDevice(user: UserRecord): boolean {
    const isPlayer = user.identity !== 'special' && user.identity !== 'guest';
    return isOn(auth.siteConfig.deviceBind) && isPlayer && !isOn(user.isSetBindDevice);
  }

  /** After a bet the question comes every twelve hours at most. */
  private async askedLately(path: string): Promise<boolean> {
    return BET_PATHS.includes(path) && Boolean(await cache.get(BET_MARK, cacheConfig.TRUST_DEVICE));
  }

  /** Nobody waits for what loads behind a change. */
  private changeDevices(change: () => Promise<void>): Promise<Outcome> {
    const result = marked(this, 'loading', change);
    void changeBinding(result, this.getBindDevices);
    return result;
  }
}

export const trustDevice = new TrustDeviceStore();
