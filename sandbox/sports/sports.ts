import type { Feature, World } from '../feature';

export function startSports(_world: World): Feature {
  return { routes: {} };
}
