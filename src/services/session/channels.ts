import { type Channel, type Socket } from 'phoenix';

/** Finds a socket's channel by topic. Phoenix has `socket.channels`, but its types omit it. */
export const channelOf = (socket: Socket | null, topic: string): Channel | undefined =>
  (socket as (Socket & { channels: Channel[] }) | null)?.channels.findLast(
    (channel) => channel.topic === topic,
  );
