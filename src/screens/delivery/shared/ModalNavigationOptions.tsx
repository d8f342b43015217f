/*
 * Offers Google Maps or Waze for a trip, and makes the choice itself when a preferred app is in
 * storage. A press and a stored preference both go through `choose`, which starts navigation and
 * then dismisses the sheet.
 */
import { useEffect } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { k, storage } from '@/utils';
import { ChoiceButton, ChoiceSheet } from './ChoiceSheet';
import { type NavigationTrip, startNavigation } from './startNavigation';

type Props = NavigationTrip & { onDismiss: () => void };

/** Lets the worker pick the navigation app for the next leg. Opened by `showNavigationOptions`. */
export function ModalNavigationOptions({ onDismiss, ...trip }: Props) {
  const { isBusy, runExclusive } = useExclusive();
  // `choose` must keep its identity between renders: the effect below depends on it, and a new
  // function each time would read the preference and start navigation again.
  const { choose } = useStable({
    // `onDismiss` waits for `startNavigation`, so the sheet stays open until that has finished.
    choose: (navigationApp: string) =>
      void runExclusive(() => startNavigation(trip, navigationApp).then(onDismiss)),
  });

  useEffect(() => {
    void storage.get(k.storageKeys.NAVIGATION_PREF).then((preferred) => {
      if (preferred) choose(preferred);
    });
  }, [choose]);

  return (
    <ChoiceSheet title={strings.select_your_favorite} onDismiss={onDismiss}>
      <ChoiceButton
        text="Google Maps"
        image={image.icon.Maps}
        isLoading={isBusy}
        onPress={() => choose('Google')}
        testID={testids.delivery.googleMaps}
      />
      <ChoiceButton
        text="Waze"
        image={image.icon.Waze}
        isLoading={isBusy}
        onPress={() => choose('Waze')}
        testID={testids.delivery.waze}
      />
    </ChoiceSheet>
  );
}
