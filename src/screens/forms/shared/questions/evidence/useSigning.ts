import { useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type SignatureParams } from '@/model/routeParams/forms';
import { getCurrentLocation } from '@/services/location/location';
import { openFromPage } from '@/services/navigation/navigation';
import { type SignaturePadProps } from '../fields.types';
import { isNearCustomer } from './isNearCustomer';

type Props = Pick<
  SignaturePadProps,
  'questId' | 'checkLocation' | 'validationDistance' | 'validatedLocationCallback' | 'onChange'
>;

/** Checks the worker's location, then opens the signature screen. */
export function useSigning(props: Props) {
  const [locationCheck, setLocationCheck] = useState<'idle' | 'locating' | 'warning'>('idle');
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
    try {
      const found = await getCurrentLocation();
      if (!isLatest()) return;
      setLocationCheck('idle');
      // Location services are off: the worker was prompted and has to press again.
      if (!found) return;
      if (isNearCustomer(found.location, checkLocation, validationDistance)) open(true);
      else setLocationCheck('warning');
    } catch {
      if (isLatest()) setLocationCheck('warning');
    }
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
