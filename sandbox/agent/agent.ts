import type { Feature, World } from '../feature';

export function startAgent(_world: World): Feature {
  return { routes: {} };
}
