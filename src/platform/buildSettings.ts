import development from './development.json';
import { shellValues } from './shell';

/**
 * What a build of the client is given from outside. `development.json` holds the values of the stand-in server; a build
 * for a real platform lays its own over them, as JSON text in EXPO_PUBLIC_TALVIX_SETTINGS. The native shell's module
 * goes before both.
 */
type BuildSettings = typeof development;

function given(): Partial<BuildSettings> {
  const text = process.env.EXPO_PUBLIC_TALVIX_SETTINGS;
  return text ? (JSON.parse(text) as Partial<BuildSettings>) : {};
}

export const buildSettings: BuildSettings = {
  ...development,
  ...given(),
  ...shellValues('AppConfigurationModule', ['apiServer', 'signKey', 'channel', 'umengAppKey', 'jpushAppKey']),
};
