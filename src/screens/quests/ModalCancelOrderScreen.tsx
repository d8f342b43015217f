import { useEffect } from 'react';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { CancelOrder } from './shared/ModalCancelOrder';

/** The question of the cancel modal as a page of its own. */
export function ModalCancelOrderScreen({ navigation, route }: ScreenProps<'ModalCancelOrder'>) {
  const { params } = route;
  const hasTask = !!params?.task;
  // A link can open any route by its name, and would leave the worker before an empty page.
  useEffect(() => {
    if (!hasTask) navigation.goBack();
  }, [hasTask, navigation]);
  if (!params?.task) return null;
  const onDismiss = params.onDismiss ?? (() => navigation.goBack());
  return <CancelOrder {...params} navigation={navigation} onDismiss={onDismiss} />;
}
