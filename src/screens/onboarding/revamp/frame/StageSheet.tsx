/*
 * Lays out a sheet from the bottom with an optional tag, a title, a message and one button. It
 * holds no state and does not close itself: the parent shows or removes it and reacts to `onPress`
 * and `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Tag } from '@/app-components/tags/Tag';
import { ModalBottom } from '@/components/modals/ModalBottom';
import { Text } from '@/components/Text';
import { CONTENT_SPACING } from '@/theme/screenMetrics';

type Props = {
  /** What has just been completed. */
  tag?: string;
  title: string;
  message: string;
  /**
   * The text of the button, not of the sheet.
   */
  label: string;
  /**
   * Affects the button alone; whether the sheet can be closed depends on `onClose`.
   */
  isDisabled: boolean;
  /**
   * Runs on the button's press and leaves the sheet open unless the parent stops rendering it.
   */
  onPress: () => void;
  /** Without it the sheet cannot be dismissed. */
  onClose?: () => void;
  testID: string;
};

/** The bottom sheet that closes a stage of the onboarding. */
export function StageSheet(props: Props) {
  return (
    <ModalBottom onClose={props.onClose}>
      <View style={styles.sheet}>
        {props.tag ? (
          <Tag
            title={props.tag}
            variant="positive"
            icon="Confirm"
            long
            containerStyle={styles.tag}
          />
        ) : null}
        <Text size="large" fontFamily="bold" textAlign="center">
          {props.title}
        </Text>
        <Text size="medium" textAlign="center">
          {props.message}
        </Text>
        <QoButton
          label={props.label}
          disabled={props.isDisabled}
          onPress={props.onPress}
          containerStyle={styles.button}
          testID={props.testID}
        />
      </View>
    </ModalBottom>
  );
}

const styles = StyleSheet.create({
  sheet: {
    gap: 16,
    paddingHorizontal: 16,
    paddingTop: 40,
    paddingBottom: CONTENT_SPACING,
  },
  tag: { alignSelf: 'center' },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
