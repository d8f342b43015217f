/*
 * Wraps ModalComponent with a fixed icon and shared styles, and stacks the text above the custom
 * view, so a caller may pass both. Empty text adds no element.
 */
import { Text } from 'react-native';
import { ModalComponent, type ModalComponentProps } from '@/app-components/modal/ModalComponent';
import { icons } from '@/theme/icons';
import { pickingCustomsStyles as styles } from './pickingCustomsStyles';

/** The kit's dialog in the look of the closing and cancellation screens. */
export function NoticeModal({ bodyText, bodyView, ...props }: ModalComponentProps) {
  // The remaining props are spread last, so an icon or a style from the caller replaces the
  // default.
  return (
    <ModalComponent
      icon={icons.alertCircle}
      iconSize={55}
      iconStyle={styles.icon}
      mainContainerStyle={styles.card}
      headerTextStyle={styles.header}
      bodyViewStyle={styles.body}
      bodyView={
        <>
          {bodyText ? <Text style={styles.text}>{bodyText}</Text> : null}
          {bodyView}
        </>
      }
      upperButtonStyle={styles.button}
      upperButtonTextStyle={styles.buttonText}
      bottomButtonStyle={props.bottomButtonText ? styles.secondButton : undefined}
      bottomButtonTextStyle={styles.secondButtonText}
      {...props}
    />
  );
}
