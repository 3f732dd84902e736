/*
 * Serves the halls over WebSocket. A connection first joins a hall, which gives it a seat among
 * the hall's listeners; from then on the hall's events reach it through hear, and its own commands
 * are relayed into the hall or answered with history. Commands are acknowledged under their own
 * mId and act, and errors come back as status 0 with the connection left open. A few methods let
 * tests cut connections, refuse a message, hold back a batch or send raw frames.
 */
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { Refusal } from '../handler';
import { type Hall, hallOf, isAdmin, type Listener } from './halls';

type Command = Record<string, unknown>;

interface Seat extends Listener {
  hall: Hall;
  subscribeName: string;
}

/** The chat server's socket, and what tests do to it. */
export class ChatSocket {
  /** As they arrived, oldest first. */
  readonly commands: Command[] = [];

  /**
   * Every open connection, whether it has joined a hall or not.
   */
  private readonly sockets = new Set<WebSocket>();
  private refusal: string | undefined;
  private batchGate: Promise<void> | undefined;

  constructor(
    private readonly halls: Hall[],
    private readonly beforeJoin: (hall: Hall) => void,
  ) {}

  get connections() {
    return this.sockets.size;
  }

  attach = (server: Server) => {
    const sockets = new WebSocketServer({ server });
    sockets.on('connection', (socket) => this.serve(socket));
    return () => {
      // Cuts the connections that are there before the server stops taking new ones. The HTTP
      // server itself is left running, as it belongs to the caller.
      this.drop();
      sockets.close();
    };
  };

  /** Cuts every connection. */
  drop() {
    // The set is not emptied here: the close event of each socket takes it out and gives up its
    // seat.
    for (const socket of this.sockets) socket.terminate();
  }

  /** The next text or picture is refused with these words. */
  refuseNext(message: string) {
    this.refusal = message;
  }

  /** The next batch of history is put together when it is asked for, and sent when the answer is called. */
  holdNextBatch(): () => void {
    // The function given to Promise runs at once, so release is already the real one when it is
    // returned.
    let release: () => void = () => undefined;
    this.batchGate = new Promise((resolve) => {
      release = resolve;
    });
    return release;
  }

  /** Sends a frame to everybody as it is, sound or not. */
  sendAll(frame: unknown) {
    for (const socket of this.sockets) socket.send(typeof frame === 'string' ? frame : JSON.stringify(frame));
  }

  private serve(socket: WebSocket) {
    const hear = (event: object) => socket.send(JSON.stringify(event));
    // Belongs to this one connection; undefined until it has joined.
    let seat: Seat | undefined;
    const leave = () => seat?.hall.listeners.delete(seat);
    this.sockets.add(socket);
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      this.sockets.delete(socket);
      leave();
    });
    socket.on('message', (text) => {
      // Declared outside the try so that the catch can still acknowledge. If the text cannot be
      // parsed, mId and act are missing from that answer.
      let command: Command = {};
      const acknowledge = (data: object) => hear({ type: 0, mId: command.mId, data: { act: command.act, ...data } });
      try {
        // The spread turns null or a bare number into an empty object, so reading its fields does
        // not throw.
        command = { ...JSON.parse(String(text)) };
        this.commands.push(command);
        // Noted in commands but given no answer, seat or not.
        if (command.act === '110') return;
        if (command.act === '101') {
          // The old seat is given up first; otherwise a connection that joins twice would hear
          // everything twice.
          leave();
          seat = this.join(command, hear, acknowledge);
        } else if (!seat || (command.act !== '107' && command.subscribeName !== seat.subscribeName)) {
          throw new Refusal(0, '请先加入房间');
        } else if (command.act === '112') {
          // The batch is the answer here, so no acknowledgement goes with it.
          this.sendBatch(seat, command.lastMid);
        } else {
          this.relay(seat, command);
          acknowledge({ status: 1 });
        }
      } catch (error) {
        acknowledge({ status: 0, message: error instanceof Refusal ? error.message : '消息格式有误' });
      }
    });
  }

  private join({ hallId, user }: Command, hear: Listener['hear'], acknowledge: (data: object) => void): Seat {
    const hall = hallOf(this.halls, hallId);
    // Throws for somebody who has not been admitted through hallRole, or who is blocked.
    const from = hall.allowed((user as { userName: string }).userName);
    const seat = { hall, userName: from.userName, hear, subscribeName: `talvix-hall-${hall.settings.id}` };
    // Before the seat is added, so what the bot says now lands in the history and is not also sent
    // to the newcomer live.
    this.beforeJoin(hall);
    hall.listeners.add(seat);
    // Ahead of the greeting, so the client knows the name of its room before the first event. The
    // newcomer hears his own greeting, being a listener already.
    acknowledge({ status: 1, subscribeName: seat.subscribeName });
    hall.tell(2, { message: `欢迎 ${from.userName} 加入房间` }, { from });
    return seat;
  }

  private sendBatch({ hall, userName, hear }: Seat, lastMid: unknown) {
    // Checked again, as he may have been blocked since he joined.
    hall.allowed(userName);
    // Fixed at this moment even if it is held: messages told while the gate is closed are not in
    // it.
    const batch = { type: 12, historyMessage: hall.batchFor(userName, lastMid) };
    if (this.batchGate) void this.batchGate.then(() => hear(batch));
    else hear(batch);
    // The gate holds one batch only; the next goes straight out.
    this.batchGate = undefined;
  }

  private relay({ hall, userName }: Seat, { act, mId, message, url, atUserList, vipLevel }: Command) {
    const { refusal } = this;
    // Cleared before throwing, so just one command is refused.
    this.refusal = undefined;
    if (refusal) throw new Refusal(0, refusal);
    // Looked up for each message, so a mute that came after joining takes effect at once.
    const from = hall.allowed(userName, 'chat');
    if ((act === '107' || act === '111') && !isAdmin(from)) throw new Refusal(0, '没有权限');
    // The event carries the mId that the sender chose, so it can be found again under the id he
    // knows, for deleting or as lastMid.
    const telling = { from, more: { mId, vipLevel } };
    // The order matters: clearing and pictures need no text, so they come before the checks on
    // message. Any other act with a valid text becomes an ordinary message, and only 103 mentions
    // anybody. If its atUserList is no list, the spread throws and the sender is told that the
    // format is wrong.
    if (act === '107') hall.clear();
    else if (act === '109' && typeof url === 'string') hall.tell(8, { url }, telling);
    else if (typeof message !== 'string' || message === '') throw new Refusal(0, '消息格式有误');
    else if (message.length > 500) throw new Refusal(0, '消息不能超过500字');
    else if (act === '111') hall.tell(11, { message }, telling);
    else hall.tell(1, { message }, { ...telling, mentioned: act === '103' ? [...(atUserList as string[])] : [] });
  }
}
