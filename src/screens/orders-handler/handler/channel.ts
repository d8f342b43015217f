import { type Channel } from 'phoenix';
import { type Store } from '@/model/Quest';
import { placeOf } from '../shared/checkinRules';
import { lastPosition } from '../shared/position';
import { type WsUserMeta } from '../shared/types';
import { type ChannelEvent, channelEvents, meaningOf, type Told } from './channelRules';
import { type Desk } from './desk';

const PATIENCE_MS = 30_000;
/** The client itself never says that it gives up on a server which it cannot reach. */
const JOIN_PATIENCE_MS = 10_000;

type Listeners = {
  onTold: (told: Told) => void;
  /** Also when the connection was lost and `isBack`: something may have been missed. */
  onJoined: (isBack: boolean) => void;
};

type Joining = {
  /** The control tower says how the worker stands. */
  onKnown: (meta: WsUserMeta) => void;
  /** Refused, or no answer. The client goes on trying until the channel is left. */
  onFailed: () => void;
};

/** The worker's channel at the control tower. */
export function createChannel(desk: Desk, { onTold, onJoined }: Listeners) {
  let current: Channel | undefined;
  let last: Channel | undefined;
  let joins = 0;

  function leave() {
    joins += 1;
    current?.leave();
    current = undefined;
  }

  async function join(store: Store, { onKnown, onFailed }: Joining): Promise<void> {
    // The channel of an earlier visit would hear everything a second time.
    leave();
    const own = joins;
    const { socket, userId, joinWebSocketChannel } = desk.session();
    const channel = await joinWebSocketChannel(store, lastPosition(desk)).catch(() => undefined);
    if (own !== joins) return;
    if (!channel) return onFailed();
    current = channel;
    last = channel;

    const isCurrent = () => current === channel;
    const hear = (event: ChannelEvent) => (payload: object) => {
      const told = isCurrent() && meaningOf(event, payload, userId);
      if (told) onTold(told);
    };
    channelEvents.forEach((event) => channel.on(event, hear(event)));

    const fail = () => {
      if (isCurrent()) onFailed();
    };
    const cancelFailure = desk.later(JOIN_PATIENCE_MS, fail);
    let isBack = false;
    const askStanding = () => {
      cancelFailure();
      if (!isCurrent()) return;
      onJoined(isBack);
      isBack = true;
      const place = Object.entries(placeOf(store)).map(([name, id]) => [name, String(id)]);
      channel
        .push('get_user_info', Object.fromEntries(place), PATIENCE_MS)
        .receive('ok', (meta: WsUserMeta) => {
          if (isCurrent()) onKnown(meta);
        })
        .receive('error', fail)
        .receive('timeout', fail);
    };
    socket?.connect();
    channel.join().receive('ok', askStanding).receive('error', fail);
  }

  return {
    join,
    leave,
    /** The list is gone. The one that comes into view for it may have joined already. */
    close: () => {
      leave();
      const { socket, channel } = desk.session();
      if (last && last === channel) socket?.disconnect();
    },
  };
}

export type OrdersChannel = ReturnType<typeof createChannel>;
