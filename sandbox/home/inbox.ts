/*
 * Holds the players' messages and lets them be listed, read and deleted. Changes to a list or to a
 * read mark end in `keep`, which also refreshes the unread number in the profile. Replies to
 * feedback are ordinary messages whose content packs three parts into one text.
 */
import type { Account } from '../accounts';
import { type Call, pageOf, Refusal, type Routes, signedIn } from '../handler';
import { epochSeconds, HOUR, writtenTime } from '../time';

interface Message {
  messageId: number;
  title: string;
  content: string;
  at: number;
  isRead: boolean;
}

const inboxes = new WeakMap<Account, Message[]>();
/**
 * Counted across all accounts, so no two messages share an id.
 */
let lastId = 0;

/** Newest first. */
export const inboxOf = (account: Account) => inboxes.get(account) ?? [];

/**
 * The unread number is counted anew from the list, so it can't drift; a change that bypasses this
 * leaves it stale.
 */
function keep(account: Account, messages: Message[]) {
  inboxes.set(account, messages);
  account.profile.messageNotReadNum = messages.filter(({ isRead }) => !isRead).length;
}

/**
 * Goes in front whatever its time, so older messages have to be sent first.
 */
export function sendMessage(account: Account, title: string, content: string, at: number, isRead = false) {
  lastId += 1;
  keep(account, [{ messageId: lastId, title, content, at, isRead }, ...inboxOf(account)]);
}

/** The player's words, the answer and its time travel in one text. */
export function answerFeedback(account: Account, feedback: string, at: number) {
  const answer = '您好，您的反馈已收到，我们会尽快处理。感谢您的支持！';
  sendMessage(account, '意见反馈回复', [feedback, answer, epochSeconds(at)].join('!@#'), at);
}

const USUAL: [title: string, content: string][] = [
  ['充值到账通知', '您的充值已到账，可在“账户明细”中查看。'],
  ['提现成功通知', '您的提现申请已处理完毕，请留意收款账户。'],
  ['账户安全提醒', '请勿向任何人透露登录密码、资金密码或验证码。\n客服不会以任何理由向您索要密码。'],
  ['关于部分彩种在系统例行维护期间暂停销售的通知', '维护期间部分彩种暂停销售，已下注单不受影响，将照常开奖与派奖。'],
];

/** 24 messages, the newest three unread. */
export function addPastMessages(account: Account, now: number) {
  for (let age = 24; age > 0; age--) {
    // Squared, so gaps shrink towards the present: the oldest is 576 hours back, the newest one
    // hour.
    const at = now - age * age * HOUR;
    const [title, content] = USUAL[age % USUAL.length] as [string, string];
    // Arrives unread, as `answerFeedback` passes no read mark.
    if (age === 2) answerFeedback(account, '希望开奖结果可以按日期查询。', at);
    else sendMessage(account, title, content, at, age > 3);
  }
}

/**
 * Searches the caller's own inbox, so another player's message id is refused.
 */
function asked(call: Call): [Account, Message] {
  const account = signedIn(call);
  const message = inboxOf(account).find(({ messageId }) => messageId === Number(call.body.messageId));
  if (!message) throw new Refusal(100701, '站内信不存在');
  return [account, message];
}

const row = ({ at, isRead, ...message }: Message) => ({
  ...message,
  createTime: writtenTime(at),
  isRead: isRead ? 'yes' : 'no',
});

export const inboxRoutes: Routes = {
  'api/Message/getMessageList': (call) => ({ result: pageOf(inboxOf(signedIn(call)), call.body).map(row) }),
  'api/Message/getMessageInfo': (call) => {
    const [account, message] = asked(call);
    // Changes the stored message itself; `keep` then only has to recount.
    message.isRead = true;
    keep(account, inboxOf(account));
    return row(message);
  },
  'api/Message/deleteMessageInfo': (call) => {
    const [account, message] = asked(call);
    // Comparing by identity works because `asked` returns the very object in the list.
    const others = inboxOf(account).filter((other) => other !== message);
    keep(account, others);
  },
};
