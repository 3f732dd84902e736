import type { Feature, World } from '../feature';

export function startSecurity(_world: World): Feature {
  return { routes: {} };
}
