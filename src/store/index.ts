import { PRODUCT_REPLACEMENT_STATES, PRODUCT_REPLACEMENT_TYPES } from '@/model/Product';
import './devHandle';

export * as commsConstants from '@/model/Comms';
export * as submissionConstants from '@/model/Submission';
export { productEventTypes, pendingReasons } from '@/model/Product';
export { setBrandDomainByQuest } from './domain';
export { useAppDispatch, useAppSelector } from './hooks';
export { actions, selectors, storeIndex } from './storeIndex';
export { persistor, store, storeReady } from './store';
export { StoreProvider } from './StoreProvider';
export { withValidPhoneNumber } from './withValidPhoneNumber';

export const replacementConstants = { PRODUCT_REPLACEMENT_STATES, PRODUCT_REPLACEMENT_TYPES };
