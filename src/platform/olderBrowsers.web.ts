// What the browsers of 2021 lack of the language that the client and its libraries are written in. Runs before them.

function fill(owner: object, methods: Record<string, unknown>) {
  for (const [name, value] of Object.entries(methods)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
  }
}

function at(this: ArrayLike<unknown>, index: number) {
  const place = Math.trunc(index) || 0;
  return this[place < 0 ? this.length + place : place];
}

function findLastIndex(this: unknown[], test: (one: unknown, place: number, all: unknown[]) => unknown) {
  let place = this.length - 1;
  while (place >= 0 && !test(this[place], place, this)) place -= 1;
  return place;
}

function findLast(this: unknown[], test: (one: unknown, place: number, all: unknown[]) => unknown) {
  return this[findLastIndex.call(this, test)];
}

fill(String.prototype, { at });
fill(Array.prototype, { at, findLastIndex, findLast });
fill(Object, {
  hasOwn: (owner: object, name: PropertyKey) => Object.getOwnPropertyDescriptor(owner, name) !== undefined,
});

export {};
