import { type WatchSmsCode } from './smsCode.types';

/** Browsers autofill the code themselves. */
export const watchSmsCode: WatchSmsCode = () => () => {};
