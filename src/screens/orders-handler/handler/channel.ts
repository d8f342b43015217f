import { type Channel } from 'phoenix';
import { type Store } from '@/model/Quest';
import { checkinTargetOf } from '../shared/checkinRules';
import { lastPosition } from '../shared/position';
import { type WsUserMeta } from '../shared/types';
import {
  type ChannelEventName,
  channelEventNames,
  parseChannelEvent,
  type ControlTowerEvent,
} from './channelRules';
import { type OrdersHandlerContext } from './context';

const PUSH_TIMEOUT_MS = 30_000;
/**
 * The Phoenix client retries an unreachable server forever and reports no failure. Includes the time
 * to open the socket.
 */
const JOIN_TIMEOUT_MS = 30_000;

type Listeners = {
  onEvent: (event: ControlTowerEvent) => void;
  /** Also called after a reconnect, when events may have been missed. */
  onJoined: (isReconnect: boolean) => void;
};

type JoinCallbacks = {
  /** Receives the reply to `get_user_info`. */
  onUserInfo: (meta: WsUserMeta) => void;
  /** Rejected or timed out. Phoenix keeps retrying until the channel is left. */
  onFailed: () => void;
};

/** The worker's Phoenix channel to the control tower. */
export function createChannel(context: OrdersHandlerContext, { onEvent, onJoined }: Listeners) {
  let current: Channel | undefined;
  let last: Channel | undefined;
  let latestJoinId = 0;

  function leave() {
    latestJoinId += 1;
    current?.leave();
    current = undefined;
  }

  /** False as well once another list has joined, which closes this channel. */
  const isOpen = () => !!current && current === context.session().channel;

  async function join(store: Store, { onUserInfo, onFailed }: JoinCallbacks): Promise<void> {
    // A channel left over from an earlier focus would deliver every event twice.
    leave();
    const joinId = latestJoinId;
    const { socket, userId, joinWebSocketChannel } = context.session();
    const channel = await joinWebSocketChannel(store, lastPosition(context)).catch(() => undefined);
    if (joinId !== latestJoinId) return;
    if (!channel) return onFailed();
    current = channel;
    last = channel;

    const isCurrent = () => current === channel;
    const listenerFor = (eventName: ChannelEventName) => (payload: object) => {
      const event = isCurrent() && parseChannelEvent(eventName, payload, userId);
      if (event) onEvent(event);
    };
    channelEventNames.forEach((eventName) => channel.on(eventName, listenerFor(eventName)));

    const fail = () => {
      if (isCurrent() && isOpen()) onFailed();
    };
    const cancelJoinTimeout = context.schedule(JOIN_TIMEOUT_MS, fail);
    let isReconnect = false;
    const requestUserInfo = () => {
      cancelJoinTimeout();
      if (!isCurrent()) return;
      onJoined(isReconnect);
      isReconnect = true;
      const target = Object.entries(checkinTargetOf(store)).map(([name, id]) => [name, String(id)]);
      channel
        .push('get_user_info', Object.fromEntries(target), PUSH_TIMEOUT_MS)
        .receive('ok', (meta: WsUserMeta) => {
          if (isCurrent()) onUserInfo(meta);
        })
        .receive('error', fail)
        .receive('timeout', fail);
    };
    socket?.connect();
    channel.join().receive('ok', requestUserInfo).receive('error', fail);
  }

  return {
    join,
    leave,
    isOpen,
    /**
     * On unmount. Keeps the socket open if the list underneath has already joined its own channel.
     */
    close: () => {
      leave();
      const { socket, channel } = context.session();
      if (last && last === channel) socket?.disconnect();
    },
  };
}

export type OrdersChannel = ReturnType<typeof createChannel>;
