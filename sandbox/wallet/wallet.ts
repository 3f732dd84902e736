import type { Feature, World } from '../feature';

export function startWallet(_world: World): Feature {
  return { routes: {} };
}
