import { useEffect, useState } from 'react';
import { useTour } from '@/app-components/tour/useTour';
import { k, storage } from '@/utils';

export const BATCH_STATE_TOUR = {
  /** Until the storage has answered. */
  IDLE: 'BATCH_TOUR_IDLE',
  /** The welcome modal is showing. */
  IN_PROGRESS: 'BATCH_TOUR_INPROGRESS',
  START: 'BATCH_TOUR_START',
  END: 'BATCH_TOUR_END',
  /** Already offered since the last login, or not a batch. */
  LIMIT: 'BATCH_TOUR_LIMIT',
} as const;

const { IDLE, IN_PROGRESS, START, END, LIMIT } = BATCH_STATE_TOUR;

type TourState = (typeof BATCH_STATE_TOUR)[keyof typeof BATCH_STATE_TOUR];

async function isFirstBatch() {
  const key = k.storageKeys.INSTRUCTIONS_BATCHING_SHOWED;
  if (await storage.get(key)) return false;
  await storage.set(key, 'true');
  return true;
}

/** Offers the tour of the batch screen once per login. */
export function useBatchTour(isBatch: boolean) {
  const [state, setState] = useState<TourState>(isBatch ? IDLE : LIMIT);
  const tour = useTour({ onStop: () => setState(END) });

  useEffect(() => {
    if (isBatch) void isFirstBatch().then((isFirst) => setState(isFirst ? IN_PROGRESS : LIMIT));
  }, [isBatch]);

  const start = () => {
    setState(START);
    tour.start();
  };
  return { start, isInProgress: state === IN_PROGRESS, isDone: state === LIMIT || state === END };
}
