import { useEffect } from 'react';
import { Toast, toastOnScreen } from '@/app-components/toast/Toast';
import { type ToastOptions } from '@/app-components/toast/toast.types';
import { strings } from '@/locales';
import { type Navigator } from '@/services/navigation';
import { type QuestsScreenParams } from '@/services/tasks/types';
import { useStable } from '@/services/useStable';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { analyticsTrack, navigateWithParams } from '@/utils';

const source = 'SELECT_RESERVE_SHIFT_MAP';

/** Invites to book a shift for as long as it makes sense, and leaves with the screen. */
export function useBookingBanner(
  isDue: boolean,
  navigation: Navigator,
  { store, brand, userTypeId }: QuestsScreenParams,
): void {
  const { goToReservations } = useStable({
    goToReservations() {
      analyticsTrack(source, { source, userType: userTypeId });
      Toast.hide();
      navigateWithParams(navigation, 'BookReservationsScreen', { selectedStore: { store, brand } });
    },
  });

  useEffect(() => {
    if (!isDue) return;
    const banner: ToastOptions = {
      type: 'banner',
      position: 'bottom',
      bottomOffset: 20,
      autoHide: false,
      props: {
        title: strings.bannerBookShifts,
        description: strings.bannerBookShiftsDescription,
        linkText: strings.bannerBookShiftsLink,
        type: 'dark',
        illustration: image.img.ReservationCalendarBlue,
        testID: testids.questScreen.reservationBanner,
        onPress: goToReservations,
      },
    };
    Toast.show(banner);
    return () => {
      if (toastOnScreen.get()?.options === banner) Toast.hide();
    };
  }, [isDue, goToReservations]);
}
