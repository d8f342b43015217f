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

/** Opens the signature screen, after a look at where the worker stands. */
export function useSigning(props: Props) {
  const [locationCheck, setLocationCheck] = useState<'idle' | 'seeking' | 'warning'>('idle');
  const latest = useLatest(props);
  /** Each press looks anew, and only the newest look counts. */
  const turn = useRef(0);
  useEffect(() => () => void (turn.current += 1), []);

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
    const mine = (turn.current += 1);
    setLocationCheck('seeking');
    try {
      const found = await getCurrentLocation();
      if (mine !== turn.current) return;
      setLocationCheck('idle');
      // With location services off the worker was asked for them, and starts again.
      if (!found) return;
      if (isNearCustomer(found.location, checkLocation, validationDistance)) open(true);
      else setLocationCheck('warning');
    } catch {
      if (mine === turn.current) setLocationCheck('warning');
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
