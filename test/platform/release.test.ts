/*
 * Checks which settings a build gets in place of the development values. The tests feed
 * withSettings an environment, then call the resolver it returns as the bundler would for
 * './development.json'. The result is the development file, an empty module or an error that names
 * the faulty settings.
 */
import development from '@/platform/development.json';
import { withSettings } from '../../metro/withSettings';

const file = { type: 'sourceFile', filePath: require.resolve('@/platform/development.json') };
/**
 * Takes its names from the development file, so a new setting is covered at once. Lists become
 * ['real'] and everything else the string 'real'.
 */
const real = Object.fromEntries(
  Object.entries(development).map(([name, value]) => [name, Array.isArray(value) ? ['real'] : 'real']),
);

/**
 * JSON.stringify drops a key whose value is undefined, so such a setting is absent from the
 * environment, not empty.
 */
const configured = (settings?: object, server?: string) =>
  withSettings(
    { cacheVersion: '1', resolver: {} },
    { EXPO_PUBLIC_TALVIX_SETTINGS: settings && JSON.stringify(settings), TALVIX_SERVER: server },
  );
/** What a build finds where the client imports the development values. */
const build = (settings?: object, { server = '', dev = false } = {}) =>
  configured(settings, server).resolver.resolveRequest({ dev, resolveRequest: () => file }, './development.json');

test('only the development server and a build that asks for it get the stand-in server', () => {
  expect(build(undefined, { dev: true })).toBe(file);
  expect(build(undefined, { server: 'stand-in' })).toBe(file);
  // The channel may equal the development one. The hotUpdates value of real is a string and has to
  // be replaced by a boolean before the build is accepted.
  expect(build({ ...real, channel: development.channel, hotUpdates: false })).toEqual({ type: 'empty' });
});

// An empty string counts as missing, the string 'false' is no boolean, and one development entry
// within a list is enough to refuse the whole list. Since toThrow looks for a part of the message,
// other complaints may stand beside the expected one.
test.each([
  [undefined, `missing: ${Object.keys(development).join(', ')}`],
  [{ ...real, signKey: '', domainRepositories: undefined }, 'missing: signKey, domainRepositories'],
  [{ ...real, hotUpdate: false }, 'unknown: hotUpdate'],
  [{ ...real, hotUpdates: 'false', fallbackDomains: 'real' }, 'wrong kind: fallbackDomains, hotUpdates'],
  [{ ...real, domainRepositories: ['real', development.domainRepositories[1]] }, "server's: domainRepositories"],
])('a release fails and says why (%#)', (settings, reason) => {
  expect(() => build(settings)).toThrow(reason);
});

test('a build never takes the cached code of other settings', () => {
  // Metro reuses transformed code while the cache version is the same. The set has three members
  // only if no two versions agree, even where just one setting differs.
  const versions = [undefined, real, { ...real, signKey: 'next' }].map((settings) => configured(settings).cacheVersion);
  expect(new Set(versions).size).toBe(3);
});
