import type { Draw } from './draws';
import type { Reader, Stake } from './stakes';

export interface Play {
  id: number;
  label: string;
  /** The key of the play in the clients' tables. */
  alias: string;
  /** What one yuan would win at a bank without profit; several where the outcomes are paid differently. */
  fair: readonly number[];
  read: Reader;
  /**
   * Which of the prices a stake has won; undefined when it lost. Orders of a play without this are cancelled after the
   * draw, and the stake goes back.
   */
  wins?: (stake: Stake, draw: Draw) => number | undefined;
}

interface PlayGroup {
  label: string;
  plays: Play[];
}

export interface PlayType {
  label: string;
  name: string;
  groups: PlayGroup[];
  /** Set where one stake takes several plays: which of them go together. */
  together?: (plays: Play[], groups: PlayGroup[]) => boolean;
}

export type NewPlay = Omit<Play, 'id'>;
export type NewType = Omit<PlayType, 'groups'> & { groups: { label: string; plays: NewPlay[] }[] };

export const play = (
  label: string,
  alias: string,
  fair: number | readonly number[],
  read: Reader,
  wins?: Play['wins'],
): NewPlay => ({ label, alias, fair: typeof fair === 'number' ? [fair] : fair, read, wins });

export const type = (label: string, name: string, groups: Record<string, NewPlay[]>): NewType => ({
  label,
  name,
  groups: Object.entries(groups).map(([title, plays]) => ({ label: title, plays })),
});
