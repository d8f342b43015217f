/*
 * Runs the arrival button of the delivery map for its three modes: to the store, to a customer and
 * back to the store. A press may first lead to a fast-track alert, then to a check of the
 * position, and ends in a report to the backend and a change of screen, or in an obstacle for the
 * screen to show. Presses, the alert's button and the confirmed geofence reason all go through
 * `runExclusive`. After a wait, the hook checks that the screen is still mounted before it
 * navigates.
 */
import { useRef, useState } from 'react';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type GeofenceProblemsSource } from '@/model/routeParams/delivery';
import { type TaskPageParams } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { removeDropOffFences, geofenceSettingsOf } from '@/services/fences/dropOffFences';
import { findPosition } from '@/services/location/findPosition';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { closeRoutesOver } from '@/services/navigation/taskStack';
import { store } from '@/store/store';
import { UserActions, type UserState } from '@/store/user';
import { reportAtStore, storePosition } from '../shared/dropOff';
import { recordOf, reportAtDropOff, reportBackAtStore } from './legReports';
import { type ArrivalDecision, decideArrival, isAtStore, type Leg } from './mapRules';
import { isCompleteAlert, type ModalFastTrackHandle } from './ModalFastTrack';
import { type FastTrackScore, useFastTrack } from './useFastTrack';
import { useWorkerPosition } from './useWorkerPosition';

/**
 * In seconds, unlike the delay below.
 */
const DROP_OFF_FIX_TIMEOUT_S = 10;

/** Lets the fast-track dialog close before the next one opens. */
const AFTER_ALERT_MS = 500;

/**
 * Whatever stops an arrival and needs a dialog. `farFromStore` is added here because
 * `decideArrival` covers drop-offs only.
 */
type Obstacle = Exclude<ArrivalDecision, { kind: 'arrived' }> | { kind: 'farFromStore' };

/** The arrival button: decides whether the arrival counts, reports it and leaves the map. */
export function useArrival(navigation: ScreenNavigation, leg: Leg, nextParams: TaskPageParams) {
  const { order } = leg;
  const isMounted = useIsMounted();
  const { isBusy, runExclusive } = useExclusive();
  const { position, isLocating, locate } = useWorkerPosition(leg.mode === 'toStore');
  const [postFastTrack] = useFastTrack();
  const fastTrackDialog = useRef<ModalFastTrackHandle>(null);
  const [score, setScore] = useState<FastTrackScore>({});
  const [obstacle, setObstacle] = useState<Obstacle>();
  const [isReporting, setReporting] = useState(false);

  /** The worker may have left meanwhile, or be on a screen over the map. */
  function leaveFor(
    route: 'FormDeliverySummary' | 'FormDeliveryRecomendation' | 'FormDeliveryPickupOrder',
  ) {
    if (!isMounted.current) return;
    closeRoutesOver(navigation, SUBMISSION_STEP.DELIVERY_MAP);
    // The summary does not take the map's place, while the other two routes replace the map.
    if (route === SUBMISSION_STEP.DELIVERY_SUMMARY) navigation.navigate(route, nextParams);
    else navigation.replace(route, nextParams);
  }

  async function arriveAtStore() {
    const located = await locate();
    if (located === 'mocked') showAlert(strings.mocked_gps_title, strings.mocked_gps_message);
    if (located === 'notFound') {
      showAlert(strings.location_not_found_title, strings.location_not_found_body);
    }
    // A string means that no usable position came back; past this line `located` holds
    // coordinates.
    if (typeof located !== 'object') return;
    if (!isAtStore(order, located)) return setObstacle({ kind: 'farFromStore' });
    reportAtStore(leg.batch, nextParams);
    leaveFor(SUBMISSION_STEP.DELIVERY_PICKUP_ORDER);
  }

  // The fences are removed only after the backend has accepted, so a refused arrival can be tried
  // again with them in place. The removal is awaited before the screen changes.
  async function updateStatusAtDropoff() {
    const isAccepted = await reportAtDropOff(leg);
    setReporting(false);
    if (!isAccepted) return;
    await removeDropOffFences(order.id);
    const { DELIVERY_SUMMARY, DELIVERY_RECOMMENDATIONS } = SUBMISSION_STEP;
    leaveFor(order.meta?.brand?.isSummaryEnabled ? DELIVERY_SUMMARY : DELIVERY_RECOMMENDATIONS);
  }

  /** The tracker's last position can be missing or outdated, so "too far" takes a fresh one. */
  async function decideAtDropOff(): Promise<ArrivalDecision> {
    const { user } = store.getState();
    // The user state is one snapshot, but the record and the time are read at each call. A
    // geofence entry recorded during the wait for a fix can therefore turn the second decision
    // into an arrival.
    const decide = (lastLocation: UserState['lastLocation']) =>
      decideArrival(order, recordOf(order), { ...user, lastLocation }, Date.now());
    const decision = decide(user.lastLocation);
    // The other outcomes do not depend on the position, so a fresh fix could not change them.
    if (decision.kind !== 'farAway') return decision;
    setReporting(true);
    const found = await findPosition(DROP_OFF_FIX_TIMEOUT_S);
    setReporting(false);
    // A string is the reason why no fix was found. The first decision stands, including whether
    // the worker may continue, and the dialog can explain the reason.
    if (typeof found === 'string') return { ...decision, noPosition: found };
    storePosition(found);
    const { latitude, longitude, mocked } = found;
    return decide({ latitude, longitude, mocked });
  }

  // A return is reported without any check of the distance.
  async function updateStatus() {
    if (leg.mode === 'return') {
      const onAccepted = () => leaveFor(SUBMISSION_STEP.DELIVERY_SUMMARY);
      return reportBackAtStore(leg, nextParams, onAccepted);
    }
    const decision = await decideAtDropOff();
    // The fix can take seconds; if the map has closed by then, nothing is reported.
    if (!isMounted.current) return;
    if (decision.kind !== 'arrived') return setObstacle(decision);
    // `updateStatusAtDropoff` switches this off again as soon as the backend has answered.
    setReporting(geofenceSettingsOf(order).isEnabled === true);
    await updateStatusAtDropoff();
  }

  /** Resolves to true if an alert opened; the arrival then goes on once it is closed. */
  async function alertIfTooFast() {
    const { startedNavigation, flags } = recordOf(order) ?? {};
    if (!order.meta?.brand?.allowWarnings || !startedNavigation) return false;
    // The drive would be scored from a later report, perhaps at the customer's door.
    if (flags?.includes(SUBMISSION_FLAGS.DEPARTURE_LOST)) return false;
    const userId = order.reservation?.userId ?? '';
    const result = await postFastTrack({ questId: order.id, type: 'FAST_TRACK', userId });
    // A failed request gives undefined and ends here too, so a scoring problem does not hold up
    // the arrival.
    if (!result?.showAlert || !isCompleteAlert(result)) return false;
    setScore(result);
    fastTrackDialog.current?.toggle('opened');
    return true;
  }

  function navigateToGeofenceProblems(source: GeofenceProblemsSource) {
    setObstacle(undefined);
    navigation.navigate(SUBMISSION_STEP.GEOFENCE_PROBLEMS, {
      ...nextParams,
      source,
      // Called later from another screen, outside the button's own run, so it takes `runExclusive`
      // itself. It reports directly, without deciding on the distance again.
      onConfirm: async () => {
        // A reason is valid for one arrival only, so this resets any override that support granted.
        store.dispatch(UserActions.setGeolocationFallback(String(Date.now())));
        await runExclusive(updateStatusAtDropoff);
      },
    });
  }

  return {
    position,
    isBusy,
    isLoading: isLocating || isReporting,
    obstacle,
    dismissObstacle: () => setObstacle(undefined),
    navigateToGeofenceProblems,
    fastTrack: {
      ...score,
      ref: fastTrackDialog,
      // The button's run ended when the alert opened, so this starts a new one. It enters at
      // `updateStatus`, past the scoring, so the same alert does not open twice.
      onPrimaryButtonPress: () => void runExclusive(() => pause(AFTER_ALERT_MS).then(updateStatus)),
    },
    handleAtDropoffButtonPressed: () =>
      void runExclusive(async () => {
        // The trip to the store is settled before the scoring, which concerns the other two modes.
        if (leg.mode === 'toStore') return arriveAtStore();
        if (!(await alertIfTooFast())) await updateStatus();
      }),
  };
}
