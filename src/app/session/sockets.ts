import { type Channel, Socket } from 'phoenix';
import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { type CommsMessage, CONVERSATION_EVENTS } from '@/model/Comms';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';
import { socketAddress } from '@/services/config/addresses';
import { channelOf, type SessionFunctions } from '@/services/session';
import {
  buildChatMessage,
  commsChannelOf,
  PUSH_TIMEOUT_MS,
  storeMessage,
} from '@/services/session/comms';
import { getAccessToken } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { persistor } from '@/store/store';
import { type SessionStore } from './sessionStore';

const PING_INTERVAL_MS = 20_000;

/**
 * The token is read on every connect, or reconnecting would fail once it expires. Logging is off
 * because the token is in the URL.
 */
function openSocket(address: string, params: object): Socket {
  const socket = new Socket(address, {
    params: () => ({ ...params, token: getAccessToken() }),
    logger: () => {},
    // Also limits a join, which includes opening the socket. Phoenix drops a reply that comes later.
    timeout: PUSH_TIMEOUT_MS,
  });
  let failures = 0;
  socket.onOpen(() => {
    failures = 0;
  });
  // A rejected socket gives no reason. Any HTTP request refreshes an expired token.
  socket.onError(() => {
    failures += 1;
    if (failures % 10 === 5) void getResponse(k.api.USER_DATA);
  });
  return socket;
}

/** Pings the channel while it is joined. Returns a stop function. */
function keepAlive(channelOf: () => Channel | null): () => void {
  const timer = setInterval(() => {
    const channel = channelOf();
    if (channel?.state === 'joined') channel.push('ping', {});
  }, PING_INTERVAL_MS);
  return () => clearInterval(timer);
}

/** The control tower socket delivers orders to a checked-in worker. */
export function createControlTowerSocket(
  session: SessionStore,
  initBGLocation: SessionFunctions['initBGLocation'],
) {
  let socketUserId = '';

  const joinWebSocketChannel: SessionFunctions['joinWebSocketChannel'] = async (
    { id },
    location,
  ) => {
    // A new check-in must not join with the cluster of an earlier one.
    const checkin = await readJson<CheckinRecord>(k.storageKeys.CHECKIN_RECORD);
    const { socket, userId } = session.get();
    if (!socket) return undefined;
    const isAtCluster = checkin?.cluster && checkin.store?.id === id;
    const place = isAtCluster ? { clusterId: checkin.store?.clusterId } : { storeId: id };
    const params = { userId, ...place, location, locale: strings.language };
    const channel = socket.channel(`user:${userId}`, params);
    void initBGLocation();
    session.set({ channel });
    return channel;
  };

  return {
    joinWebSocketChannel,

    /** Only creates the socket; the store's task list connects it on check-in. */
    initWebSocket: () => {
      const { userId, socket } = session.get();
      if (!userId || (socket && socketUserId === userId)) return;
      socket?.disconnect();
      socketUserId = userId;
      const address = socketAddress(k.api.API_BASE_URL + k.api.CONTROL_TOWER_WS);
      session.set({ socket: openSocket(address, { userId }) });
    },

    startPings: () => keepAlive(() => (session.get().socket ? session.get().channel : null)),
  };
}

/** The comms socket delivers messages from customers and the platform. */
export function createCommsSocket(session: SessionStore) {
  let stopPings = () => {};

  function close() {
    stopPings();
    session.get().socketComms?.disconnect();
    session.set({ socketComms: null });
  }

  function listen(channel: Channel) {
    channel.on('messages', (message: CommsMessage) => {
      storeMessage(message);
      // The server sends an unacknowledged message again, so a crash before the write loses nothing.
      void persistor.saved().then(() => channel.push('ack', { uuid: message.uuid }));
    });
  }

  const closeChatConversation: SessionFunctions['closeChatConversation'] = (
    questId,
    conversationId,
  ) => {
    const channel = commsChannelOf(session.get());
    if (!channel) return;
    const message = buildChatMessage(session.get(), questId, CONVERSATION_EVENTS.CLOSE_FROM_APP, {
      conversationId,
      action: 'close',
      reason: 'finish conversation',
      source: 'quorvi-app',
      hiddenMessage: true,
    });
    channel
      .push('new_message', message, PUSH_TIMEOUT_MS)
      .receive('ok', ({ uuid }: { uuid: string }) => channel.push('ack', { uuid }));
  };

  return {
    closeChatConversation,
    disconnectSocketComms: close,

    connectSocketComms: () => {
      const { userId, socketComms } = session.get();
      const topic = `users:${userId}`;
      if (socketComms?.isConnected() && channelOf(socketComms, topic)) return;
      close();
      const socket = openSocket(k.api.SOCKET_COMMS, { user_id: userId });
      socket.connect();
      const params = { locale: strings.language, user_id: userId };
      const channel = socket.channel(topic, params);
      listen(channel);
      channel.join();
      stopPings = keepAlive(() => channel);
      session.set({ socketComms: socket });
    },
  };
}
