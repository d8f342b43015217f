/*
 * Decides whether the worker may sign straight away or has to confirm a location warning first.
 * `locationCheck` drives the spinner and the modal, and each route to signing ends in `open`,
 * which carries the verdict along until the signature comes back.
 */
import { useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type SignatureParams } from '@/model/routeParams/forms';
import { findPosition, type NoPosition } from '@/services/location/findPosition';
import { openFromPage } from '@/services/navigation/navigation';
import { type SignaturePadProps } from '../fields.types';
import { isNearCustomer } from './isNearCustomer';

type Props = Pick<
  SignaturePadProps,
  'questId' | 'checkLocation' | 'validationDistance' | 'validatedLocationCallback' | 'onChange'
>;

/** Checks the worker's location, then opens the signature screen. */
export function useSigning(props: Props) {
  const [locationCheck, setLocationCheck] = useState<'idle' | 'locating' | 'warning' | NoPosition>(
    'idle',
  );
  // The signature returns after another screen has been open, so `onGoBack` reads the callbacks
  // through this ref and not from the render that opened it.
  const latest = useLatest(props);
  const locationRequests = useLatestRequest();

  const open = (isNear: boolean) => {
    const params: SignatureParams = {
      questId: props.questId,
      onGoBack: (local) => {
        latest.current.validatedLocationCallback?.(isNear);
        latest.current.onChange([{ local, remote: '', meta: {} }]);
      },
    };
    openFromPage('FormDeliverySignature', params);
  };

  const onPressSign = async () => {
    const { checkLocation, validationDistance } = props;
    if (!checkLocation) return open(true);
    const isLatest = locationRequests.begin();
    setLocationCheck('locating');
    const found = await findPosition();
    // If a newer press has begun its own lookup, this result is dropped so that it cannot open a
    // second screen or overwrite the newer state.
    if (!isLatest()) return;
    // A string is the reason why there is no position.
    if (typeof found === 'string') return setLocationCheck(found);
    const isNear = isNearCustomer(found, checkLocation, validationDistance);
    setLocationCheck(isNear ? 'idle' : 'warning');
    if (isNear) open(true);
  };

  return {
    locationCheck,
    onPressSign: () => void onPressSign(),
    onPressContinue: () => {
      setLocationCheck('idle');
      open(false);
    },
    onPressCancel: () => setLocationCheck('idle'),
  };
}
