import { randomBytes, randomInt } from 'node:crypto';
import { type Account, newAccount, yuan } from '../accounts';
import { tablePage } from '../pages/tablePage';

interface Table {
  name: string;
  player: Account;
  platformId: number;
}

const PLAY_MONEY = 1_000_000;

/** The games of all platforms: one small dice game under many names, played with the money that came along. */
export class Tables {
  private byTicket = new Map<string, Table>();
  /** Scheme, host and port of the games, known once their server listens. */
  address = '';

  open(name: string, player: Account, platformId: number): string {
    const ticket = randomBytes(12).toString('hex');
    this.byTicket.set(ticket, { name, player, platformId });
    return `${this.address}/table/${ticket}`;
  }

  openTrial(name: string): string {
    const player = newAccount('', '', 'guest', 0);
    player.platformBalances.set(0, PLAY_MONEY);
    return this.open(`${name} · 试玩`, player, 0);
  }

  page(ticket: string): string | undefined {
    const table = this.byTicket.get(ticket);
    return table && tablePage(table.name, yuan(this.purse(table)));
  }

  /** One throw: 1 to 3 is small, 4 to 6 is big, a right guess doubles the stake. */
  throwDie(ticket: string, { guess, stake }: { guess?: unknown; stake?: unknown }) {
    const table = this.byTicket.get(ticket);
    const atStake = Number(stake) * 1000;
    if (!table || !(atStake > 0)) return undefined;
    const before = this.purse(table);
    if (atStake > before) return { balance: yuan(before), message: '余额不足' };
    const die = randomInt(1, 7);
    const won = guess === (die > 3 ? 'big' : 'small');
    const after = before + (won ? atStake : -atStake);
    table.player.platformBalances.set(table.platformId, after);
    return { die, won, balance: yuan(after) };
  }

  private purse = ({ player, platformId }: Table) => player.platformBalances.get(platformId) ?? 0;
}
