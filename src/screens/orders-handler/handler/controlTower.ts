/*
 * Talks to the control tower and the quest API for one task list: it loads offered and forced
 * tasks, sends replies to invitations, refreshes the daily summary and assigns tasks. The room
 * lookup decides whether this list speaks for the current check-in. Where it gives null,
 * assignment and summary requests are not sent, so that lists stacked on each other don't handle
 * the same orders twice. Most functions hand their result to the caller; only the summary is
 * written to the shared state.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { isBatchReference, isTaskReference, batchQuestIds } from '@/model/references';
import { showAlert } from '@/platform/dialogs/alert';
import {
  getRequestApiClient,
  postQuestRequestApiClient,
  postRequestApiClient,
} from '@/services/api/clients';
import {
  getPendingQuestsByStoreUser,
  getPendingQuestsNextSlotByStoreUser,
  getQuestById,
} from '@/services/api/graphqlApi';
import { requireValidBody } from '@/services/api/responseChecks';
import { getCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { openStoreLists } from '@/services/navigation/taskStack';
import { covers, checkinTargetOf } from '../shared/checkinRules';
import { replyQuestIdOf, type Invitation } from '../shared/invitationRules';
import { lastPosition } from '../shared/position';
import { type CheckinSummary } from '../shared/types';
import { type OrdersHandlerContext, showErrorAlert } from './context';

const paths = k.api;

/**
 * The control tower's room name for the current check-in. Null if another list handles the orders:
 * the topmost open one that the check-in covers. At a cluster, that can be several.
 */
export async function getRoom({ list }: OrdersHandlerContext): Promise<string | null> {
  const record = await getCheckin();
  const { store, cluster } = record;
  const { id } = list.params().store;
  // Takes the last open list that the check-in covers. If a cluster covers stores 10 and 20 and
  // the open lists are 10, 20 and 99, this is 20: list 20 gets the room and list 10 gets null. If
  // no open list is covered, the list's own id is used.
  const topmost = openStoreLists().findLast((storeId) => covers(record, storeId)) ?? id;
  if (!store || !covers(record, id) || topmost !== id) return null;
  // A cluster's room needs `clusterId`, because the placeholder store has the same `id` for every
  // cluster.
  return cluster ? `cluster:${store.clusterId}` : `store:${store.id}`;
}

/**
 * `||` rather than `??`, so an empty vehicle type also becomes 'na'.
 */
const vehicleTypeOf = ({ session }: OrdersHandlerContext): string =>
  session().shopperDetails?.vehicle?.type || 'na';

/**
 * Checks at run time that the body is a list, which the type argument alone cannot ensure.
 */
export const getActiveInvitations = async (userId: string) =>
  requireValidBody(
    await getRequestApiClient<Invitation[]>(paths.CONTROL_TOWER_ACTIVE_INVITATIONS(userId)),
    Array.isArray,
  );

/** Fetches an offered task or batch or, with `force`, a force-assigned one. Null if not sent. */
async function getAssignment(
  context: OrdersHandlerContext,
  reference: string,
  extraQuery: Record<string, string>,
): Promise<{ quest: Quest | null } | null> {
  const { list, session } = context;
  const room = await getRoom(context);
  // A plain null means that no request went out. A request that brought no task gives an object
  // with a null `quest`, so callers can tell the two apart.
  if (!room || !isTaskReference(reference)) return null;
  // Despite its name, `storeId` carries the whole room name, such as `store:12`.
  const query = new URLSearchParams({
    storeId: room,
    userTypeId: String(list.params().userTypeId),
    userId: session().userId,
    ...extraQuery,
  });
  const { data: body } = await getRequestApiClient<Quest & { data?: Quest | null }>(
    `${paths.CONTROL_TOWER_QUEST_WS}${reference}?${query}`,
  );
  // The task is either wrapped in `data` or is the body itself.
  return { quest: body?.data ?? (body?.id ? body : null) };
}

/** In batch order. Members that fail to load are omitted. */
export async function getBatchMembers(
  context: OrdersHandlerContext,
  { batching }: Quest,
): Promise<Quest[]> {
  const vehicleType = vehicleTypeOf(context);
  // The members load in parallel, and `Promise.all` keeps the order of the ids whichever response
  // comes first.
  const responses = await Promise.all(
    batchQuestIds(batching?.batchId).map((questId) => getQuestById({ questId }, vehicleType)),
  );
  return responses.flatMap(({ data }) => (data?.id ? [data] : []));
}

export async function getOfferedQuest(
  context: OrdersHandlerContext,
  reference: string,
): Promise<Quest | null> {
  if (!isTaskReference(reference)) return null;
  const vehicleType = vehicleTypeOf(context);
  // A batch comes from the control tower and therefore needs a room. A single task comes straight
  // from the quest API and loads without one.
  const quest = isBatchReference(reference)
    ? (await getAssignment(context, reference, { userVehicleType: vehicleType }))?.quest
    : (await getQuestById({ questId: reference }, vehicleType)).data;
  if (!quest) return null;
  const batchedQuests = await getBatchMembers(context, quest);
  return { ...quest, batchedQuests };
}

/**
 * Unlike `getOfferedQuest`, this keeps the wrapper object and loads no batch members.
 */
export const getForcedAssignment = (context: OrdersHandlerContext, reference: string) =>
  getAssignment(context, reference, { force: '1' });

export type ReplyKind = 'invitation_accepted' | 'invitation_rejected' | 'invitation_timeout';

/**
 * The `Record` type makes the compiler demand a path for each new kind of reply.
 */
const replyPaths: Record<ReplyKind, string> = {
  invitation_accepted: paths.CONTROL_TOWER_ACCEPT_INVITATION,
  invitation_rejected: paths.CONTROL_TOWER_REJECT_INVITATION,
  invitation_timeout: paths.CONTROL_TOWER_TIMEOUT_INVITATION,
};

export const postInvitationReply = (
  context: OrdersHandlerContext,
  quest: Quest,
  kind: ReplyKind,
  reason: string,
) =>
  postRequestApiClient<{ error?: string } | null>(replyPaths[kind], {
    userId: context.session().userId,
    questId: replyQuestIdOf(quest),
    metadata: { location: lastPosition(context), reason },
  });

/** Refreshes the store's daily summary. If that request fails, the previous numbers stay. */
export async function checkSummary(context: OrdersHandlerContext): Promise<void> {
  const { list, session, set } = context;
  const { ordersHandler, ordersHandlerSummary, store } = await getCheckin();
  const room = await getRoom(context);
  // Needs a check-in with both order handling and the summary turned on, and a list that speaks
  // for its room.
  if (!ordersHandler || !ordersHandlerSummary || !store || !room) return;
  const { userTypeId } = list.params();
  const [pending, nextSlot, summary] = await Promise.all([
    getPendingQuestsByStoreUser(store.id, userTypeId),
    getPendingQuestsNextSlotByStoreUser(store.id, userTypeId),
    getRequestApiClient<CheckinSummary>(paths.CONTROL_TOWER_USER_SUMMARY(session().userId, room)),
  ]);
  // Tests for undefined and not for a falsy value, as 0 checked-in users is a valid answer. A
  // failed task lookup does not stop the update; it just empties its own list.
  if (summary.data?.users_checked_in === undefined) return;
  set({
    summary: summary.data,
    pendingTasks: pending.data ?? [],
    pendingNextSlotTasks: nextSlot.data ?? [],
  });
}

const ALERT_DELAY_MS = 400;

/** Supervisors only: assigns the task to the worker with this phone number. */
export async function assignTask(
  context: OrdersHandlerContext,
  { id }: Quest,
  phoneNumber: string,
): Promise<void> {
  // For a batch, the part after the first comma is sent: an id like `x,12,13` would give `12`. The
  // result appears through `schedule`, so it is dropped if the list unmounts first.
  const { error, traceId } = await postQuestRequestApiClient(paths.CONTROL_TOWER_ASSIGN, {
    phoneNumber,
    questId: isBatchReference(id) ? id.split(',')[1] : id,
    comment: `Allocating from mobile app by ${context.session().userId}`,
    ...checkinTargetOf(context.list.params().store),
  });
  // iOS drops an alert shown while the phone number modal is still closing.
  context.schedule(ALERT_DELAY_MS, () =>
    error
      ? showErrorAlert(error.statusText, traceId)
      : showAlert(strings.done, strings.assigned_task, [{ text: strings.ok }]),
  );
}
