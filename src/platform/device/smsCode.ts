import { requireOptionalNativeModule } from 'expo';
import { type WatchSmsCode } from './smsCode.types';

type SmsCodeModule = {
  start: () => Promise<void>;
  addListener: (
    event: 'message',
    listener: (event: { text: string }) => void,
  ) => {
    remove: () => void;
  };
};

/** Only Android has it; on iOS the keyboard offers the code at the field. */
const reader = requireOptionalNativeModule<SmsCodeModule>('SmsCode');

export const watchSmsCode: WatchSmsCode = (onMessage) => {
  if (!reader) return () => {};
  const subscription = reader.addListener('message', ({ text }) => onMessage(text));
  // Without Google's services on the phone the worker types the code.
  reader.start().catch(() => {});
  return () => subscription.remove();
};
