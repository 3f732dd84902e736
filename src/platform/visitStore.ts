import { localStore } from './localStore';

/** For what belongs to the player who is there: a phone has one at a time. */
export const visitStore = localStore;
