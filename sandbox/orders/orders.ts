import type { Feature, World } from '../feature';

export function startOrders(_world: World): Feature {
  return { routes: {} };
}
