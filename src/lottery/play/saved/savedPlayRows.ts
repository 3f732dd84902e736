import type { SavedPlaySection } from '@/lottery/engine/savedPlaysEditor';
import type { SavedPlay } from '@/lottery/engine/types';

/** A line of the list: a play that folds, a sub-play's title, or a saved play. */
type SavedPlayRow = { key: string } & (
  | { kind: 'group'; section: SavedPlaySection }
  | { kind: 'subPlay'; title: string }
  | { kind: 'play'; play: SavedPlay }
);

/** The sections as one list, without what is folded away. */
export const rowsOf = (sections: SavedPlaySection[], closed: readonly string[]): SavedPlayRow[] =>
  sections.flatMap((section): SavedPlayRow[] => [
    { kind: 'group', key: `group ${section.title}`, section },
    ...(closed.includes(section.title) ? [] : section.data).flatMap(({ title, data }): SavedPlayRow[] => [
      { kind: 'subPlay', key: `subPlay ${section.title} ${title}`, title },
      ...data.map((play): SavedPlayRow => ({ kind: 'play', key: `play ${play.id}`, play })),
    ]),
  ]);
