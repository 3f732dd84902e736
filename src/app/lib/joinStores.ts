type Members<Parts> = Parts extends [infer First, ...infer Others]
  ? Pick<First, keyof First> & Members<Others>
  : unknown;

/** One store made of parts: their fields and actions are read, set and called on it as if they stood there. */
export function joinStores<Parts extends object[]>(...parts: Parts): Members<Parts> {
  const store = {};
  for (const part of parts) {
    // MobX keeps actions and derived values on the store itself, not on its class.
    for (const name of Object.getOwnPropertyNames(part)) {
      Object.defineProperty(store, name, {
        configurable: true,
        get: () => Reflect.get(part, name),
        set: (value) => Reflect.set(part, name, value),
      });
    }
  }
  return store as Members<Parts>;
}
