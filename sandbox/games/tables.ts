import { randomBytes, randomInt } from 'node:crypto';
import { type Account, newAccount, yuan } from '../accounts';
import { tablePage } from '../pages/tablePage';
import { addGameBet } from './bets';
import type { Game } from './catalogue';

interface Table {
  game: Game;
  player: Account;
}

const PLAY_MONEY = 1_000_000;

/** The games of all platforms: one small dice game under many names, played with the money that came along. */
export class Tables {
  private byTicket = new Map<string, Table>();

  /** Answers the ticket that the table is reached by. */
  open(game: Game, player: Account): string {
    const ticket = randomBytes(12).toString('hex');
    this.byTicket.set(ticket, { game, player });
    return ticket;
  }

  openTrial(game: Game): string {
    const player = newAccount('', '', 'guest', 0);
    player.platformBalances.set(game.platformId, PLAY_MONEY);
    return this.open({ ...game, name: `${game.name} · 试玩` }, player);
  }

  page(ticket: string): string | undefined {
    const table = this.byTicket.get(ticket);
    return table && tablePage(table.game.name, yuan(this.purse(table)));
  }

  /** One throw: 1 to 3 is small, 4 to 6 is big, a right guess doubles the stake. */
  throwDie(ticket: string, { guess, stake }: { guess?: unknown; stake?: unknown }, now: number) {
    const table = this.byTicket.get(ticket);
    const atStake = Number(stake) * 1000;
    if (!table || !(atStake > 0)) return undefined;
    const before = this.purse(table);
    if (atStake > before) return { balance: yuan(before), message: '余额不足' };
    const die = randomInt(1, 7);
    const won = guess === (die > 3 ? 'big' : 'small');
    const after = before + (won ? atStake : -atStake);
    table.player.platformBalances.set(table.game.platformId, after);
    addGameBet(table.player, {
      game: table.game,
      stake: atStake,
      bonus: won ? 2 * atStake : 0,
      at: now,
      isSettled: true,
    });
    return { die, won, balance: yuan(after) };
  }

  private purse = ({ player, game }: Table) => player.platformBalances.get(game.platformId) ?? 0;
}
