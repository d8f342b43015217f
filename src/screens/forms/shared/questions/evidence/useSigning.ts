import { useEffect, useRef, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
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
  /** Only the latest press's location request counts. */
  const latestRequest = useRef(0);
  useEffect(() => () => void (latestRequest.current += 1), []);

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
    const requestId = (latestRequest.current += 1);
    setLocationCheck('locating');
    try {
      const found = await getCurrentLocation();
      if (requestId !== latestRequest.current) return;
      setLocationCheck('idle');
      // Location services are off: the worker was prompted and has to press again.
      if (!found) return;
      if (isNearCustomer(found.location, checkLocation, validationDistance)) open(true);
      else setLocationCheck('warning');
    } catch {
      if (requestId === latestRequest.current) setLocationCheck('warning');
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
