/*
 * Wraps `ModalComponent` in the look of the delivery screens and exports label styles for its
 * second button. Callers pass the props of the wrapped component, and what they pass takes
 * precedence over the defaults here.
 */
import { StyleSheet } from 'react-native';
import { ModalComponent, type ModalComponentProps } from '@/app-components/modal/ModalComponent';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';
import { icons } from '@/theme/icons';

/** `ModalComponent` as the delivery screens style it: by default a warning. */
export function DeliveryDialog(props: ModalComponentProps) {
  // The spread has to stay last: it lets `iconSize={64}` beat the 45, though a prop passed as
  // undefined also wipes its default. The header and second button get their styles when their
  // texts are given.
  return (
    <ModalComponent
      icon={icons.alertCircle}
      iconSize={45}
      iconColor={color.warning.x700}
      headerTextStyle={props.headerText ? styles.header : undefined}
      bodyTextStyle={styles.body}
      upperButtonStyle={dialogStyles.filled}
      upperButtonTextStyle={[dialogStyles.onFilled, styles.label]}
      bottomButtonStyle={props.bottomButtonText ? dialogStyles.plain : undefined}
      bottomButtonTextStyle={deliveryDialogStyles.plainLabel}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  header: { ...typefaces.heading4, marginTop: 12 },
  body: { ...typefaces.body2, marginTop: 12, marginBottom: 16 },
  label: { textAlign: 'center' },
});

/** Variants of the second button. */
export const deliveryDialogStyles = StyleSheet.create({
  plainLabel: { ...dialogStyles.onPlain, textAlign: 'center' },
  negativeLabel: { ...dialogStyles.onPlain, textAlign: 'center', color: color.negative.x700 },
});
