/*
 * Lays out a login page as a fixed head, a scrolling middle and an optional fixed footer, all of
 * which move up for the keyboard. The scroll view jumps to its end whenever its height or its
 * content changes, which keeps the last child visible.
 */
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useRef } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePauseKeyboardManager } from '@/platform/keyboard/keyboardManager';
import { color } from '@/theme/color';
import { CONTENT_SPACING, SAFE_AREA_PADDING } from '@/theme/screenMetrics';

type Props = { head: ReactNode; children: ReactNode; footer?: ReactNode };

/** The input is at the bottom, so the page stays scrolled to the end when the keyboard opens. */
export function LoginPage({ head, children, footer }: Props) {
  usePauseKeyboardManager();
  // Adds the device's bottom inset to the normal spacing: an inset of 34 with a spacing of 16
  // would give 50.
  const paddingBottom = CONTENT_SPACING + useSafeAreaInsets().bottom;
  const scroll = useRef<ScrollView>(null);
  // There is no animation, so the jump keeps up with the keyboard. The `?.` covers calls made
  // while no scroll view is attached.
  const keepEndInView = () => scroll.current?.scrollToEnd({ animated: false });
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      keyboardVerticalOffset={20}
      style={styles.screen}
    >
      <StatusBar style="dark" />
      {/* KeyboardAvoidingView overwrites its own padding, so ours goes on an inner view. */}
      <View style={[styles.page, { paddingBottom }]}>
        {head}
        <ScrollView
          ref={scroll}
          onLayout={keepEndInView}
          onContentSizeChange={keepEndInView}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          bounces={false}
        >
          {children}
        </ScrollView>
        {footer}
      </View>
    </KeyboardAvoidingView>
  );
}

/**
 * `flexGrow` stretches short content to the full height, which gives 'space-evenly' room to share
 * out; taller content scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  page: { flex: 1, paddingTop: SAFE_AREA_PADDING.paddingTop },
  content: { flexGrow: 1, justifyContent: 'space-evenly' },
});
