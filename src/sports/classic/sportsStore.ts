import { makeAutoObservable } from 'mobx';

class SportsStore {
  /** The sport that was opened last from the lobby. */
  selectedSportEngName = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  selectSportEngName(engName = '') {
    this.selectedSportEngName = engName;
  }
}

export const sports = new SportsStore();
