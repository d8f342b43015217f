import { DrawerActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStable } from '@/lib/useStable';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

/** Makes the header's menu button call `onPress` and toggle the order drawer. */
export function useDrawerButton(navigation: ScreenNavigation, onPress: () => void): void {
  const { toggleDrawer } = useStable({
    toggleDrawer() {
      onPress();
      navigation.dispatch(DrawerActions.toggleDrawer());
    },
  });
  useEffect(() => navigation.setParams({ toggleDrawer }), [navigation, toggleDrawer]);
}

/** Lets the drawer open with the order that the step shows, and without one, with the first. */
export function useDrawerOrder(navigation: ScreenNavigation, shownOrderId: string | undefined) {
  useEffect(() => navigation.setParams({ shownOrderId }), [navigation, shownOrderId]);
}
