import { makeAutoObservable, observableRef } from 'mobx';
import { userBound } from '@/app/lib/userBound';

/** Each "YYYY-MM-DD", or empty for no bound. */
export interface Times {
  startTime: string;
  endTime: string;
}

/** A lottery, a sport or a category of games. */
export interface Choice {
  id: number | 'all';
  name: string;
}

/** Categories of different platforms may have the same id: `newId` tells them apart. */
interface GameChoice extends Choice {
  newId: string;
  platformId: number | 'all';
}

export const anyTime = (): Times => ({ startTime: '', endTime: '' });
export const anyChoice = (): Choice => ({ name: '全部', id: 'all' });
export const anyGame = (): GameChoice => ({ ...anyChoice(), newId: 'all', platformId: 'all' });

/** What the lists of bets are narrowed to. A list loads anew when its record is replaced. */
class OrderScreenStore {
  screenDigital = { digital: anyChoice() };
  screenSports = { sport: anyChoice(), times: anyTime() };
  screenVideoFilter = { video: anyGame(), times: anyTime() };

  constructor() {
    makeAutoObservable(
      this,
      { screenDigital: observableRef, screenSports: observableRef, screenVideoFilter: observableRef },
      { autoBind: true },
    );
    // The next player would miss bets of his own, and not know why.
    userBound(() => {
      this.resetScreenDigital();
      this.resetScreenSport();
      this.setVfScreen({ video: anyGame(), times: anyTime() });
    });
  }

  setScreenDigital(filter: typeof this.screenDigital) {
    this.screenDigital = filter;
  }

  setScreenSport(filter: typeof this.screenSports) {
    this.screenSports = filter;
  }

  setVfScreen(filter: typeof this.screenVideoFilter) {
    this.screenVideoFilter = filter;
  }

  resetScreenDigital() {
    this.screenDigital = { digital: anyChoice() };
  }

  resetScreenSport() {
    this.screenSports = { sport: anyChoice(), times: anyTime() };
  }
}

export const orderScreen = new OrderScreenStore();
