/*
 * Keeps the invitation codes in memory and serves the requests about them; an agent can also open
 * an account below himself directly. Managed and personal codes share one list, and a code is
 * unique across both. Requests that name an id go through asked, which searches the agent's own
 * managed codes, so somebody else's id is answered like an unknown one.
 */
import { randomInt } from 'node:crypto';
import settings from '../../src/platform/defaultSettings.json';
import { type Account, newAccount } from '../accounts';
import { type Call, Refusal, type Routes } from '../handler';
import { categoryNames } from '../lottery/lotteries';
import { qrCode } from '../site/pictures';
import { agentOf, join, ownRebates, readRebates, type Terms } from './team';

interface Invitation extends Terms {
  id: number;
  code: string;
  agent: Account;
  isBarred: boolean;
  /** The one that everybody has on his page for inviting friends. It isn't among the codes that he manages. */
  isPersonal?: boolean;
}

/** The codes by which people register below somebody. */
export class Invitations {
  private all: Invitation[] = [];
  private lastId = 0;

  add(agent: Account, terms: Terms & { isPersonal?: boolean }): Invitation {
    const code = String(randomInt(1e5, 1e6));
    // Draws again on a clash, before lastId moves, so a failed draw uses up no id. The draws run
    // from 100000 to 999999, six digits each.
    if (this.all.some((one) => one.code === code)) return this.add(agent, terms);
    this.lastId += 1;
    const invitation = { ...terms, id: this.lastId, code, agent, isBarred: false };
    this.all.unshift(invitation);
    return invitation;
  }

  /** Newest first. */
  of = (agent: Account) => this.all.filter((one) => one.agent === agent && !one.isPersonal);

  personal(account: Account): Invitation {
    // Made on the first request and kept from then on, with the points that he has at that moment.
    const held = this.all.find((one) => one.agent === account && one.isPersonal);
    return held ?? this.add(account, { isAgent: false, rebates: ownRebates(account), isPersonal: true });
  }

  remove(invitation: Invitation) {
    this.all = this.all.filter((one) => one !== invitation);
  }

  /** Refuses a code that nobody can register with. */
  usable(code: unknown): Invitation {
    // Takes the code as a number or as text, and personal codes count too. A barred code gets the
    // same refusal as an unknown one.
    const invitation = this.all.find((one) => one.code === String(code));
    if (!invitation || invitation.isBarred) throw new Refusal(100107, '邀请码无效');
    return invitation;
  }
}

export function invitationRoutes(accounts: Map<string, Account>, invitations: Invitations): Routes {
  function asked(call: Call): Invitation {
    const invitation = invitations.of(agentOf(call)).find(({ id }) => id === Number(call.body.id));
    if (!invitation) throw new Refusal(110005, '邀请码不存在');
    return invitation;
  }

  return {
    // Here the type 1 is an agent …
    'api/Agent/createSubordinate': (call) => {
      const agent = agentOf(call);
      const userName = String(call.body.userName ?? '');
      if (!/^[\w-]{5,16}$/.test(userName)) throw new Refusal(100106, '帐号格式错误');
      if (accounts.has(userName)) throw new Refusal(100108, '帐号已存在');
      // Checked before the account is stored, so a refusal leaves no half-made member behind.
      const rebates = readRebates(agent, call.body.rebate);
      const member = newAccount(userName, settings.initialPassword, 'normal', call.now);
      // He starts with the common password from the settings, so the first login asks for one of
      // his own.
      member.firstLogin = 'reset';
      accounts.set(userName, member);
      join(agent, member, { isAgent: call.body.type === 1, rebates });
    },
    // … and here a player.
    'api/Agent/generateInvitationCode': (call) => {
      const agent = agentOf(call);
      const rebates = readRebates(agent, call.body.rebate);
      const { code } = invitations.add(agent, { isAgent: call.body.type !== 1, rebates });
      return { code, qrcode: qrCode(code) };
    },

    'api/Agent/getInvitationCodeList': (call) =>
      invitations.of(agentOf(call)).map(({ id, code, isAgent, isBarred, rebates }) => ({
        id,
        code,
        userType: isAgent ? 2 : 1,
        status: isBarred ? 2 : 1,
        qrcode: qrCode(code),
        rebateConfig: [...rebates].map(([categoryId, rebate]) => ({
          categoryId,
          categoryName: categoryNames[categoryId],
          rebate,
        })),
      })),
    'api/Agent/editInvitationCode': (call) => {
      const invitation = asked(call);
      // Starts from the code's present points: with 7 and 6.5 stored and only the first sent, as
      // 6.8, it ends at 6.8 and 6.5. If readRebates refuses, the code stays as it was.
      invitation.rebates = readRebates(invitation.agent, call.body.rebate, invitation.rebates);
      invitation.isBarred = call.body.status === 2;
    },
    'api/Agent/deleteInvitationCode': (call) => invitations.remove(asked(call)),

    'api/Agent/getInvitationCode': ({ account, pages }) => {
      // Ordinary players may invite too, so this asks for a signed-in account that isn't a guest,
      // not for an agent.
      if (!account || account.identity === 'guest') throw new Refusal(110006, '登录正式帐号后即可获取邀请码');
      const { code } = invitations.personal(account);
      return { code, regUrl: `${pages}/register?code=${code}`, qrcode: qrCode(code) };
    },
  };
}
