import { useEffect, useState } from 'react';
import { Toast, currentToast } from '@/app-components/toast/Toast';
import { type ToastOptions } from '@/app-components/toast/toast.types';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type Navigator } from '@/services/navigation/navigation';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { analyticsTrack, navigateWithParams } from '@/utils';

const source = 'SELECT_RESERVE_SHIFT_MAP';

const FROM_BOTTOM = 20;
/** Until it has been laid out. */
const USUAL_HEIGHT = 144;

/**
 * Invites to book a shift for as long as it makes sense, and leaves with the screen. Answers how
 * much of the screen's end it covers.
 */
export function useBookingBanner(
  isDue: boolean,
  navigation: Navigator,
  { store, brand, userTypeId }: QuestsScreenParams,
): number {
  const [height, setHeight] = useState(USUAL_HEIGHT);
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
      bottomOffset: FROM_BOTTOM,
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
      if (currentToast.get()?.options === banner) Toast.hide();
    };
  }, [isDue, goToReservations]);

  return isDue ? height + FROM_BOTTOM : 0;
}
