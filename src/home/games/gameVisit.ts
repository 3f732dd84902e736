import { makeAutoObservable, runInAction } from 'mobx';
import type { Outcome } from '@/app/lib/outcome';
import { LateReply } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { deviceFacts } from '@/platform/device';
import { turnScreen } from '@/platform/orientation';
import { showToast } from '@/ui/dialogs/toast';
import { games } from './gamesStore';

/** Platforms whose games need a browser of their own. */
const BROWSER_ONLY = [4, 5, 6, 7];
const ALWAYS_UPRIGHT = 11;
const MAIN_ACCOUNT = 999;

export interface GameToPlay {
  id: number;
  platformId: number;
  /** Played as a trial: no money goes there or comes back. */
  freeTry?: boolean;
  isVertical?: number | boolean;
}

/** What one game has taken out is back before the next one takes it. */
let homecoming: Promise<unknown> = Promise.resolve();

/** One game, from asking for its address to the way back. */
export class GameVisit {
  state: 'opening' | 'failed' | 'inFrame' | 'forBrowser' | 'leaving' = 'opening';
  address = '';

  /** Whose money it is. */
  private readonly player = auth.user.userName;
  private asked: Promise<Outcome<string>> | undefined;
  private ending: Promise<void> | undefined;

  constructor(private readonly game: GameToPlay) {
    makeAutoObservable<this, 'game' | 'player' | 'asked' | 'ending'>(
      this,
      { game: false, player: false, asked: false, ending: false },
      { autoBind: true },
    );
  }

  get isUpright(): boolean {
    return Boolean(this.game.isVertical) || this.game.platformId === ALWAYS_UPRIGHT;
  }

  async open(): Promise<void> {
    const { id, platformId, freeTry = false } = this.game;
    this.state = 'opening';
    this.asked = homecoming.then(() => games.fetchGameUrl(id, freeTry));
    const [address, isForBrowser] = await Promise.all([this.asked, needsBrowser(platformId)]);
    if (this.ending) return;
    if (address.ok && !isForBrowser) await turnScreen(this.isUpright ? 'portrait' : 'landscape');
    runInAction(() => {
      if (this.ending) return;
      if (address.ok) this.address = address.data;
      this.state = !address.ok ? 'failed' : isForBrowser ? 'forBrowser' : 'inFrame';
    });
  }

  /**
   * Brings the money home and the screen upright: once, however often it is asked for. Nobody waits for a game that he
   * hasn't seen.
   */
  end(): Promise<void> {
    this.ending ??= this.goHome(this.state !== 'opening');
    return this.ending;
  }

  /** The same when its screen was closed from outside. */
  close() {
    this.ending ??= this.goHome(false);
  }

  /** The game goes on in the browser, and the money stays with it. */
  handOver() {
    this.ending ??= Promise.resolve();
  }

  private async goHome(waits: boolean) {
    this.state = 'leaving';
    if (!this.game.freeTry && this.player && this.player === auth.user.userName) {
      // The money may set out until the address has come.
      const home = Promise.resolve(this.asked).then(bringHome);
      homecoming = home;
      if (waits) await home;
      else void home.then(() => auth.refreshBalance());
    }
    await turnScreen('portrait');
  }
}

/** A request that got lost is not sent again by itself: the player hears how he gets at his money. */
async function bringHome() {
  const result = await games.autoSwitch(MAIN_ACCOUNT);
  const isLost = !result.ok && result.error.errorcode === undefined && !(result.error instanceof LateReply);
  if (isLost) showToast('网络异常，余额可能尚未转回，请到“我的”刷新余额');
}

async function needsBrowser(platformId: number): Promise<boolean> {
  const [builds, { bundleId }] = await Promise.all([games.getUnsupportBundleId(), deviceFacts()]);
  return BROWSER_ONLY.includes(platformId) || (builds.ok && builds.data.includes(bundleId));
}
