import { isObservableMap, isObservableSet } from 'mobx';

/** The paths below `root` at which a text or number matches, through fields, lists, maps and sets. */
export function tracesIn(root: object, marks: RegExp): string[] {
  const seen = new Set<unknown>();
  function search(value: unknown, path: string): string[] {
    if (typeof value === 'string' || typeof value === 'number') return marks.test(String(value)) ? [path] : [];
    if (!value || typeof value !== 'object' || seen.has(value)) return [];
    seen.add(value);
    return membersOf(value).flatMap(([name, member]) => search(member, `${path}.${name}`));
  }
  return search(root, '');
}

/** Getters too: a store that is made of parts shows them that way. */
function membersOf(value: object): [unknown, unknown][] {
  if (value instanceof Map || value instanceof Set || isObservableMap(value) || isObservableSet(value)) {
    return [...value.entries()];
  }
  return Object.getOwnPropertyNames(value).map((name) => {
    try {
      return [name, Reflect.get(value, name)];
    } catch {
      // Some have an answer only while their screen is open.
      return [name, undefined];
    }
  });
}
