import { type ChatCommand, heartbeatCommand } from './commands';
import { wssUrl } from './socketAddress';

const HEARTBEAT = 30_000;
const RECONNECT_AFTER = 8000;
const OPEN = 1;

interface Listener {
  onOpen(): void;
  onPayload(payload: unknown): void;
  /** The line has gone; another one will be tried. */
  onLost(): void;
}

/** The line to the chat server: one socket at a time, kept alive, and made anew until `close`. */
export class HallSocket {
  private socket: WebSocket | undefined;
  private heartbeat: ReturnType<typeof setInterval> | undefined;
  private reconnect: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly listener: Listener) {}

  get isOpen() {
    return this.socket?.readyState === OPEN;
  }

  connect = () => {
    this.close();
    try {
      this.socket = new WebSocket(wssUrl());
    } catch {
      this.lost();
      return;
    }
    this.socket.onopen = () => this.listener.onOpen();
    this.socket.onmessage = ({ data }) => this.listener.onPayload(data);
    this.socket.onerror = this.lost;
    this.socket.onclose = this.lost;
    this.heartbeat = setInterval(() => this.send(heartbeatCommand), HEARTBEAT);
  };

  /** True when it has gone out. */
  send(command: ChatCommand): boolean {
    if (!this.isOpen) return false;
    try {
      this.socket?.send(JSON.stringify(command));
      return true;
    } catch {
      return false;
    }
  }

  /** Nothing more is heard of this socket, and no other one follows. */
  close() {
    clearInterval(this.heartbeat);
    clearTimeout(this.reconnect);
    const { socket } = this;
    this.socket = undefined;
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onclose = null;
    // Closing one that is still connecting is an error of its own.
    socket.onerror = () => undefined;
    socket.close();
  }

  private lost = () => {
    this.close();
    this.reconnect = setTimeout(this.connect, RECONNECT_AFTER);
    this.listener.onLost();
  };
}
