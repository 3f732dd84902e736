import defaults from './defaultSettings.json';
import development from './development.json';
import { shellValues } from './shell';

/**
 * What a build of the client is given from outside, as JSON text in EXPO_PUBLIC_TALVIX_SETTINGS; the native shell's
 * module goes before that. `development.json` holds the settings that have no default, with the values of the stand-in
 * server. In a release it is empty, and the build fails unless all of them are given (`metro/withSettings.js`).
 */
type BuildSettings = typeof defaults & typeof development;

function given(): Partial<BuildSettings> {
  const text = process.env.EXPO_PUBLIC_TALVIX_SETTINGS;
  return text ? (JSON.parse(text) as Partial<BuildSettings>) : {};
}

export const buildSettings: BuildSettings = {
  ...defaults,
  ...development,
  ...given(),
  ...shellValues('AppConfigurationModule', ['apiServer', 'signKey', 'channel', 'umengAppKey', 'jpushAppKey']),
};
