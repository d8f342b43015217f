import { withTimeout } from '@/lib/withTimeout';
import { type FormSchema } from '@/model/Form';
import { DELIVERY_STATUS, type ProgressStatus, type Quest, QUEST_TYPES } from '@/model/Quest';
import { GEOFENCE_STATUS, SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { links } from '@/platform/lifecycle/links';
import { reportReturnStep } from '@/screens/forms/shared/deliveredReport';
import { type ApiResult } from '@/services/api/result';
import { schemaOf } from '@/services/batch/orders';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies, updateQuestInProgressStatus } from '@/utils';
import { directionsUrl } from './mapLinks';
import { getCustomerInfoAddress } from './orderRules';

export type NavigationTrip = {
  quest: Quest;
  questsToReturn?: Quest[];
  /** The orders to collect at the store. */
  questsToStore?: Quest[];
  batchedQuests?: Quest[] | null;
  schema?: FormSchema;
  schemas?: FormSchema[];
};

const REPORT_TIMEOUT_MS = 3000;

/**
 * Reports the start of the leg and opens the navigation app, unless the response says in time that the
 * customer's order is over. Failures are not shown.
 */
export async function startNavigation(trip: NavigationTrip, navigationApp: string): Promise<void> {
  const { quest, questsToReturn, questsToStore } = trip;
  const record = readRecord(quest.id);
  // A trainee only needs directions to the store: there is no order to report on.
  const isTraining = quest.type === QUEST_TYPES.Dummy || !quest.pickingAndDelivery;
  const report = isTraining ? undefined : reportLeg(trip, record, navigationApp);
  if (report && !links.opensOnlyAfterPress) {
    const result = await withTimeout(report, REPORT_TIMEOUT_MS, () => undefined);
    if (result?.error?.isOrderOver) return;
  }

  const isToStore = isTraining || !!questsToReturn?.length || !!questsToStore?.length;
  const destination = isToStore
    ? quest.location
    : getCustomerInfoAddress(quest, record).dropOffLocation;
  links.open(await getDeepLink(navigationApp, destination)).catch(() => {});
}

/** Returns the report of a way to a customer. */
function reportLeg(
  { quest, questsToReturn, questsToStore, batchedQuests, schema, schemas }: NavigationTrip,
  record: SubmissionRecord | undefined,
  navigationApp: string,
): Promise<ApiResult> | undefined {
  const previous = batchedQuests?.find(({ id }) => id === record?.previousQuestId);
  const track = (order: Quest, source: string, backToStore: boolean) =>
    analyticsTaxonomies(order, 'SELECT_BROWSE', source, {
      navigationApp,
      backToStore,
      previousTaskId: record?.previousQuestId,
      previousOrderAddress: previous?.pickingAndDelivery?.customerInfo?.address,
      previousOrderLocation: previous?.pickingAndDelivery?.dropOffLocation,
    });
  const sendStatus = (order: Quest, status: ProgressStatus, updateQuestsByUser: boolean) => {
    const form = schemaOf(order, { schema, schemas });
    if (!form || Object.keys(form).length === 0) return undefined;
    const { ENROUTE_TO_RETURN } = DELIVERY_STATUS;
    const send = status === ENROUTE_TO_RETURN ? reportReturnStep : updateQuestInProgressStatus;
    return send(order, status, form, null, { updateQuestsByUser });
  };

  if (record?.isReady && questsToReturn) {
    for (const order of questsToReturn) {
      track(order, 'BACK_TO_STORE_SCREEN', true);
      void sendStatus(order, DELIVERY_STATUS.ENROUTE_TO_RETURN, order === questsToReturn.at(-1));
      store.dispatch(SubmissionActions.setStartedNavigationReturn(true, order.id));
    }
  } else if (questsToStore?.length) {
    for (const order of questsToStore) {
      void sendStatus(order, DELIVERY_STATUS.DRIVE_TO_STORE, order === questsToStore.at(-1));
      store.dispatch(SubmissionActions.setStartedNavigationToStore(true, order.id));
    }
  } else {
    track(quest, 'ENROUTE_TO_DROPOFF_SCREEN', false);
    const report = sendStatus(quest, DELIVERY_STATUS.ENROUTE_TO_DROPOFF, true);
    // The later ones of the same drive would count as its start.
    if (report && !record?.startedNavigation) noteDeparture(quest, report);
    // The worker passed the customer on the way to another one, and has not missed an arrival.
    if (!record?.startedNavigation && record?.geofenceAtDropoff === GEOFENCE_STATUS.EXIT) {
      store.dispatch(SubmissionActions.setGeofenceAtDropoff(GEOFENCE_STATUS.NONE, quest.id));
    }
    store.dispatch(SubmissionActions.setStartedNavigation(true, quest.id));
    store.dispatch(
      SubmissionActions.removeQuestStatusFlag(SUBMISSION_FLAGS.CLIENT_NOT_AVAILABLE, quest.id),
    );
    return report;
  }
  return undefined;
}

/** Lost until it is answered: the navigation app comes to the front, and the OS may end this one. */
function noteDeparture({ id }: Quest, report: Promise<ApiResult>) {
  const { removeQuestStatusFlag, setQuestStatusFlag } = SubmissionActions;
  const { DEPARTURE_LOST } = SUBMISSION_FLAGS;
  store.dispatch(setQuestStatusFlag(DEPARTURE_LOST, id));
  void report.then(({ error }) => {
    if (!error) store.dispatch(removeQuestStatusFlag(DEPARTURE_LOST, id));
  });
}

const WAZE_SCHEME = 'waze://';

async function getDeepLink(navigationApp: string, point: Coordinates | null | undefined) {
  const destination = `${point?.latitude ?? ''},${point?.longitude ?? ''}`;
  const isWazeInstalled =
    navigationApp === 'Waze' && (await links.canOpen(WAZE_SCHEME).catch(() => false));
  return isWazeInstalled
    ? `${WAZE_SCHEME}?ll=${destination}&navigate=yes`
    : directionsUrl(navigationApp, destination);
}
