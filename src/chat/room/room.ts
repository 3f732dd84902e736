import { action, makeObservable, observable, reaction } from 'mobx';
import { asText, isRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { isOn } from '@/app/lib/records';
import { auth } from '@/app/session/auth';
import { vibrate } from '@/platform/vibration';
import { showToast, showToastLater } from '@/ui/dialogs/toast';
import { interactiveMsg as store } from '../interactiveMsgStore';
import { shownName } from '../names';
import type { HallConfig } from '../records';
import {
  ACT,
  type ChatCommand,
  clearCommand,
  historyCommand,
  imageCommand,
  joinCommand,
  type Seat,
  textCommand,
} from '../socket/commands';
import { type ChatEvent, EVENT, intake, prepared } from '../socket/events';
import { HallSocket } from '../socket/hallSocket';
import { History } from './history';
import { type ChatMessage, entryId, messageOf, ownCopy } from './messages';
import { withLive } from './placement';

const UNREADABLE = '接收资料异常，请联络客服';

/** One visit to a hall: runs the connection, and keeps the store's messages and role up to date with what it says. */
export class Room {
  /** The server has accepted the join of this connection. */
  isJoined = false;
  /** Why it hasn't, where it has said no. */
  joinRefusal = '';
  readonly history = new History((lastMid) => this.socket.send(historyCommand(this.seat, lastMid)));

  private readonly socket: HallSocket = new HallSocket({
    onOpen: () => this.join(),
    onPayload: (payload) => this.read(payload),
    onLost: () => this.endConnection(),
  });
  private subscribeName = '';
  /** A batch may have been on its way while one of its messages was deleted. */
  private readonly deleted = new Set<string>();
  private readonly entries = latest();
  private stopFollowingUser: (() => void) | undefined;

  constructor(
    readonly hall: HallConfig,
    private readonly onRemoved: () => void,
  ) {
    makeObservable<this, 'endConnection' | 'join' | 'read'>(this, {
      isJoined: observable,
      joinRefusal: observable,
      endConnection: action,
      join: action,
      read: action,
    });
  }

  /** The connection is that of whoever is logged in: it ends with his session, and begins anew after a login. */
  open() {
    store.clearRoom();
    this.stopFollowingUser = reaction(
      () => auth.user.userName,
      (userName) => {
        this.hangUp();
        if (userName) void this.enter();
      },
      { fireImmediately: true },
    );
  }

  close() {
    this.stopFollowingUser?.();
    this.hangUp();
    store.setMsg([]);
  }

  /** True when it has gone out; otherwise the user has been told. */
  sendText(text: string, mentioned: string[] = []): boolean {
    if (!this.subscribeName) {
      showToast('发送消息失败');
      return false;
    }
    const command = textCommand(this.seat, text, mentioned);
    const isSent = this.send(command, 2000);
    if (isSent) this.add(ownCopy(command.mId, { type: 'text', text }));
    return isSent;
  }

  sendImage(url: string) {
    const command = imageCommand(this.seat, url);
    if (this.send(command)) this.add(ownCopy(command.mId, { type: 'image', image: url }));
  }

  /** Empties the hall for everybody. No control offers it. */
  clearChatRecord() {
    this.send(clearCommand());
  }

  loadOlder = () => {
    const hasRoom = store.messages.length < Number(this.hall.messageLimit ?? Number.POSITIVE_INFINITY);
    if (this.isJoined && (hasRoom || this.history.state !== 'idle')) this.history.ask(store.messages);
  };

  /** The role is missing when it was refused, and whoever had none yet wasn't let in either. */
  askRole = async () => {
    const result = await store.getRoleInfo({ id: this.hall.id });
    if (result.ok && this.joinRefusal) this.join();
  };

  private get seat(): Seat {
    const { group, uvcId } = store.roleInfo;
    return { hallId: this.hall.id, subscribeName: this.subscribeName, group, uvcId };
  }

  private async enter() {
    const isWanted = this.entries.start();
    await store.initLoad(this.hall.id);
    if (isWanted()) this.socket.connect();
  }

  private join() {
    this.joinRefusal = '';
    this.history.begin(store.messages);
    this.send(joinCommand(this.seat));
  }

  private endConnection() {
    this.isJoined = false;
    this.joinRefusal = '';
    this.history.end();
  }

  private hangUp() {
    this.entries.drop();
    this.socket.close();
    this.subscribeName = '';
    this.endConnection();
  }

  private send(command: ChatCommand, duration = 1500): boolean {
    const isSent = this.socket.send(command);
    if (!isSent) showToast('连接错误请稍后再试', { duration });
    return isSent;
  }

  private read(payload: unknown) {
    try {
      const frame = intake(payload);
      if (frame.kind === 'event') this.handle(frame.event);
      else if (frame.kind === 'batch') this.takeBatch(frame.entries);
      else if (frame.kind === 'nameless') showToastLater(`信息有误，信息代碼 [${frame.type}]`);
    } catch {
      showToastLater(UNREADABLE);
    }
  }

  private handle(event: ChatEvent) {
    this.noteBot(event);
    const message = messageOf(event);
    if (message) this.add(message);
    switch (event.type) {
      case EVENT.ACKNOWLEDGEMENT:
        return this.acknowledged(event);
      case EVENT.JOINED:
        return this.greet(event);
      case EVENT.MENTION:
      case EVENT.MENTION_OF_ALL:
        store.setAtMsgList({ id: entryId(), from: event.userName });
        return vibrate(50);
      case EVENT.ROLE:
        return this.changeRole(event);
      case EVENT.DELETION:
        this.noteDeletion(event);
        return this.keep(store.messages);
    }
  }

  private acknowledged({ data: { status, subscribeName, message, act } }: ChatEvent) {
    if (Number(status) !== 1) {
      if (asText(act) === ACT.JOIN) this.joinRefusal = asText(message) || '连接错误请稍后再试';
      if (!store.roleInfo.role) void this.askRole();
      return showToast(asText(message) || '发送消息失败');
    }
    if (asText(act) === ACT.CLEAR) store.setMsg([]);
    if (!subscribeName) return;
    const isBack = this.subscribeName !== '';
    this.subscribeName = asText(subscribeName);
    if (this.isJoined) return;
    // He may have been muted or freed while the line was down, and history changes no role.
    if (isBack || !store.roleInfo.role) void this.askRole();
    this.isJoined = true;
    this.history.ask(store.messages);
  }

  private greet({ data, realName }: ChatEvent) {
    const notice = asText(data.message).replace(realName, () => shownName(realName, store.isAdmin));
    if (!notice.includes('加入房间')) return;
    store.increVisitorNum();
    if (isOn(this.hall.loginNotice)) store.setWelcomeList(notice);
  }

  private changeRole({ data }: ChatEvent) {
    const { name, status } = data.action as { name: string; status: unknown };
    store.updateRoleInfo({ [name]: Number(status) });
    if (name !== 'login' || Number(status)) return;
    this.stopFollowingUser?.();
    this.hangUp();
    this.onRemoved();
  }

  /** The past only builds messages: a muting, a removal or a mention in it was for the one who was there then. */
  private takeBatch(entries: unknown[]) {
    if (this.history.state !== 'waiting') return;
    const batch = entries.flatMap((entry) => {
      try {
        const event = prepared(entry);
        this.noteBot(event);
        if (event.type === EVENT.DELETION) this.noteDeletion(event);
        return messageOf(event) ?? [];
      } catch {
        showToastLater(UNREADABLE);
        return [];
      }
    });
    const shown = batch.filter(({ mId }) => !this.deleted.has(mId));
    const mIds = entries.map((entry) => (isRecord(entry) ? asText(entry.mId) : ''));
    this.keep(this.history.take(store.messages, shown, mIds.findLast(Boolean)));
  }

  private noteBot({ group, realName }: ChatEvent) {
    if (group === 'bot' && realName) store.addBot(realName);
  }

  private noteDeletion({ data }: ChatEvent) {
    if (data.mId) this.deleted.add(asText(data.mId));
  }

  private add(message: ChatMessage) {
    this.keep(withLive(store.messages, message));
  }

  private keep(list: ChatMessage[]) {
    const limit = Number(this.hall.messageLimit);
    store.setMsg(list.filter(({ mId }) => !this.deleted.has(mId)).slice(0, limit > 0 ? limit : undefined));
  }
}
