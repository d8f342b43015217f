/*
 * Keeps a bottom banner in step with the screen's state and reports how much room it takes. An
 * effect shows the toast and its cleanup takes it down, while the toast's layout event feeds the
 * measured height back into state. Pressing it records the event, hides the toast and opens the
 * booking page.
 */
import { useEffect, useState } from 'react';
import { Toast, currentToast } from '@/app-components/toast/Toast';
import { type ToastOptions } from '@/app-components/toast/toast.types';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { analyticsTrack, openFromPage } from '@/utils';

const source = 'SELECT_RESERVE_SHIFT_MAP';

const BOTTOM_OFFSET = 20;
/** Used until `onLayout` reports the real height. */
const ESTIMATED_HEIGHT = 144;

/**
 * Shows the "book a shift" banner, but not over a sheet, and hides it on unmount. Returns the height
 * it covers, which stays the same under the sheet.
 */
export function useBookingBanner(
  isVisible: boolean,
  hasSheet: boolean,
  { store, brand, userTypeId }: QuestsScreenParams,
): number {
  const [height, setHeight] = useState(ESTIMATED_HEIGHT);
  // The effect depends on this callback; a new function on each render would take the banner down
  // and show it again.
  const { goToReservations } = useStable({
    goToReservations() {
      analyticsTrack(source, { source, userType: userTypeId });
      Toast.hide();
      openFromPage('BookReservationsScreen', { selectedStore: { store, brand } });
    },
  });

  useEffect(() => {
    if (!isVisible || hasSheet) return;
    const banner: ToastOptions = {
      type: 'banner',
      position: 'bottom',
      bottomOffset: BOTTOM_OFFSET,
      autoHide: false,
      props: {
        title: strings.bannerBookShifts,
        description: strings.bannerBookShiftsDescription,
        linkText: strings.bannerBookShiftsLink,
        type: 'dark',
        illustration: image.img.ReservationCalendarBlue,
        testID: testids.questScreen.reservationBanner,
        onPress: goToReservations,
        onLayout: ({ nativeEvent }) => setHeight(nativeEvent.layout.height),
      },
    };
    Toast.show(banner);
    return () => {
      // Another toast may have replaced the banner by now. Comparing the options by identity
      // leaves that one up.
      if (currentToast.get()?.options === banner) Toast.hide();
    };
  }, [isVisible, hasSheet, goToReservations]);

  // Until the first layout event this gives 144 + 20 = 164.
  return isVisible ? height + BOTTOM_OFFSET : 0;
}
