import type { Feature, World } from '../feature';

export function startHome(_world: World): Feature {
  return { routes: {} };
}
