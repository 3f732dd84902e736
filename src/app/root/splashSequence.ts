import { makeAutoObservable, runInAction } from 'mobx';
import { resetNavigationTo } from '@/app/navigation/navigation';
import { makeAssetsProxyUri } from '@/app/net/assets';
import { setStorageItem, storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { settings } from '@/app/session/settings';
import { pictureFile } from '@/platform/pictureFiles';
import { checkForUpdate, installedVersion, restartClient, syncUpdate, type UpdateStatus } from '@/platform/updates';

const STAGE_LIMIT = 6000;
const STEP = 1000;
const NOTHING_NEW = '没有检查到更新，正在进入首页';

/** What happens while the launch picture shows: update check, site configuration, countdown. */
export class SplashSequence {
  updateInfo: string;
  version = '';
  imgPath: string | undefined;
  countdown = 3;
  /** Whether the skip button also shows the countdown. */
  isShowSkip = false;
  /** The skip button goes for good once a download has begun. */
  skip = true;

  private timer: ReturnType<typeof setTimeout> | undefined;
  private checkTimer: ReturnType<typeof setTimeout> | undefined;
  private hasLeft = false;

  constructor(private readonly hot: boolean) {
    this.updateInfo = hot ? '正在加载配置' : NOTHING_NEW;
    makeAutoObservable<this, 'timer' | 'checkTimer' | 'hot' | 'hasLeft'>(
      this,
      { timer: false, checkTimer: false, hot: false, hasLeft: false },
      { autoBind: true },
    );
  }

  start() {
    void this.readVersion();
    if (this.hot) void this.lookForUpdate();
    else this.tick();
    void this.prepareSite();
    void this.showLaunchPicture();
  }

  /** The splash has gone: nothing of it goes on but an update that the service installs by itself. */
  stop() {
    this.hasLeft = true;
    clearTimeout(this.timer);
    clearTimeout(this.checkTimer);
  }

  /** On to the home tab, by the countdown's end or the skip button. */
  awaitLaunchImg() {
    clearTimeout(this.timer);
    resetNavigationTo('Main');
  }

  private async readVersion() {
    const name = await installedVersion().catch(() => undefined);
    runInAction(() => {
      if (name !== undefined) this.version = `当前版本：${name || 'v1.0.0'}`;
    });
  }

  private async prepareSite() {
    await auth.untilConfigured();
    void settings.reportDeviceInfoForUmengJpush(true);
    const { splash, cdnUrl } = auth.siteConfig;
    if (!splash || !cdnUrl) return;
    const path = await pictureFile(makeAssetsProxyUri(cdnUrl, splash)).catch(() => undefined);
    if (path) await setStorageItem('@ImgCache', { path });
  }

  /** The picture that the last start has fetched; the built-in one stays when there is none. */
  private async showLaunchPicture() {
    const stored = await storage.load<{ path?: string }>('@ImgCache').catch(() => undefined);
    runInAction(() => {
      this.imgPath = stored?.path;
    });
  }

  private async lookForUpdate() {
    const silence = new Promise<false>((resolve) => {
      this.timer = setTimeout(() => resolve(false), STAGE_LIMIT);
    });
    try {
      if (await Promise.race([checkForUpdate(), silence])) {
        this.onStatus('checking');
        await syncUpdate({ onStatus: this.onStatus, onProgress: this.onProgress });
      } else this.goOn(NOTHING_NEW);
    } catch {
      this.goOn('更新失败,请进入「设置」手动更新!');
    }
  }

  private onStatus(status: UpdateStatus) {
    if (status === 'installed') {
      void this.restart();
      return;
    }
    if (status === 'checking') this.limitStage('正在检查新配置', '检查配置超时,请进入「设置」手动更新!');
    if (status === 'downloading') this.limitStage('正在获取最新配置');
    if (status === 'installing') this.limitStage('正在安装配置内容');
    if (status === 'upToDate') this.goOn(NOTHING_NEW);
  }

  private onProgress(received: number, total: number) {
    this.skip = false;
    this.limitStage(`正在下载新配置${((received / total) * 100).toFixed(2)}%`);
  }

  private async restart() {
    clearTimeout(this.checkTimer);
    await settings.cleanCache();
    if (this.hasLeft) return;
    runInAction(() => {
      this.updateInfo = '更新完成';
    });
    // Without the restart the update waits for the next start.
    await restartClient().catch(this.tick);
  }

  /** Every stage of an update has its limit, so that a stalled download ends in the countdown. */
  private limitStage(text: string, textWhenLate = '安装配置超时, 请进入「设置」手动更新!') {
    this.updateInfo = text;
    clearTimeout(this.checkTimer);
    if (this.hasLeft) return;
    this.checkTimer = setTimeout(() => {
      runInAction(() => {
        this.updateInfo = textWhenLate;
      });
      this.tick();
    }, STAGE_LIMIT);
  }

  private goOn(text: string) {
    clearTimeout(this.checkTimer);
    if (this.hasLeft) return;
    this.updateInfo = text;
    this.isShowSkip = true;
    this.tick();
  }

  private tick() {
    clearTimeout(this.timer);
    if (this.hasLeft) return;
    this.timer = setTimeout(() => {
      if (this.countdown === 0) {
        this.awaitLaunchImg();
        return;
      }
      runInAction(() => {
        this.countdown -= 1;
      });
      this.tick();
    }, STEP);
  }
}
