/*
 * Lays out the invitation to check in: a picture carousel above up to two buttons. The view holds
 * no state and does no work of its own; the flags choose what is drawn and how, and presses go
 * straight to the parent's callbacks. With no flags set, it shows the carousel and the check-in
 * button.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Carousel } from '@/app-components/carousel/Carousel';
import { CarouselCard } from '@/app-components/carousel/CarouselCard';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';

const ids = testids.orderHandler;

type CheckinViewProps = {
  /** Hides the carousel to make room for other content. */
  isCompact?: boolean;
  /**
   * Also demotes the check-in button: its background goes from the brand colour to a neutral one,
   * and its bottom margin from 30 to 16.
   */
  showBookingButton?: boolean;
  /**
   * Independent of the booking flag, so both buttons, either one or neither can show.
   */
  hideConnectButton?: boolean;
  showCheckInPopup?: () => void;
  bookingTasks?: () => void;
};

/** The check-in carousel and buttons. */
export function CheckinView(props: CheckinViewProps) {
  const { showBookingButton, hideConnectButton } = props;
  return (
    <View style={props.isCompact ? styles.brief : styles.view}>
      {props.isCompact ? null : <Pictures />}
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
          backgroundColor={showBookingButton ? color.neutral.x100 : color.brand.primary}
          containerStyle={[styles.button, showBookingButton ? styles.secondary : styles.alone]}
          onPress={props.showCheckInPopup}
          testID={ids.buttonCheckin}
        />
      )}
    </View>
  );
}

/** Scrolls on a short screen, so that the buttons stay visible. */
function Pictures() {
  return (
    <ScrollView style={styles.pictures}>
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
    </ScrollView>
  );
}

/**
 * A scroll view grows by default, so `flexGrow: 0` keeps the pictures at their content height and
 * lets the whole group sit centred. Later styles in an array win, which is how `secondary` and
 * `alone` replace the zero bottom margin of `button`.
 */
const styles = StyleSheet.create({
  brief: { alignItems: 'center' },
  view: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', alignItems: 'center' },
  pictures: { flexGrow: 0 },
  button: { width: '90%', height: 48, marginTop: 16, marginBottom: 0 },
  secondary: { marginBottom: 16 },
  alone: { marginBottom: 30 },
});
