import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/Button';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { Text } from '@/components/Text';
import { AppModal } from '@/platform/dialogs/appModal';
import { color, translucent } from '@/theme/color';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';

type Props = { title: string; onDismiss: () => void; children: ReactNode };

/** A bottom sheet above the whole app, with a title over a column of `ChoiceButton`s. */
export function ChoiceSheet({ title, onDismiss, children }: Props) {
  return (
    <AppModal onBack={onDismiss}>
      <SheetLayer
        shade={translucent(color.neutral.x400, 'CC')}
        onPressBackdrop={onDismiss}
        backdropTestID={testids.common.closeModal}
      >
        <View style={styles.panel}>
          <Text size="large" fontFamily="bold" color="blue" textAlign="center">
            {title}
          </Text>
          {children}
        </View>
      </SheetLayer>
    </AppModal>
  );
}

export function ChoiceButton(props: ButtonProps) {
  return <Button containerStyle={styles.button} imageStyle={styles.icon} {...props} />;
}

const styles = StyleSheet.create({
  panel: {
    gap: 16,
    padding: 20,
    paddingBottom: Math.max(30, SAFE_AREA_PADDING.paddingBottom),
    backgroundColor: color.neutral.x100,
  },
  button: { height: 45, marginVertical: 0, borderRadius: 8, backgroundColor: color.brand.primary },
  icon: { top: -12, width: 24, height: 24 },
});
