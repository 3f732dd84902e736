import { randomBytes } from 'node:crypto';
import type { Account } from './accounts';
import { Refusal } from './handler';
import { MINUTE } from './time';

const SILENCE = 24 * 60 * MINUTE;
const TRIAL = 72 * 60 * MINUTE;
/** A token this old is replaced in passing … */
const RENEW_AFTER = 30 * MINUTE;
/** … and stays good for the requests that are already under way with it. */
const GRACE = MINUTE;

interface Session {
  account: Account;
  issued: number;
  lastSeen: number;
  /** Set once a newer token has taken this one's place. */
  ends?: number;
}

export class Sessions {
  private byToken = new Map<string, Session>();

  begin(account: Account, now: number): string {
    const token = randomBytes(24).toString('hex');
    this.byToken.set(token, { account, issued: now, lastSeen: now });
    return token;
  }

  /** Whose token this is; it has been heard of now. */
  find(token: string, now: number): Account | undefined {
    const session = this.byToken.get(token);
    if (!session) return undefined;
    const { account, lastSeen, ends } = session;
    if (now - lastSeen > SILENCE || (ends !== undefined && now > ends)) {
      this.end(token);
      return undefined;
    }
    if (account.identity === 'guest' && now - account.createdAt > TRIAL) {
      this.end(token);
      throw new Refusal(101053, '试玩时间已结束');
    }
    session.lastSeen = now;
    return account;
  }

  /** A fresh token for a session whose own has been in use for long. */
  renewal(token: string, now: number): string | undefined {
    const session = this.byToken.get(token);
    if (!session || session.ends !== undefined || now - session.issued < RENEW_AFTER) return undefined;
    session.ends = now + GRACE;
    return this.begin(session.account, now);
  }

  end(token: string) {
    this.byToken.delete(token);
  }

  /** Ends the sessions of one player, or everybody's. */
  endAll(userName?: string) {
    for (const [token, { account }] of this.byToken) {
      if (userName === undefined || account.userName === userName) this.byToken.delete(token);
    }
  }
}
