import { StyleSheet, View } from 'react-native';
import { Carousel } from '@/app-components/carousel/Carousel';
import { CarouselCard } from '@/app-components/carousel/CarouselCard';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { Button } from '../Button';

const ids = testids.orderHandler;

type Props = {
  showBookingButton?: boolean;
  hideConnectButton?: boolean;
  showCheckInPopup?: () => void;
  /** Shows the shifts that can be reserved here. */
  bookingTasks?: () => void;
};

/** Tells a worker who is not checked in what the store's orders are about. */
export function CheckinView(props: Props) {
  const { showBookingButton = false, hideConnectButton = false } = props;
  return (
    <View style={styles.view}>
      <Carousel>
        <CarouselCard
          imageSource={image.img.CarouselCheckin}
          text={strings.carousel_check_in}
          testID={ids.carouselCheckIn}
        />
        <CarouselCard
          imageSource={image.img.CarouselSubstitution}
          text={strings.carousel_check_in_substitution}
          testID={ids.carouselSubstitution}
        />
        <CarouselCard
          imageSource={image.img.CarouselGoodPicking}
          text={strings.carousel_check_in_good_picking}
          testID={ids.carouselPicking}
        />
      </Carousel>
      <View style={styles.buttons}>
        {showBookingButton ? (
          <Button
            text={strings.reserveShift}
            noUppercase
            backgroundColor={color.brand.primary}
            containerStyle={styles.button}
            onPress={props.bookingTasks}
          />
        ) : null}
        {hideConnectButton ? null : (
          <Button
            text={strings.checkin}
            noUppercase
            backgroundColor={showBookingButton ? 'transparent' : color.brand.primary}
            containerStyle={styles.button}
            onPress={props.showCheckInPopup}
            testID={ids.buttonCheckin}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { paddingBottom: 30 },
  buttons: { marginTop: 24, paddingHorizontal: dims.horizontalSpace, gap: 12 },
  button: { marginVertical: 0 },
});
