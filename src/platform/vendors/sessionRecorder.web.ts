import { tellOutside } from '@/platform/vendors/outside';
import { type SessionRecorder } from './sessionRecorder.types';

let recording = false;

export const sessionRecorder: SessionRecorder = {
  start: () => {},
  isRecording: () => recording,
  record: () => {
    recording = true;
    tellOutside('session-recorder', 'record', {});
  },
  stop: () => {
    if (recording) tellOutside('session-recorder', 'stop', {});
    recording = false;
  },
  identify: (userId, properties) =>
    tellOutside('session-recorder', 'identify', { userId, properties }),
};
