import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { Poll } from '@/app/lib/poll';
import { isOn } from '@/app/lib/records';
import { auth } from '@/app/session/auth';
import { popupQueue } from '@/ui/popups/popupQueue';
import { versionCheckNotice } from './versionCheckStore';

const HOT_CONFIG_EVERY = 1_800_000;
const MINUTE = 60_000;

/**
 * Decides when the notice of a newer client shows. It keeps the hot configuration fresh, whose switch says whether
 * versions are compared at all, and waits for its turn among the popups.
 */
export class VersionWatch {
  /** Its place among the popups while it wants to show. */
  private modalId = '';
  private hotConfig: Poll | undefined;
  private checks: Poll | undefined;
  private stopWatching: () => void = () => undefined;

  constructor() {
    makeAutoObservable<this, 'hotConfig' | 'checks' | 'stopWatching'>(
      this,
      { hotConfig: false, checks: false, stopWatching: false },
      { autoBind: true },
    );
  }

  get isTurn() {
    return this.modalId !== '' && popupQueue.checkCurrentModal(this.modalId);
  }

  async start() {
    this.hotConfig = new Poll(() => auth.getHotConfig().then(() => true), HOT_CONFIG_EVERY, HOT_CONFIG_EVERY);
    this.stopWatching = reaction(() => JSON.stringify(auth.hotConfig), this.restartChecks);
    await versionCheckNotice.checkVersionDailyLockTimeout();
    await auth.getHotConfig();
    await this.check();
  }

  stop() {
    this.hotConfig?.stop();
    this.checks?.stop();
    this.stopWatching();
    this.leaveQueue();
  }

  /** Closed for now: it comes back with a later check. */
  close() {
    this.restartChecks();
    this.leaveQueue();
  }

  /** Closed for today: nothing more is checked in this run. */
  closeForToday() {
    versionCheckNotice.dontRemindToday();
    this.stop();
  }

  private restartChecks() {
    this.checks?.stop();
    if (!isOn(auth.hotConfig.appVersionCheckTime)) return;
    const every = (Number(versionCheckNotice.popupAppVersionContent.checkTime) || 10) * MINUTE;
    this.checks = new Poll(() => this.check().then(() => true), every, every);
  }

  private async check() {
    if (this.modalId || !isOn(auth.hotConfig.appVersionCheckTime)) return;
    await versionCheckNotice.checkUpdatedAppVersion();
    if (!(await versionCheckNotice.queryAdeverAppVersionContent()).ok) return;
    const { isValidVersionNoticeContent, needDailyLock, isDiffBetweenLocalAndRemote } = versionCheckNotice;
    if (!isValidVersionNoticeContent || !needDailyLock || !isDiffBetweenLocalAndRemote) return;
    // Meanwhile another check may have been faster, or nobody may want to know any more.
    if (this.modalId || this.hotConfig?.isStopped) return;
    runInAction(() => {
      this.modalId = popupQueue.createModalId('AA', 'VERSIONMODAL', true);
    });
  }

  private leaveQueue() {
    popupQueue.shiftModal(this.modalId);
    this.modalId = '';
  }
}
