/*
 * Lays out a page with scrolling content, a bar of buttons that stays below it, and an optional
 * loading indicator.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { Loading } from '@/components/Loading';
import { deliveryStyles } from '../shared/deliveryStyles';

type Props = { buttons: ReactNode; isLoading?: boolean; children: ReactNode };

/** The layout of the PIN screens: scrolling content over pinned buttons. */
export function PinPage({ buttons, isLoading, children }: Props) {
  // With "handled", a tap on a button in the content works at once while the keyboard is open.
  // Loading comes last, so it is drawn over its siblings.
  return (
    <View style={deliveryStyles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <ActionBar style={styles.buttons}>{buttons}</ActionBar>
      {isLoading ? <Loading /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 16, paddingVertical: 24 },
  buttons: { gap: 12, paddingTop: 12, paddingBottom: 24, paddingHorizontal: 16 },
});
