import { type WatchSmsCode } from './smsCode.types';

/** A browser offers the code at the field itself. */
export const watchSmsCode: WatchSmsCode = () => () => {};
