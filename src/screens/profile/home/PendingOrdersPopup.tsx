/*
 * Draws a warning whose opening and closing both go through the `popup` ref. `ProfileScreen` owns
 * that ref and opens the popup when `useLogout` reports a refusal, and the button closes it again.
 * The text speaks of orders in progress, yet the popup also appears when the task list could not
 * be loaded, because `useLogout` treats both cases as a refusal.
 */
import { type RefObject } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { BounceIn } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { Popup, type PopupHandle } from '@/components/modals/Popup';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { image } from '@/theme/images';

/** Tells why the logout was refused. */
export function PendingOrdersPopup({ popup }: { popup: RefObject<PopupHandle | null> }) {
  return (
    <Popup ref={popup} width={300} height={240}>
      <View role="alert" style={styles.content}>
        <BounceIn delay={200}>
          <Image aria-hidden source={image.img.WarningRed} style={styles.picture} />
        </BounceIn>
        <QoText color={color.neutral.x700} isCentred>
          {strings.you_are_checking_out_when_you_have_orders_in_progress}
        </QoText>
        <Button
          text={strings.ok}
          backgroundColor="transparent"
          fontColor={color.brand.primary}
          containerStyle={styles.button}
          onPress={() => popup.current?.close()}
        />
      </View>
    </Popup>
  );
}

/**
 * `flex: 1` with `space-between` spreads picture, text and button over the popup's fixed height,
 * so a longer translation takes its room from the gaps.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 20,
    paddingHorizontal: 16,
    paddingBottom: 8,
  },
  picture: { width: 72, height: 72 },
  button: { width: 240 },
});
