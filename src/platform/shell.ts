import { NativeModules } from 'react-native';

/**
 * The named values of one of the native shell's modules, as far as it is there and has them. They are read one by one:
 * a native module's members lie on its prototype, so spreading it copies nothing.
 */
export function shellValues<Name extends string>(moduleName: string, names: Name[]): Partial<Record<Name, string>> {
  const values: Partial<Record<Name, string>> = {};
  for (const name of names) {
    const value: unknown = NativeModules[moduleName]?.[name];
    if (typeof value === 'string' && value !== '') values[name] = value;
  }
  return values;
}
