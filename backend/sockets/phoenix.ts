import type { RawData, WebSocket } from 'ws';
import type { Json } from '../http/values';

/** Phoenix's v2 wire format: each message is a five-element array. */
type Message = [
  joinRef: string | null,
  ref: string | null,
  topic: string,
  event: string,
  payload: Json,
];

export type Reply = { status: 'ok' | 'error'; response: Json };

export const ok = (response: Json = {}): Reply => ({ status: 'ok', response });
export const failed = (reason: string): Reply => ({ status: 'error', response: { reason } });

/** Handlers for one kind of channel. If `push` returns undefined, no reply is sent. */
export type ChannelHandlers = {
  join(topic: string, payload: Json): Reply;
  push(topic: string, event: string, payload: Json): Reply | undefined;
  leave?(topic: string): void;
};

/** One client connection and the channels it has joined. */
export class PhoenixConnection {
  private readonly joined = new Map<string, string | null>();

  constructor(
    private readonly socket: WebSocket,
    private readonly handlers: ChannelHandlers,
  ) {
    socket.on('message', (data) => this.receive(data));
    socket.on('close', () => this.joined.forEach((_, topic) => handlers.leave?.(topic)));
  }

  has(topic: string): boolean {
    return this.joined.has(topic);
  }

  /** Pushes an event to the client, if it has joined the topic. */
  send(topic: string, event: string, payload: Json) {
    const joinRef = this.joined.get(topic);
    if (joinRef !== undefined) this.write([joinRef, null, topic, event, payload]);
  }

  private receive(data: RawData) {
    const message = parse(data);
    if (!message) return;
    const [joinRef, ref, topic, event, payload] = message;
    const reply = this.handle(joinRef, topic, event, payload);
    if (reply) this.write([joinRef, ref, topic, 'phx_reply', reply]);
  }

  private handle(joinRef: string | null, topic: string, event: string, payload: Json) {
    if (topic === 'phoenix') return ok();
    if (event === 'phx_join') {
      const reply = this.handlers.join(topic, payload);
      if (reply.status === 'ok') this.joined.set(topic, joinRef);
      return reply;
    }
    if (!this.joined.has(topic)) return failed('unmatched topic');
    if (event === 'phx_leave') {
      // A leave from an earlier join must not close the rejoined channel.
      if (this.joined.get(topic) === joinRef) {
        this.joined.delete(topic);
        this.handlers.leave?.(topic);
      }
      return ok();
    }
    return this.handlers.push(topic, event, payload);
  }

  private write(message: Message) {
    this.socket.send(JSON.stringify(message));
  }
}

function parse(data: RawData): Message | undefined {
  try {
    const message: unknown = JSON.parse(String(data));
    return Array.isArray(message) && message.length === 5 ? (message as Message) : undefined;
  } catch {
    return undefined;
  }
}
