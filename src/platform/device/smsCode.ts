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

/** Android only. On iOS the keyboard suggests the code. */
const reader = requireOptionalNativeModule<SmsCodeModule>('SmsCode');

export const watchSmsCode: WatchSmsCode = (onMessage) => {
  if (!reader) return () => {};
  const subscription = reader.addListener('message', ({ text }) => onMessage(text));
  // Fails without Google Play services; the worker then types the code.
  reader.start().catch(() => {});
  return () => subscription.remove();
};
