import UXCam, { OcclusionType } from 'react-native-ux-cam';
import { type SessionRecorder } from './sessionRecorder.types';

export const sessionRecorder: SessionRecorder = {
  start: (key) => {
    UXCam.optIntoSchematicRecordings();
    UXCam.startWithConfiguration({
      userAppKey: key,
      enableMultiSessionRecord: false,
      enableNetworkLogging: false,
      occlusions: [{ type: OcclusionType.OccludeAllTextFields }],
    });
    UXCam.cancelCurrentSession();
  },
  isRecording: () => UXCam.isRecording(),
  record: () => UXCam.startNewSession(),
  stop: () => UXCam.stopSessionAndUploadData(),
  identify: (userId, properties) => {
    UXCam.setUserIdentity(userId);
    for (const [name, value] of Object.entries(properties)) UXCam.setUserProperty(name, value);
  },
};
