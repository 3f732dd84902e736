/*
 * Builds the chat feature and wires its parts together. The halls come first, because the
 * envelopes, the sharing and the socket work on that same array; the bot is given their functions,
 * and the socket calls the bot back before somebody joins.
 */
import type { Server } from 'node:http';
import { move } from '../accounts';
import type { Feature, World } from '../feature';
import { avatars } from '../site/pictures';
import { Bot } from './bot';
import { startEnvelopes } from './envelopes';
import { hallRoutes } from './hallRoutes';
import { ADMINISTRATOR, newHalls } from './halls';
import { startSharing } from './sharing';
import { ChatSocket } from './socket';

export interface ChatOptions {
  /** The login name of one more administrator. */
  administrator?: string;
}

/** The chat halls: their requests, and their socket on the same port. */
export function startChat(world: World, options: ChatOptions = {}) {
  // Without the option the same name stands twice, which changes nothing, as a hall only asks
  // whether a name is included.
  const halls = newHalls(world.control.now, [ADMINISTRATOR, options.administrator ?? ADMINISTRATOR]);
  const envelopes = startEnvelopes(halls);
  const sharing = startSharing(halls, world);
  const bot = new Bot(world, sharing.shareLotteryBet, envelopes.handOut);
  const socket = new ChatSocket(halls, bot.prepare);

  const administrator = world.accounts.get(ADMINISTRATOR);
  if (administrator) {
    // 2,000 yuan, in the thousandths that balances are kept in.
    move(administrator, 2_000_000, '充值', world.control.now());
    Object.assign(administrator.profile, { nickname: '大厅管家', userPic: avatars[6] });
  }

  const feature: Feature = {
    routes: { ...hallRoutes(halls), ...envelopes.routes, ...sharing.routes },
    // The bot's timer runs only between attach and the call of the function it returns.
    attach(server: Server) {
      const stopBot = bot.run(halls);
      const detach = socket.attach(server);
      return () => {
        stopBot();
        detach();
      };
    },
  };
  return { ...feature, halls, bot, socket };
}
