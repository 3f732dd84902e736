import type { Feature, World } from '../feature';

export function startPromotions(_world: World): Feature {
  return { routes: {} };
}
