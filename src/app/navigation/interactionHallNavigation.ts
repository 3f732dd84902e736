import { makeAutoObservable } from 'mobx';
import { closeCard } from './navigation';

/** Remembers that the user went betting or to the wallet from a chat hall, and how he gets back there. */
class InteractionHallNavigationStore {
  /** A hall is open. */
  needBackToInteractionLobby = false;
  /** The hall's next back press leads to the first screen. */
  isInteractionLobbyBackToHome = false;
  /** "interactionLobby" once a lottery lobby was opened from a hall. */
  previousPage = '';
  /** The card of that lottery lobby. */
  previousPageKey = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isFromInteractionLobby(): boolean {
    return this.previousPage === 'interactionLobby';
  }

  /** Bets made now count as made from the hall. */
  get isFromHall(): boolean {
    return this.isFromInteractionLobby || this.needBackToInteractionLobby;
  }

  setNeedBackToInteractionLobby(isNeeded: boolean) {
    this.needBackToInteractionLobby = isNeeded;
  }

  setIsInteractionLobbyBackToHome(leadsHome: boolean) {
    this.isInteractionLobbyBackToHome = leadsHome;
  }

  setPreviousPage({ page = '', key }: { page?: string; key?: string }) {
    this.previousPage = page;
    if (key) this.previousPageKey = key;
  }

  /** Closes the lottery lobby and all above it: the hall shows again. */
  backToInteractionLobby() {
    this.previousPage = '';
    closeCard(this.previousPageKey);
  }
}

export const interactionHallNavigation = new InteractionHallNavigationStore();
