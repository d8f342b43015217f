/*
 * Most of these functions turn their arguments into one partial change and hand it to the store's
 * `set`, which merges it, so fields left out of a change keep their values. The call-customer
 * modal and the navigation options share `quest`, `schema` and `batchedQuests`, so showing one
 * replaces what the other displayed. The geofence functions leave the session state alone and
 * absorb rejections from the tracker.
 */
import { tracker } from '@/platform/tracking/tracker';
import { type SessionFunctions } from '@/services/session';
import { roundAmount } from '@/services/wallet/walletHelpers';
import { type SessionStore } from './sessionStore';

type SessionSetters = Pick<
  SessionFunctions,
  | 'updateBalanceLocally'
  | 'updateError'
  | 'updateNavMenuVisibility'
  | 'updateStoresVisibility'
  | 'updateFilters'
  | 'showGallery'
  | 'hideGallery'
  | 'showCallCustomerModal'
  | 'hideCallCustomerModal'
  | 'showNavigationOptions'
  | 'hideNavigationOptions'
  | 'addGeoFence'
  | 'removeGeoFence'
>;

/** Session functions that only set state or delegate to the tracker. */
export const sessionSetters = ({ set }: SessionStore): SessionSetters => ({
  updateBalanceLocally: (amount) => {
    // Subtracts from the latest balance: 100 with an amount of 30 becomes 70. A zero or missing
    // amount changes nothing.
    if (amount) set(({ balance }) => ({ balance: roundAmount(balance - amount) }));
  },
  // An empty or undefined error is stored as null, so "no error" has one form.
  updateError: (error) => set({ error: error || null }),
  updateNavMenuVisibility: (isNavMenuVisible) => set({ isNavMenuVisible }),
  updateStoresVisibility: (showStoresAs = 'MAP') => set({ showStoresAs }),
  updateFilters: (taskFilters) => set({ taskFilters }),

  showGallery: (galleryImages) => set({ galleryImages, showingGallery: true }),
  hideGallery: () => set({ galleryImages: [], showingGallery: false }),
  showCallCustomerModal: (quest, source = null, schema, batchedQuests = null) =>
    set({ quest, source, schema, batchedQuests, showingCallCustomerModal: true }),
  // Leaves `quest`, `source` and `schema` in place; just the batch is emptied.
  hideCallCustomerModal: () => set({ batchedQuests: [], showingCallCustomerModal: false }),
  showNavigationOptions: (
    quest,
    questsToReturn = [],
    questsToStore = [],
    batchedQuests = null,
    schema,
    schemas,
  ) =>
    set({
      quest,
      questsToReturn,
      questsToStore,
      batchedQuests,
      schema,
      schemas,
      showingNavigationOptions: true,
    }),
  hideNavigationOptions: () => set({ showingNavigationOptions: false }),

  addGeoFence: (identifier, { latitude, longitude }, radius = 500) => {
    const center = { latitude: Number(latitude), longitude: Number(longitude) };
    tracker.addGeofence({ identifier, ...center, radius: radius || 1000 }).catch(() => {});
  },
  // Resolves to false on failure and never rejects, so callers must check the result.
  removeGeoFence: (identifier) =>
    tracker.removeGeofence(identifier).then(
      () => true,
      () => false,
    ),
});
