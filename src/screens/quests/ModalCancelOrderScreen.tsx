import { useEffect } from 'react';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { CancelOrder } from './shared/ModalCancelOrder';

/** `ModalCancelOrder` as a route. */
export function ModalCancelOrderScreen({ navigation, route }: ScreenProps<'ModalCancelOrder'>) {
  const { params } = route;
  const hasTask = !!params?.task;
  // A deep link can open any route without params, which would leave a blank screen.
  useEffect(() => {
    if (!hasTask) navigation.goBack();
  }, [hasTask, navigation]);
  if (!params?.task) return null;
  const onDismiss = params.onDismiss ?? (() => navigation.goBack());
  return <CancelOrder {...params} navigation={navigation} onDismiss={onDismiss} />;
}
