import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { type Quest } from '@/model/Quest';
import { markAsSubmitted } from '@/services/batch/endOrder';
import { renewRecords } from '@/services/batch/renewRecords';
import { useSession } from '@/services/session';
import { persistor } from '@/store/store';
import { clearKeptPages } from './shared/questions/keptPages';
import { getLastSubmission, readAttempts, removeAttempts } from './submission/attempts';

/**
 * An order can be taken again after a submission whose response was lost. Only the platform then knows
 * that it was submitted.
 */
async function confirmSubmission(userId: string, order: Quest): Promise<void> {
  const attempts = await readAttempts(userId, order.id);
  const earlier = attempts.filter(
    ({ reservation }) => reservation && reservation !== order.reservation?.date,
  );
  if (earlier.length === 0) return;
  const { data } = await getLastSubmission(order);
  const accepted = earlier.find(
    ({ time, type }) => time === data?.submissionTimestamp && type === order.type,
  );
  if (!accepted) return;
  markAsSubmitted({ ...order, reservation: { date: accepted.reservation } }, accepted.time);
  void persistor.saved().then(() => removeAttempts(userId, order.id));
}

/** Whether the records are ready for the task to open with. */
export function useRenewedRecords(quests: Quest[]): boolean {
  const { userId } = useSession();
  const [isReady, setReady] = useState(false);
  const { renew } = useStable({
    async renew() {
      await Promise.all(quests.map((order) => confirmSubmission(userId, order)));
      renewRecords(quests).forEach(clearKeptPages);
      setReady(true);
    },
  });
  useEffect(() => void renew(), [renew]);
  return isReady;
}
