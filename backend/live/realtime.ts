// Channels over WebSockets, in the protocol that the apps' realtime client speaks.
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Session } from '../records.ts';
import { isSignature, randomToken, sign } from '../signIn/secrets.ts';
import type { Store } from '../storage/store.ts';

const APP_KEY = 'tarvo-local';
const ACTIVITY_SECONDS = 120;

interface Listener {
  /** Whether the channel is one of the listener's, and this person may hear what is said there. */
  admits: (personId: string, channel: string) => boolean;
  /** The channel has its first socket. */
  joined?: (channel: string) => void;
  /** A client has left the channel for good, not just lost its connection. */
  left?: (channel: string) => void;
}

/** Somebody, by the sign-in with which they joined. */
type Member = Pick<Session, 'personId' | 'chainId'>;

interface Listening extends Member {
  socketId: string;
}

export class Realtime {
  readonly #store: Store;
  readonly #server = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  /** Who listens on a channel, and with which sockets. */
  readonly #channels = new Map<string, Map<WebSocket, Listening>>();
  readonly #listeners: Listener[] = [];
  readonly #heard = new Map<WebSocket, number>();
  readonly #watch: NodeJS.Timeout;

  constructor(store: Store) {
    this.#store = store;
    this.#watch = setInterval(() => this.#dropSilent(), ACTIVITY_SECONDS * 500).unref();
  }

  listen(listener: Listener): void {
    this.#listeners.push(listener);
  }

  isJoined(channel: string): boolean {
    return this.#channels.has(channel);
  }

  isJoinedBy(channel: string, socketId: string | undefined): boolean {
    return [...(this.#channels.get(channel)?.values() ?? [])].some((entry) => entry.socketId === socketId);
  }

  /** Sends to everybody on the channel, or only to those of them who are named. */
  send(channel: string, event: string, data: unknown, personIds?: readonly string[]): void {
    for (const [socket, { personId, chainId }] of this.#channels.get(channel) ?? [])
      if ((!personIds || personIds.includes(personId)) && this.#isSignedIn(chainId))
        say(socket, event, data, channel);
  }

  /** The proof with which one socket of this person may join one channel. */
  authorise({ personId, chainId }: Member, socketId: string, channel: string): { auth: string } | undefined {
    if (!this.#admits(personId, channel)) return undefined;
    const who = `${personId}:${chainId}`;
    return { auth: `${APP_KEY}:${sign(this.#store, 'realtime', `${socketId}:${channel}:${who}`)}:${who}` };
  }

  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    if (!request.url?.startsWith(`/app/${APP_KEY}`)) return void socket.destroy();
    this.#server.handleUpgrade(request, socket, head, (client) => this.#connect(client));
  }

  close(): void {
    clearInterval(this.#watch);
    for (const socket of this.#server.clients) socket.terminate();
    this.#server.close();
  }

  #connect(socket: WebSocket): void {
    const socketId = `${Date.now()}.${randomToken().replace(/\D/g, '') || 1}`;
    this.#heard.set(socket, Date.now());
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      this.#heard.delete(socket);
      for (const channel of [...this.#channels.keys()]) this.#leave(socket, channel);
    });
    socket.on('message', (text) => {
      this.#heard.set(socket, Date.now());
      try {
        this.#hear(socket, socketId, String(text));
      } catch (error) {
        console.error('A live message could not be taken:', error);
        socket.terminate();
      }
    });
    say(socket, 'pusher:connection_established', { socket_id: socketId, activity_timeout: ACTIVITY_SECONDS });
  }

  #hear(socket: WebSocket, socketId: string, text: string): void {
    const { event, data } = parse(text);
    const channel = textOf(data?.channel);
    if (event === 'pusher:ping') say(socket, 'pusher:pong', {});
    if (event === 'pusher:subscribe') this.#join(socket, socketId, channel, textOf(data?.auth));
    if (event === 'pusher:unsubscribe' && this.#leave(socket, channel)) {
      for (const { left } of this.#listeners) left?.(channel);
    }
  }

  #join(socket: WebSocket, socketId: string, channel: string, auth: string): void {
    const [, signature = '', personId = '', chainId = ''] = auth.split(':');
    const proven = `${socketId}:${channel}:${personId}:${chainId}`;
    const isProven = isSignature(this.#store, 'realtime', proven, signature);
    if (!isProven || !this.#admits(personId, channel)) {
      const refusal = { type: 'AuthError', error: 'This channel belongs to somebody else', status: 403 };
      say(socket, 'pusher:subscription_error', refusal, channel);
      return;
    }
    const sockets = this.#channels.get(channel);
    const listening = { personId, chainId, socketId };
    if (sockets) sockets.set(socket, listening);
    else this.#channels.set(channel, new Map([[socket, listening]]));
    say(socket, 'pusher_internal:subscription_succeeded', {}, channel);
    if (!sockets) for (const { joined } of this.#listeners) joined?.(channel);
  }

  /** A log-out or a new password also ends what is open. */
  #isSignedIn(chainId: string): boolean {
    return this.#store.table('sessions').where('chainId', chainId).length > 0;
  }

  #admits(personId: string, channel: string): boolean {
    return this.#listeners.some(({ admits }) => admits(personId, channel));
  }

  #leave(socket: WebSocket, channel: string): boolean {
    const sockets = this.#channels.get(channel);
    if (!sockets?.delete(socket)) return false;
    if (sockets.size === 0) this.#channels.delete(channel);
    return true;
  }

  /** Clients say something at least every `ACTIVITY_SECONDS`; who doesn't is gone. */
  #dropSilent(): void {
    const limit = Date.now() - ACTIVITY_SECONDS * 1500;
    for (const [socket, heardAt] of this.#heard) if (heardAt < limit) socket.terminate();
  }
}

function say(socket: WebSocket, event: string, data: unknown, channel?: string): void {
  socket.send(JSON.stringify({ event, channel, data: JSON.stringify(data) }));
}

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

function parse(text: string): { event?: string; data?: { channel?: unknown; auth?: unknown } } {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
