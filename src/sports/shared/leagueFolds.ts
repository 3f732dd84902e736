import { makeAutoObservable, reaction } from 'mobx';
import { sports } from './sportsStore';

/** Which leagues of a list are open, by their ids. All follow "收起全部" and "展开全部" until they are tapped. */
export class LeagueFolds {
  private readonly tapped = new Map<number | string, boolean>();

  constructor() {
    makeAutoObservable(this, { isOpen: false }, { autoBind: true });
  }

  isOpen(leagueId: number | string): boolean {
    return this.tapped.get(leagueId) ?? !sports.needCollepseAllMatch;
  }

  setOpen(leagueId: number | string, isOpen: boolean) {
    this.tapped.set(leagueId, isOpen);
  }

  /** Runs while the list shows. Returns a function that ends it. */
  follow(): () => void {
    return reaction(
      () => sports.needCollepseAllMatch,
      () => this.tapped.clear(),
    );
  }
}
