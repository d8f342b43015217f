/*
 * Provides a bottom sheet for short choices and the button that goes in it. The panel scrolls, so
 * a long column stays reachable on a small screen. The back action and a press on the backdrop
 * both end in `onDismiss`; the sheet has no open state of its own, so the caller has to stop
 * rendering it.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/components/Button';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { QoText } from '@/components/QoText';
import { Text } from '@/components/Text';
import { AppModal } from '@/platform/dialogs/appModal';
import { color, translucent } from '@/theme/color';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';

type Props = {
  /** A line above the title. */
  intro?: string;
  title?: string;
  titleTestID?: string;
  onDismiss: () => void;
  children: ReactNode;
};

/** A bottom sheet above the whole app, with a title over a column of `ChoiceButton`s. */
export function ChoiceSheet({ intro, title, titleTestID, onDismiss, children }: Props) {
  return (
    <AppModal onBack={onDismiss}>
      <SheetLayer
        isScrollable
        shade={translucent(color.neutral.x400, 'CC')}
        onPressBackdrop={onDismiss}
        backdropTestID={testids.common.closeModal}
      >
        <ScrollView bounces={false} contentContainerStyle={styles.panel}>
          {intro ? <QoText isCentred>{intro}</QoText> : null}
          {title ? (
            <Text
              size="large"
              fontFamily="bold"
              color="blue"
              textAlign="center"
              testID={titleTestID}
            >
              {title}
            </Text>
          ) : null}
          {children}
        </ScrollView>
      </SheetLayer>
    </AppModal>
  );
}

export function ChoiceButton(props: ButtonProps) {
  // The props are spread last on `Button`, so a `containerStyle` or `imageStyle` from the caller
  // replaces the style set here instead of adding to it.
  const { backgroundColor = color.brand.primary } = props;
  return (
    <Button
      containerStyle={[styles.button, { backgroundColor }]}
      imageStyle={styles.icon}
      {...props}
    />
  );
}

/**
 * The panel's bottom padding is at least 30 and grows with the safe area: a `paddingBottom` of 20
 * there gives 30, one of 44 gives 44.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 16,
    padding: 20,
    paddingBottom: Math.max(30, SAFE_AREA_PADDING.paddingBottom),
    backgroundColor: color.neutral.x100,
  },
  button: { height: 45, marginVertical: 0, borderRadius: 8 },
  icon: { top: -12, width: 24, height: 24 },
});
