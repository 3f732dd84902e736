/*
 * Hands out red envelopes in a hall and lets members take random shares of them. Sending one takes
 * the whole sum from the sender's balance at once; each getEnvelope then draws a share, books it
 * in the envelope and pays it into the taker's balance. The envelopes live in one array in memory,
 * where the position gives the id. Amounts are yuan in requests and answers, cents in an envelope,
 * and thousandths of a yuan in balances, hence the factors of 100 and 10.
 */
import { move } from '../accounts';
import { type Call, Refusal, type Routes } from '../handler';
import { writtenTime } from '../time';
import { HALL_API, visit } from './hallRoutes';
import type { Hall, Member } from './halls';

/** Money is in cents here: no share is smaller than one. */
interface Envelope {
  hall: Hall;
  sender: Member;
  message: string;
  totalNum: number;
  /**
   * Falls with each share; together with the cents of all shares it stays the sum that was sent.
   */
  left: number;
  sentAt: number;
  /**
   * In the order they were taken, at most one for each member.
   */
  shares: { taker: Member; cents: number; at: number }[];
}

export type NewEnvelope = Omit<Envelope, 'shares'>;

/**
 * Returned inside the data and not thrown, so the client also gets the sender and the message.
 */
const NONE_LEFT = 108002;

const inYuan = (cents: number) => (cents / 100).toFixed(2);
const person = ({ userName, nickname, userPic }: Member) => ({ userName, nickname, userPic });
const isEmptied = ({ shares, totalNum }: Envelope) => shares.length === totalNum;

/** Up to twice the mean of what is left; the last one takes the rest. */
function nextShare({ left, totalNum, shares }: Envelope): number {
  // Needs at least one cent for each share still open. With 300 cents and 3 shares the limit is
  // min(298, 199) = 199, so the share is 1 to 199 and averages 100. The first bound leaves a cent
  // for everyone after: with 3 cents and 3 shares it is 1, and the share is exactly 1.
  const count = totalNum - shares.length;
  if (count === 1) return left;
  return 1 + Math.floor(Math.random() * Math.min(left - count + 1, (2 * left) / count - 1));
}

function statusFor(member: Member, envelope: Envelope) {
  // Compared by identity, which works because a hall keeps one Member object for a user and
  // updates it in place.
  const share = envelope.shares.find(({ taker }) => taker === member);
  // 2 is taken by this member, 1 is emptied by others, 0 is still to be had. His own share comes
  // first, so he sees his amount even when nothing is left.
  const status = share ? 2 : Number(isEmptied(envelope));
  return { status, ...person(envelope.sender), message: envelope.message, amount: share && inYuan(share.cents) };
}

export function startEnvelopes(halls: Hall[]) {
  const envelopes: Envelope[] = [];

  /** One that has been paid for. The answer is its id. */
  function handOut(envelope: NewEnvelope): number {
    // push answers the new length, so ids start at 1, and asked subtracts 1 to find the place.
    const id = envelopes.push({ ...envelope, shares: [] });
    envelope.hall.tell(4, { id, message: envelope.message }, { from: envelope.sender });
    return id;
  }

  function asked(call: Call) {
    const visitor = visit(halls, call);
    const envelope = envelopes[Number(call.body.envelopeId) - 1];
    // Also catches an id that is unknown or no number, for then there is no envelope and so no
    // hall to match.
    if (envelope?.hall !== visitor.hall) throw new Refusal(108001, '红包不存在');
    return { ...visitor, envelope };
  }

  const routes: Routes = {
    [`${HALL_API}/sendEnvelope`]: (call) => {
      const { account, hall, member } = visit(halls, call, 'envelope');
      // Rounded because of binary fractions: 0.29 * 100 is slightly less than 29.
      const cents = Math.round(Number(call.body.totalAmount) * 100);
      const totalNum = Number(call.body.totalNum);
      const message = String(call.body.message);
      if (!Number.isInteger(totalNum) || totalNum < 1 || totalNum > 6000) throw new Refusal(108003, '红包个数有误');
      // Written as a negation so that an amount that is no number, NaN, is refused too.
      if (!(cents >= totalNum)) throw new Refusal(108004, '单个红包不能少于0.01元');
      if (cents > 5_000_000) throw new Refusal(108004, '红包总额不能超过50000元');
      if (cents * 10 > account.balance) throw new Refusal(103001, '余额不足，请先充值');
      move(account, -cents * 10, '发红包', call.now);
      return { envelopeId: handOut({ hall, sender: member, message, totalNum, left: cents, sentAt: call.now }) };
    },

    [`${HALL_API}/envelopeStatus`]: (call) => {
      const { member, envelope } = asked(call);
      return statusFor(member, envelope);
    },

    [`${HALL_API}/getEnvelope`]: (call) => {
      const { account, hall, member, envelope } = asked(call);
      // From this check to the push nothing is awaited, so two requests cannot both take the last
      // share.
      const before = statusFor(member, envelope);
      if (before.status === 1) return { ...before, errorcode: NONE_LEFT };
      if (before.status === 2) return before;
      const cents = nextShare(envelope);
      envelope.left -= cents;
      envelope.shares.push({ taker: member, cents, at: call.now });
      move(account, cents * 10, '领红包', call.now);
      const { userName, nickname: userNickname } = member;
      const { userName: toUserName, nickname: toUserNickname } = envelope.sender;
      // The first message reaches only the sender, the second the whole hall.
      hall.tell(7, { message: `${userName}领取了你的红包` }, { only: toUserName });
      hall.tell(16, { amount: inYuan(cents), userName, userNickname, toUserName, toUserNickname });
      return statusFor(member, envelope);
    },

    [`${HALL_API}/envelopeDetail`]: (call) => {
      const { envelope } = asked(call);
      const { shares, message, totalNum, sentAt } = envelope;
      // endTime is when the last share was taken, and is left out while shares remain.
      return {
        envelopeList: shares.map(({ taker, cents, at }) => ({
          ...person(taker),
          amount: inYuan(cents),
          modifyTime: writtenTime(at),
        })),
        message,
        totalNum,
        createTime: writtenTime(sentAt),
        endTime: isEmptied(envelope) ? writtenTime(shares.at(-1)?.at ?? sentAt) : undefined,
      };
    },
  };

  return { routes, handOut };
}
