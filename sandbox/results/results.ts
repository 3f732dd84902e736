import type { Feature, World } from '../feature';

export function startResults(_world: World): Feature {
  return { routes: {} };
}
