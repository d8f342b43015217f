/*
 * Renders a bottom sheet with an optional illustration, a message and a single button. It is open
 * for as long as it is mounted; the button and the back action both call `onClose`, and sticky
 * toasts are kept hidden meanwhile.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Button } from '@/components/Button';
import { PageView } from '@/components/container/PageView';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { useOpenCloseCallbacks } from '@/components/modals/useOpenCloseCallbacks';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { color, shade } from '@/theme/color';
import { dims } from '@/theme/dims';
import { useHideStickyToasts } from '../popups/useHideStickyToasts';

type Props = {
  message: string;
  /** Lifts the sheet above any bottom bar. */
  marginBottom?: StyleProp<ViewStyle>;
  onOpen?: () => void;
  /**
   * Has to make the parent unmount the sheet, which cannot close itself.
   */
  onClose: () => void;
  /** The illustration. */
  children?: ReactNode;
  testidText?: string;
  testidButton?: string;
};

/** A bottom sheet that explains what prevents a check-in. */
export function ModalCheckinInfo(props: Props) {
  // Only `onOpen` is passed on, so `onClose` reports a press or a back action, not an unmount by
  // the parent.
  useOpenCloseCallbacks({ onOpen: props.onOpen });
  useHideStickyToasts();
  return (
    <AppModal onBack={props.onClose}>
      <SheetLayer shade={shade('4D')}>
        <PageView style={[styles.sheet, props.marginBottom]}>
          {props.children}
          <QoText type="heading6" color={color.neutral.x700} isCentred testID={props.testidText}>
            {props.message}
          </QoText>
          <Button
            text={strings.understood}
            backgroundColor={color.brand.primary}
            onPress={props.onClose}
            testID={props.testidButton}
          />
        </PageView>
      </SheetLayer>
    </AppModal>
  );
}

/**
 * `paddingTop` overrides the general `padding` at the top edge only.
 */
const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    padding: dims.horizontalSpace,
    paddingTop: 24,
    gap: 12,
    backgroundColor: color.neutral.x100,
  },
});
