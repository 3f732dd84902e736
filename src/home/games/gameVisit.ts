import { makeAutoObservable, runInAction } from 'mobx';
import { briefly } from '@/app/lib/wait';
import { auth } from '@/app/session/auth';
import { deviceFacts } from '@/platform/device';
import { turnScreen } from '@/platform/orientation';
import { games } from './gamesStore';
import { bringHome, leaveWithGame, takeAlong } from './moneyInGames';

/** Platforms whose games need a browser of their own. */
const BROWSER_ONLY = [4, 5, 6, 7];
const ALWAYS_UPRIGHT = 11;

export interface GameToPlay {
  id: number;
  platformId: number;
  /** Played as a trial: no money goes there or comes back. */
  freeTry?: boolean;
  isVertical?: number | boolean;
}

/** One game, from asking for its address to the way back. */
export class GameVisit {
  state: 'opening' | 'failed' | 'inFrame' | 'forBrowser' | 'leaving' = 'opening';
  address = '';

  /** Whose money goes there; nobody's in a trial. */
  private readonly player: string | undefined;
  private ending: Promise<void> | undefined;

  constructor(private readonly game: GameToPlay) {
    this.player = game.freeTry ? undefined : auth.user.userName;
    makeAutoObservable<this, 'game' | 'player' | 'ending'>(
      this,
      { game: false, player: false, ending: false },
      { autoBind: true },
    );
  }

  get isUpright(): boolean {
    return Boolean(this.game.isVertical) || this.game.platformId === ALWAYS_UPRIGHT;
  }

  async open(): Promise<void> {
    const { id, platformId, freeTry = false } = this.game;
    this.state = 'opening';
    const enter = () => games.fetchGameUrl(id, freeTry);
    const asked = this.player ? takeAlong(this.player, enter) : enter();
    const [address, isForBrowser] = await Promise.all([asked, needsBrowser(platformId, asked)]);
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
    leaveWithGame();
    this.ending ??= Promise.resolve();
  }

  private async goHome(waits: boolean) {
    this.state = 'leaving';
    if (this.player) {
      const home = bringHome(this.player);
      if (waits) await home;
      else void home.then(() => auth.refreshBalance());
    }
    await turnScreen('portrait');
  }
}

/** The player's money has gone ahead: the game opens without this list when it doesn't come. */
const buildsThatCannotTurn = briefly(games.getUnsupportBundleId);

async function needsBrowser(platformId: number, address: Promise<unknown>): Promise<boolean> {
  if (BROWSER_ONLY.includes(platformId)) return true;
  const [builds = [], { bundleId }] = await Promise.all([buildsThatCannotTurn(address), deviceFacts()]);
  return builds.includes(bundleId);
}
