import { visitStore } from './visitStore';

/** A browser has no protected store: what is kept here lives as long as the tab. */
export const keepsSecrets = false;

export const secretStore = visitStore;
