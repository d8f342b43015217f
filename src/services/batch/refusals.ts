import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { SUBMISSION_STEP } from '@/model/Submission';
import { getQuestById } from '@/services/api/graphqlApi';
import { type ApiError, type ApiResult, isRefusal } from '@/services/api/result';
import { withTraceId } from '@/services/format/formatters';
import { getCurrentRoute } from '@/services/navigation/navigation';
import { questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { showOver } from './endOrder';
import { standingOf, workLeft } from './workLeft';

/** Asks the platform how an order stands if it has refused a report or a submission about it. */
export async function standingAfter(error: ApiError, order: Quest) {
  // Other tasks need no reservation, and are open until they are submitted.
  if (!isRefusal(error) || !questIsPickingAndDeliveryLayout(order)) return 'expected';
  return askStanding(order);
}

async function askStanding(order: Quest) {
  const { data } = await getQuestById({ questId: order.id });
  const userId = order.reservation?.userId ?? store.getState().submission.ownerId;
  return data ? standingOf(data, userId) : 'expected';
}

/** Resolves to whether the platform says that the order is over, which the worker is then told. */
export async function endIfOver(order: Quest): Promise<boolean> {
  const standing = await askStanding(order);
  // The worker may have learned it from a refused report meanwhile.
  if (standing !== 'expected' && !hasEnded(order)) showOver(order, standing);
  return standing !== 'expected';
}

const hasEnded = (order: Quest) => workLeft(order, readRecord(order.id)) === 'nothing';

/**
 * Call with the response to every report about an order. If it was refused because nothing is expected
 * of the worker any more, they are told once and go on with what is left. The error is then marked
 * with `isOrderOver`, and needs no alert of its own.
 */
export async function endIfRefused<Data>(
  order: Quest,
  result: ApiResult<Data>,
): Promise<ApiResult<Data>> {
  if (!result.error || result.error.isOrderOver) return result;
  const standing = await standingAfter(result.error, order);
  if (standing === 'expected') return result;
  // A late report about an order that has ended here already, or is just being submitted.
  const isKnown = hasEnded(order) || getCurrentRoute()?.name === SUBMISSION_STEP.FORM_SUBMISSION;
  if (!isKnown) showOver(order, standing);
  return { ...result, error: { ...result.error, isOrderOver: true } };
}

/** What to tell a worker whose report failed. Only a fault of the network is worth checking. */
export const failureTextOf = (error: ApiError): string =>
  isRefusal(error) ? strings.errorMessage : strings.networkErrorUpdateStatus;

/** The error text of a report that has to be repeated. Repeating a refused one would not help. */
export const textIfLost = ({ error, traceId }: ApiResult): string | undefined =>
  error && !isRefusal(error) ? withTraceId(error.statusText, traceId) : undefined;
