import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { isBatchReference, isTaskReference, batchQuestIds } from '@/model/references';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiResult, getRequestApiClient, postRequestApiClient } from '@/services/api/clients';
import {
  getPendingQuestsByStoreUser,
  getPendingQuestsNextSlotByStoreUser,
  getQuestById,
} from '@/services/api/graphqlApi';
import { getCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { covers, placeOf } from '../shared/checkinRules';
import { answeredIdOf, type Invitation } from '../shared/invitationRules';
import { lastPosition } from '../shared/position';
import { type CheckinSummary } from '../shared/types';
import { type Desk, tellFailure } from './desk';

const paths = k.api;

/**
 * Where the worker is checked in, as the control tower names it. Nothing for the list of another
 * store: orders are the affair of the list under it.
 */
export async function getRoom({ list }: Desk): Promise<string | null> {
  const record = await getCheckin();
  const { store, cluster } = record;
  if (!store || !covers(record, list.params().store.id)) return null;
  return cluster ? `cluster:${store.clusterId}` : `store:${store.id}`;
}

const vehicleTypeOf = ({ session }: Desk): string =>
  session().shopperDetails?.vehicle?.type || 'na';

export const getActiveInvitations = (userId: string) =>
  getRequestApiClient<Invitation[]>(paths.CONTROL_TOWER_ACTIVE_INVITATIONS(userId));

/** The task or batch that was offered or, with `force`, given to the worker. */
async function getAssignment(
  desk: Desk,
  reference: string,
  more: Record<string, string>,
): Promise<ApiResult<{ data?: Quest | null }> | null> {
  const { list, session } = desk;
  const room = await getRoom(desk);
  if (!room || !isTaskReference(reference)) return null;
  const query = new URLSearchParams({
    storeId: room,
    userTypeId: String(list.params().userTypeId),
    userId: session().userId,
    ...more,
  });
  return getRequestApiClient(`${paths.CONTROL_TOWER_QUEST_WS}${reference}?${query}`);
}

/** The members of its batch, in the batch's own order. */
export async function getMembers(desk: Desk, { batching }: Quest): Promise<Quest[]> {
  const vehicleType = vehicleTypeOf(desk);
  const answers = await Promise.all(
    batchQuestIds(batching?.batchId).map((questId) => getQuestById({ questId }, vehicleType)),
  );
  return answers.flatMap(({ data }) => (data?.id ? [data] : []));
}

export async function getOffered(desk: Desk, reference: string): Promise<Quest | null> {
  if (!isTaskReference(reference)) return null;
  const vehicleType = vehicleTypeOf(desk);
  const quest = isBatchReference(reference)
    ? (await getAssignment(desk, reference, { userVehicleType: vehicleType }))?.data?.data
    : (await getQuestById({ questId: reference }, vehicleType)).data;
  return quest ? { ...quest, batchedQuests: await getMembers(desk, quest) } : null;
}

export const getForced = (desk: Desk, reference: string) =>
  getAssignment(desk, reference, { force: '1' });

export type AnswerKind = 'invitation_accepted' | 'invitation_rejected' | 'invitation_timeout';

const answerPaths: Record<AnswerKind, string> = {
  invitation_accepted: paths.CONTROL_TOWER_ACCEPT_INVITATION,
  invitation_rejected: paths.CONTROL_TOWER_REJECT_INVITATION,
  invitation_timeout: paths.CONTROL_TOWER_TIMEOUT_INVITATION,
};

export const postAnswer = (desk: Desk, quest: Quest, kind: AnswerKind, reason: string) =>
  postRequestApiClient<{ error?: string } | null>(answerPaths[kind], {
    userId: desk.session().userId,
    questId: answeredIdOf(quest),
    metadata: { location: lastPosition(desk), reason },
  });

/** How the day goes at the store; what fails leaves the last numbers standing. */
export async function checkSummary(desk: Desk): Promise<void> {
  const { list, session, set } = desk;
  const { ordersHandler, ordersHandlerSummary, store } = await getCheckin();
  const room = await getRoom(desk);
  if (!ordersHandler || !ordersHandlerSummary || !store || !room) return;
  const { userTypeId } = list.params();
  const [pending, nextSlot, summary] = await Promise.all([
    getPendingQuestsByStoreUser(store.id, userTypeId),
    getPendingQuestsNextSlotByStoreUser(store.id, userTypeId),
    getRequestApiClient<CheckinSummary>(paths.CONTROL_TOWER_USER_SUMMARY(session().userId, room)),
  ]);
  if (summary.data?.users_checked_in === undefined) return;
  set({
    summary: summary.data,
    pendingTasks: pending.data ?? [],
    pendingNextSlotTasks: nextSlot.data ?? [],
  });
}

const ALERT_DELAY_MS = 400;

/** A supervisor gives a task to the worker with this phone number. */
export async function assignTask(desk: Desk, { id }: Quest, phoneNumber: string): Promise<void> {
  const { error, traceId } = await postRequestApiClient(paths.CONTROL_TOWER_ASSIGN, {
    phoneNumber,
    questId: isBatchReference(id) ? id.split(',')[1] : id,
    comment: `Allocating from mobile app by ${desk.session().userId}`,
    ...placeOf(desk.list.params().store),
  });
  // iOS shows no alert while the dialog of the phone number is still closing.
  desk.later(ALERT_DELAY_MS, () =>
    error
      ? tellFailure(error.statusText, traceId)
      : showAlert(strings.done, strings.assigned_task, [{ text: strings.ok }]),
  );
}
