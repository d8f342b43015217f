import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { useClosedKeyboard } from '@/platform/keyboard/useClosedKeyboard';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';

type LoadingProps = {
  /** Side length; "small" is 64 and everything else 128. */
  size?: 'small' | 'large' | number;
  /** Covers the screen and blocks the back button. */
  isFullScreen?: boolean;
  text?: string;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: string;
};

export const Loading = memo(function Loading({
  size = 'large',
  isFullScreen = true,
  text,
  style,
  backgroundColor = color.neutral.x100,
}: LoadingProps) {
  // A focused field under the overlay would take what is still typed. iOS leaves the keyboard open.
  useClosedKeyboard(isFullScreen);

  const side = typeof size === 'number' ? size : size === 'small' ? 64 : 128;
  const content = (
    <>
      <View
        role="progressbar"
        aria-label={text || strings.loading}
        style={[styles.spinner, style, { width: side, height: side }]}
      >
        <VectorAnimation source={animation.spinner} width={side} height={side} />
      </View>
      {text ? <Text style={styles.text}>{text}</Text> : null}
    </>
  );
  if (!isFullScreen) return content;
  return (
    <AppModal>
      <View style={[styles.screen, { backgroundColor }]}>{content}</View>
    </AppModal>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { alignSelf: 'center' },
  text: { ...face(font.body1), color: color.neutral.x700, opacity: 0.55, textAlign: 'center' },
});
