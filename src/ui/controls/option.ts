/** One of the things to choose from in tabs, chips and grids. */
export interface Option<Key extends string | number = string> {
  key: Key;
  title: string;
  /** A smaller second line; only tabs show it. */
  note?: string;
  /** Something new waits there. */
  dot?: boolean;
}
