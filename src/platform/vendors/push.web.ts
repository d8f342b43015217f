import { deviceInfo } from '@/platform/device/deviceInfo';
import { permissions } from '@/platform/device/permissions';
import { backendOrigin } from '@/platform/network/origin';
import { relayVendorCall } from '@/platform/vendors/vendorRelay';
import { type Push, type PushHandlers, type PushNotification } from './push.types';

type Sent = Partial<Omit<PushNotification, 'notificationID'>> & { id: string };

let handlers: PushHandlers | null = null;
let line: { user: string; events: EventSource } | null = null;

function receive(data: string) {
  const { id, title = '', body = '', ...rest } = JSON.parse(data) as Sent;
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

/** Stands on a line of events that the backend holds open for the worker. */
export const push: Push = {
  start: () => {},
  getToken: () => deviceInfo.deviceId(),
  askPermission: async () => (await permissions.request('notifications')) === 'granted',
  identify: (externalUserId) => {
    if (line?.user === externalUserId) return;
    line?.events.close();
    const address = `${backendOrigin}/outside/push/events?externalUserId=${encodeURIComponent(externalUserId)}`;
    const events = new EventSource(address);
    events.onmessage = ({ data }) => receive(String(data));
    line = { user: externalUserId, events };
  },
  sendTags: (tags) => relayVendorCall('push', 'tags', tags),
  deleteTag: (name) => relayVendorCall('push', 'deleted-tags', { name }),
  setHandlers: (next) => {
    handlers = next;
  },
};
