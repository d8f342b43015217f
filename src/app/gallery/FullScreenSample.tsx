/*
 * Shows a button in the gallery that opens its content in a modal filling the screen. The content
 * comes from a render function that receives close, so a sample can wire its own buttons to the
 * way back.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { AppModal } from '@/platform/dialogs/appModal';
import { color } from '@/theme';
import { Sample } from './Sample';

type Props = {
  name: string;
  /** Renders the full-screen content; `close` returns to the gallery. */
  children: (close: () => void) => ReactNode;
};

/** A button that opens a sample full screen. */
export function FullScreenSample({ name, children }: Props) {
  // The content is mounted only while this is true, so each opening starts with fresh state and
  // closing runs the effect cleanups inside.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <Sample name={name}>
      <QoButton size="small" type="secondary" label={name} onPress={() => setOpen(true)} />
      {isOpen ? (
        <AppModal onBack={close}>
          <View style={styles.screen}>{children(close)}</View>
        </AppModal>
      ) : null}
    </Sample>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.neutral.x200 } });
