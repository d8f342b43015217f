/*
 * Holds the state of the address correction screen: the worker's position, the address chosen so
 * far and the saving of it. An address starts from a search prediction or a point on the map, and
 * onRoute later adds distance, duration and summary to it. Saving posts it first, and only after
 * success stores it in the submission, moves the geofences, forgets the visit if one had begun and
 * navigates back. The place lookups share one request tracker, so that a slow answer cannot
 * overwrite a newer choice.
 */
import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { CORRECT_ADDRESS_SOURCES } from '@/model/routeParams/delivery';
import { GEOFENCE_STATUS, SUBMISSION_STEP, type SuggestedAddress } from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { showAlert } from '@/platform/dialogs/alert';
import { removeDropOffFences, geofenceSettingsOf } from '@/services/fences/dropOffFences';
import { alertNoPosition } from '@/services/location/findPosition';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { closeRoutesOver, depthOf } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';
import { useAppDispatch } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { SubmissionActions } from '@/store/submission/actions';
import { getCurrentLocation, k } from '@/utils';
import { showFailureAlert } from '../shared/failureAlert';
import { forgetVisit } from '../shared/forgetVisit';
import { type DrivingRoute } from '../shared/mapsApi';
import { deliveryMapParams } from '../shared/orderRules';
import { getPlaceLocation, postAddressSuggestion, type Prediction } from './addressApi';

/**
 * A suggestion refused with this HTTP status gets its own message; other failures pass undefined
 * in its place.
 */
const OUTSIDE_STORE_LIMITS = 422;

/**
 * Looks up the position once, on mount. isLocating ends on success and on failure alike, so the
 * screen does not keep loading when there is no position.
 */
function useInitialPosition() {
  const [state, setState] = useState<{ isLocating: boolean; position?: Coordinates }>({
    isLocating: true,
  });
  useEffect(() => {
    // A rejected lookup becomes null, which keeps it apart from undefined: undefined alone raises
    // the alert below, while both leave the position unset.
    void getCurrentLocation()
      .catch(() => null)
      .then((result) => {
        setState({ isLocating: false, position: result?.location });
        if (result === undefined) alertNoPosition('off');
      });
  }, []);
  return state;
}

export function useAddressCorrection({ navigation, route }: ScreenProps<'FormSearchAdress'>) {
  const { params } = route;
  const { quest, source } = params;
  const { addGeoFence } = useSession();
  const dispatch = useAppDispatch();
  const { isBusy, runExclusive } = useExclusive();
  const placeRequests = useLatestRequest();
  const { isLocating, position } = useInitialPosition();
  const [address, setAddress] = useState<SuggestedAddress>();

  // Centres the quest's drop-off fences on the new address and resets the recorded geofence status
  // and time, which described the old one. Nothing is touched when the quest has geofencing
  // disabled.
  async function moveGeofences(center: Coordinates) {
    const { isEnabled, radius, nearGeofenceRadius } = geofenceSettingsOf(quest);
    if (!isEnabled) return;
    // Awaited so that the removal for this quest is over before new fences are added for the same
    // quest.
    await removeDropOffFences(quest.id);
    addGeoFence(k.PREFIX_GEOFENCE + quest.id, center, radius ?? undefined);
    // The second, near fence is optional: a radius that is null, undefined or 0 adds none.
    if (nearGeofenceRadius && nearGeofenceRadius > 0) {
      addGeoFence(k.PREFIX_NEARGEOFENCE + quest.id, center, nearGeofenceRadius);
    }
    dispatch(SubmissionActions.setGeofenceAtDropoff(GEOFENCE_STATUS.NONE, quest.id));
    dispatch(SubmissionActions.setGeofenceTimestamp(quest.id, null));
  }

  // Picks the way back. Geofence problems lead to the map; a worker who was at the door returns to
  // the door screen still in the stack; in other cases the screen just goes back one step.
  function returnToOpener(wasAtDoor: boolean) {
    if (source === CORRECT_ADDRESS_SOURCES.GEOFENCE_PROBLEMS) {
      return navigation.navigate(SUBMISSION_STEP.DELIVERY_MAP, deliveryMapParams(params));
    }
    // Both lead to the new address. The PIN screens over them belong to the old one.
    const { DELIVERY_RECOMMENDATIONS, DELIVERY_SUMMARY } = SUBMISSION_STEP;
    // The recommendations screen is tried before the summary, and one that is not in the stack is
    // skipped. When wasAtDoor is false nothing matches, so goBack is used.
    const door = [DELIVERY_RECOMMENDATIONS, DELIVERY_SUMMARY].find(
      (route) => wasAtDoor && depthOf(navigation, route) > 0,
    );
    if (door) closeRoutesOver(navigation, door);
    else navigation.goBack();
  }

  async function save() {
    if (!address) return;
    // A place lookup still in flight would otherwise replace the address on screen while the
    // earlier one is being saved.
    placeRequests.cancel();
    const result = await postAddressSuggestion(quest, address, source, position);
    // Returns before the store or the fences change, so a refused address leaves the submission as
    // it was and the worker can try again.
    if (result.error) {
      const isTooFar = result.error.statusCode === OUTSIDE_STORE_LIMITS;
      return showFailureAlert(quest, result, isTooFar ? strings.unprocessable_entity : undefined);
    }
    dispatch(SubmissionActions.setAddressSuggested(address, quest.id));
    // Here the caller's callback takes over with the answers given so far. The fences stay where
    // they are, the visit is not forgotten and this hook does not navigate.
    if (params.correctAndDeliver) {
      return params.onConfirmAction?.(params.geofenceProblemsAnswer ?? {});
    }
    await moveGeofences(address.dropOffLocation);
    // Read before forgetVisit is called, so that returnToOpener still learns whether the worker
    // had been at the door.
    const { atDropOff: wasAtDoor = false, pickedOut } = readRecord(quest.id) ?? {};
    // The drawer also leads here from the store, where no drive begins.
    if (wasAtDoor || pickedOut) forgetVisit(quest, params.schema);
    // The awaits above take time, and the worker may have left this screen meanwhile; navigating
    // then would act on another screen.
    if (navigation.isFocused()) returnToOpener(wasAtDoor);
  }

  // Resolves the prediction to a point, then makes it the address. The result counts only if no
  // later choice, map tap or save has superseded the request.
  async function choosePlace({ description, place_id: placeId }: Prediction) {
    const isLatest = placeRequests.begin();
    const dropOffLocation = await getPlaceLocation(placeId);
    // Checked before the missing location, so an outdated lookup that failed shows no alert.
    if (!isLatest()) return;
    if (!dropOffLocation) return showAlert(strings.errorTitle, strings.errorMessage);
    // The same place again keeps its route, since an unchanged point requests no new one.
    setAddress((chosen) =>
      chosen?.placeId === placeId ? chosen : { summary: description, placeId, dropOffLocation },
    );
  }

  return {
    address,
    position,
    isLoading: isLocating || isBusy,
    onChoosePlace: (prediction: Prediction) => void choosePlace(prediction),
    // A tapped point replaces the whole address, so the summary and placeId of an earlier search
    // do not stay attached to it.
    onChoosePoint(dropOffLocation: Coordinates) {
      placeRequests.cancel();
      setAddress({ dropOffLocation });
    },
    onRoute({ distance, duration, legs }: DrivingRoute) {
      const routeSummary = legs[0]?.end_address;
      // Merges into the current address and keeps undefined as it is, so a route alone never
      // creates an address.
      setAddress((chosen) => chosen && { ...chosen, distance, duration, routeSummary });
    },
    onPressSave: () => void runExclusive(save),
  };
}
