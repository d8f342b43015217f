import { useEffect, useState } from 'react';
import { type IsLatest, useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type Quest } from '@/model/Quest';
import { isRefusal } from '@/services/api/result';
import { adoptProgress } from '@/services/batch/adoptProgress';
import { markAsSubmitted } from '@/services/batch/endOrder';
import { renewRecords } from '@/services/batch/renewRecords';
import { isRetaken } from '@/services/batch/workLeft';
import { questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';
import { useSession } from '@/services/session';
import { readAttempts, storeAttempts } from '@/services/submission/attempts';
import { readRecord } from '@/store/readRecord';
import { persistor } from '@/store/store';
import { type LoadFailure } from './restoreSubmission';
import { clearKeptPages } from './shared/questions/keptPages';
import { getLastSubmission } from './submission/getLastSubmission';

type Renewal = { kind: 'loading' } | { kind: 'failed'; failure: LoadFailure } | { kind: 'ready' };

/**
 * An order can be taken again after a submission whose response was lost. Only the platform then knows
 * that it was submitted. Resolves to the failure if the platform could not be asked.
 */
async function confirmSubmission(
  userId: string,
  order: Quest,
  isLatest: IsLatest,
): Promise<LoadFailure | undefined> {
  // Any other task keeps its record, whatever the response would be.
  if (!questIsPickingAndDeliveryLayout(order)) return undefined;
  const attempts = await readAttempts(userId, order.id);
  const isNew = isRetaken(order, readRecord(order.id));
  const isEarlier = ({ reservation }: (typeof attempts)[number]) =>
    isNew || (!!reservation && reservation !== order.reservation?.date);
  if (!attempts.some(isEarlier)) return undefined;
  const { data, error, traceId } = await getLastSubmission(order);
  // Opened again since, the order may be in progress.
  if (!isLatest()) return undefined;
  // Refused if there is no submission.
  if (error && !isRefusal(error)) return { ...error, traceId };
  const accepted = attempts
    .filter(isEarlier)
    .find(({ time, type }) => time === data?.submissionTimestamp && type === order.type);
  if (accepted) {
    markAsSubmitted({ ...order, reservation: { date: accepted.reservation } }, accepted.time);
  }
  // Otherwise every opening would ask again.
  const current = attempts.filter((attempt) => !isEarlier(attempt));
  void persistor.saved().then(() => storeAttempts(userId, order.id, current));
  return undefined;
}

/** Prepares the records that the task opens with. */
export function useRenewedRecords(quests: Quest[]) {
  const { userId, addGeoFence } = useSession();
  const [renewal, setRenewal] = useState<Renewal>({ kind: 'loading' });
  const loads = useLatestRequest();
  const { renew } = useStable({
    async renew() {
      const isLatest = loads.begin();
      setRenewal({ kind: 'loading' });
      const checks = quests.map((order) => confirmSubmission(userId, order, isLatest));
      const failure = (await Promise.all(checks)).find((each) => each !== undefined);
      if (!isLatest()) return;
      if (failure) return setRenewal({ kind: 'failed', failure });
      renewRecords(quests).forEach(clearKeptPages);
      adoptProgress(quests, addGeoFence);
      setRenewal({ kind: 'ready' });
    },
  });
  useEffect(() => void renew(), [renew]);
  return { renewal, onPressRetry: () => void renew() };
}
