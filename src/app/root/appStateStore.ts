import { makeAutoObservable } from 'mobx';
import { currentAppState, onAppState } from '@/platform/appState';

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
// As long as the client runs: after a change of letter size or language Android draws it anew, and it may come to the
// front in between.
onAppState(appState.changeAppState);
