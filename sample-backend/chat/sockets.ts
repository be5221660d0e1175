import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

import { type WebSocket, WebSocketServer } from 'ws';

import type { Frame } from '../../src/platform/chat/local';
import type { ServiceEvent } from '../../src/platform/chat/service';
import { asJson } from '../answer';
import type { State } from '../state';
import { now, ownOf, userOf } from './store';

const HEARTBEAT = 20_000;

export const chatTokenOf = (userId: string) => `chat-${userId}`;

export const holderOf = ({ members }: State, token: unknown) => members.find(({ id }) => token === chatTokenOf(id))?.id;

type Held = { name: ServiceEvent['name']; userId: string; send?: () => void };

/** The chat's WebSocket connections, with controls for tests. */
export class ChatSockets {
  /** The member id of each accepted connection. */
  connections: string[] = [];

  private server = new WebSocketServer({ noServer: true });
  private lines = new Map<WebSocket, { userId: string; host: string }>();
  private refused = new Set<string | undefined>();
  private held: Held[] = [];
  private state!: State;

  /** Closes all connections and serves this state from now on. */
  serve(state: State) {
    this.close();
    this.connections = [];
    this.refused.clear();
    this.held = [];
    this.state = state;
    state.chat.deliver = (userId, event) => this.deliver(userId, event);
  }

  close() {
    this.lines.clear();
    for (const socket of this.server.clients) socket.terminate();
  }

  /** Disconnects one member, or all, and refuses reconnects until the returned function is called. */
  cut(userId?: string) {
    this.refused.add(userId);
    for (const [socket, line] of this.lines) {
      if (userId && line.userId !== userId) continue;
      this.leave(socket);
      socket.terminate();
    }
    return () => void this.refused.delete(userId);
  }

  /** Holds back the member's next event of this name. Returns the function that sends it. */
  holdEvent(name: Held['name'], userId: string) {
    const held: Held = { name, userId };
    this.held.push(held);
    return () => held.send?.();
  }

  isConnected = (userId: string) => [...this.lines.values()].some((line) => line.userId === userId);

  upgrade(request: IncomingMessage, stream: Duplex, head: Buffer) {
    this.server.handleUpgrade(request, stream, head, (socket) => {
      socket.on('error', () => socket.terminate());
      socket.once('message', (data) => this.greet(socket, String(data), request.headers.host ?? ''));
    });
  }

  private greet(socket: WebSocket, greeting: string, host: string) {
    let userId: string | undefined;
    try {
      const given = JSON.parse(greeting);
      if (holderOf(this.state, given.token) === given.userId) userId = given.userId;
    } catch {
      // A malformed greeting is refused below.
    }
    if (!userId || this.refused.has(userId) || this.refused.has(undefined)) return socket.close(4401);

    this.connections.push(userId);
    this.lines.set(socket, { userId, host });
    this.send(socket, { own: ownOf(this.state, userId) });
    this.emitPresence(userId, 'now');
    const heartbeat = setInterval(() => this.send(socket, {}), HEARTBEAT);
    socket.on('close', () => {
      clearInterval(heartbeat);
      this.leave(socket);
    });
  }

  private leave(socket: WebSocket) {
    const { userId } = this.lines.get(socket) ?? {};
    this.lines.delete(socket);
    if (!userId || this.isConnected(userId)) return;
    for (const { watchers } of this.state.chat.chats.values()) watchers.delete(userId);
    this.emitPresence(userId, now());
  }

  private emitPresence(userId: string, seen: string) {
    this.state.chat.seen.set(userId, seen);
    const event: ServiceEvent = { name: 'user.presence.changed', user: userOf(this.state, userId) };
    for (const [socket, line] of this.lines) if (line.userId !== userId) this.send(socket, { event });
  }

  private deliver(userId: string, eventFor: () => ServiceEvent) {
    if (!this.isConnected(userId)) return;
    const event = eventFor();
    const send = () => {
      for (const [socket, line] of this.lines) if (line.userId === userId) this.send(socket, { event });
    };
    const held = this.held.find((one) => !one.send && one.name === event.name && one.userId === userId);
    if (held) held.send = send;
    else send();
  }

  private send(socket: WebSocket, frame: Omit<Frame, 'at'>) {
    const line = this.lines.get(socket);
    if (line) socket.send(asJson({ ...frame, at: now() }, line.host));
  }
}
