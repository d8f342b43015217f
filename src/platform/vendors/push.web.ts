import { deviceInfo } from '@/platform/device/deviceInfo';
import { permissions } from '@/platform/device/permissions';
import { backendOrigin } from '@/platform/network/origin';
import { relayVendorCall } from '@/platform/vendors/vendorRelay';
import { type Push, type PushHandlers, type PushNotification } from './push.types';

type PushPayload = Partial<Omit<PushNotification, 'notificationID'>> & { id: string };

let handlers: PushHandlers | null = null;
let stream: { user: string; events: EventSource } | null = null;

function receive(data: string) {
  const { id, title = '', body = '', ...rest } = JSON.parse(data) as PushPayload;
  const notification: PushNotification = { notificationID: id, title, body, ...rest };
  if (document.hidden && globalThis.Notification?.permission === 'granted') {
    const shown = new Notification(title || body, { body: title ? body : undefined, tag: id });
    shown.onclick = () => {
      window.focus();
      shown.close();
      handlers?.onOpened(notification);
    };
  } else {
    handlers?.onForeground(notification);
  }
}

/** On the web, pushes are server-sent events from the backend. */
export const push: Push = {
  start: () => {},
  getToken: () => deviceInfo.deviceId(),
  askPermission: async () => (await permissions.request('notifications')) === 'granted',
  identify: (externalUserId) => {
    if (stream?.user === externalUserId) return;
    stream?.events.close();
    const address = `${backendOrigin}/outside/push/events?externalUserId=${encodeURIComponent(externalUserId)}`;
    const events = new EventSource(address);
    events.onmessage = ({ data }) => receive(String(data));
    stream = { user: externalUserId, events };
  },
  sendTags: (tags) => relayVendorCall('push', 'tags', tags),
  deleteTag: (name) => relayVendorCall('push', 'deleted-tags', { name }),
  setHandlers: (next) => {
    handlers = next;
  },
};
