import { DEMO_ACCOUNTS } from '../demoAccounts';
import type { Feature, World } from '../feature';
import { bindingRoutes } from './bindings';
import { passwordRoutes } from './passwords';
import { payoutsOf } from './payouts';

export function startSecurity(world: World): Feature {
  const player = world.accounts.get(DEMO_ACCOUNTS[0].userName);
  if (player) {
    payoutsOf(player).cards.push({ id: 1, bankId: 1, number: '6228000012348013', branch: '城东支行' });
    player.profile.isBindBank = 1;
    player.devices.push({ bId: 1, deviceName: '家里的平板', deviceId: 'demo-tablet' });
  }
  return { routes: { ...passwordRoutes, ...bindingRoutes(world) } };
}
