import { makeAutoObservable } from 'mobx';
import { currentAppState } from '@/platform/appState';

/** Whether the client is in front: "active", "inactive" or "background". */
class AppStateStore {
  appState: string = currentAppState();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  changeAppState(state: string) {
    this.appState = state;
  }
}

export const appState = new AppStateStore();
