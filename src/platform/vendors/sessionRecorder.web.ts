import { relayVendorCall } from '@/platform/vendors/vendorRelay';
import { type SessionRecorder } from './sessionRecorder.types';

let recording = false;

export const sessionRecorder: SessionRecorder = {
  start: () => {},
  isRecording: () => recording,
  record: () => {
    recording = true;
    relayVendorCall('session-recorder', 'record', {});
  },
  stop: () => {
    if (recording) relayVendorCall('session-recorder', 'stop', {});
    recording = false;
  },
  identify: (userId, properties) =>
    relayVendorCall('session-recorder', 'identify', { userId, properties }),
};
