import { createLiveState } from '@/lib/liveState';

/** Whether an offer or an assigned order is on screen. */
export const openOffer = createLiveState({ isOpen: false });
