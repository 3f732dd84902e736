const { createHash } = require('node:crypto');
const defaults = require('../src/platform/defaultSettings.json');
const development = require('../src/platform/development.json');

const DEVELOPMENT_FILE = require.resolve('../src/platform/development.json');
const known = { ...defaults, ...development };

/**
 * Keeps the stand-in server out of a release: `development.json` is empty there, and the build fails unless its own
 * settings take the place of all of it. The development server and TALVIX_SERVER=stand-in are no release.
 */
function withSettings(config, { EXPO_PUBLIC_TALVIX_SETTINGS: text, TALVIX_SERVER: server }) {
  const resolveRequest = (context, name, platform) => {
    const found = (config.resolver.resolveRequest ?? context.resolveRequest)(context, name, platform);
    if (found.filePath !== DEVELOPMENT_FILE || context.dev || server === 'stand-in') return found;
    checkRelease(text);
    return { type: 'empty' };
  };
  // The settings are written into the code, which Metro's cache doesn't see by itself.
  const mark = text ? `-${createHash('sha256').update(text).digest('hex')}` : '';
  return { ...config, cacheVersion: config.cacheVersion + mark, resolver: { ...config.resolver, resolveRequest } };
}

/** Names settings, never their values: build logs are read by many. */
function checkRelease(text) {
  const given = parsed(text);
  const isEmpty = (value) => (value ?? '').length === 0;
  const needed = Object.keys(development);
  const names = Object.keys(given);
  const faults = Object.entries({
    missing: needed.filter((name) => isEmpty(given[name])),
    unknown: names.filter((name) => !(name in known)),
    'of the wrong kind': names.filter((name) => name in known && kindOf(given[name]) !== kindOf(known[name])),
    // A real channel may well bear the client's name.
    "still the stand-in server's": needed.filter((name) => name !== 'channel' && overlap(given[name], known[name])),
  }).filter(([, found]) => found.length > 0);
  if (faults.length === 0) return;
  const lines = faults.map(([fault, found]) => `  ${fault}: ${found.join(', ')}`);
  throw new Error(
    ['A release needs its settings in EXPO_PUBLIC_TALVIX_SETTINGS (README, "Build it for a platform").', ...lines].join(
      '\n',
    ),
  );
}

function parsed(text) {
  try {
    return { ...JSON.parse(text || '{}') };
  } catch {
    throw new Error('EXPO_PUBLIC_TALVIX_SETTINGS is no JSON text.');
  }
}

const kindOf = (value) => Object.prototype.toString.call(value);
const overlap = (one, other) => [one].flat().some((value) => [other].flat().includes(value));

module.exports = { withSettings };
