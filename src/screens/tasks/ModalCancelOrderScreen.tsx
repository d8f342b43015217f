import { CancelOrder, type ModalCancelOrderProps } from '@/components/tasks/ModalCancelOrder';
import { type ScreenProps } from '@/services/screen.types';

/** The question of the cancel modal as a page of its own. */
export function ModalCancelOrderScreen({ navigation, route }: ScreenProps<ModalCancelOrderProps>) {
  const { params } = route;
  if (!params?.task) return null;
  const onDismiss = params.onDismiss ?? (() => navigation.goBack());
  return <CancelOrder {...params} navigation={navigation} onDismiss={onDismiss} />;
}
