import type { Feature, World } from '../feature';

export function startChat(_world: World): Feature {
  return { routes: {} };
}
