import { type Channel, type Socket } from 'phoenix';

/** The socket's channel of that topic. The client keeps its channels, but its types do not say so. */
export const channelOf = (socket: Socket | null, topic: string): Channel | undefined =>
  (socket as (Socket & { channels: Channel[] }) | null)?.channels.findLast(
    (channel) => channel.topic === topic,
  );
