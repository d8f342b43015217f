/*
 * Shows the picking list as a form section whose title, right-hand header element and extra back
 * step come from the route params.
 */
import { useLayoutEffect } from 'react';
import { useTaskHeader } from '@/screens/forms/shared/useTaskHeader';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { PickingProductsList } from './PickingProductsList';

/** The picking list under a form page's header, without the order drawer. */
export function FormSection({ navigation, route }: ScreenProps<'FormSection'>) {
  const { quest, title, headerRight, onGoBack } = route.params;
  useTaskHeader(navigation, {
    quest,
    title,
    // The optional callback runs first, while this screen is still on the stack.
    goBack: () => {
      onGoBack?.();
      navigation.goBack();
    },
  });
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => headerRight }),
    [navigation, headerRight],
  );
  return <PickingProductsList navigation={navigation} route={route} />;
}
