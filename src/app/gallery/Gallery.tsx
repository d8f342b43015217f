/*
 * Builds the component gallery: a language switch followed by one headed section per entry of a
 * table. The chosen language is kept in state and used as the key of the scroll view, so a switch
 * rebuilds the sections with the new strings. Providers for safe areas and order lists wrap the
 * sections and stay mounted through a switch.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OrderIdListProvider } from '@/app-components/orders/OrderIdListProvider';
import { QoButton } from '@/app-components/QoButton';
import { QuorviToast } from '@/app-components/toast/QuorviToast';
import { getLanguage } from '@/locales';
import { color, font, tokens, typeface } from '@/theme';
import { applyLocale } from '../language';
import { ChipSamples } from './ChipSamples';
import { ControlSamples } from './ControlSamples';
import { FieldSamples } from './FieldSamples';
import { LegacyKit } from './LegacyKit';
import { ListSamples } from './ListSamples';
import { NoticeSamples } from './NoticeSamples';
import { OnboardingSamples } from './OnboardingSamples';
import { OrderSamples } from './OrderSamples';
import { OverlaySamples } from './OverlaySamples';
import { PickingSamples } from './PickingSamples';
import { ProductSamples } from './ProductSamples';
import { ReservationSamples } from './ReservationSamples';
import { TaskSamples } from './TaskSamples';
import { ThemeSamples } from './ThemeSamples';

const { space } = tokens.qo;

/**
 * Drives both order and headings. The const assertion makes each row a pair, so destructuring
 * yields a title and a component instead of a mix of both. Titles are React keys and must be
 * unique.
 */
const sections = [
  ['Theme', ThemeSamples],
  ['Buttons', ControlSamples],
  ['Dialogs, sheets, toasts, calendar', OverlaySamples],
  ['Chips, tags, texts, carousel', ChipSamples],
  ['Rows and cards', ListSamples],
  ['Form fields', FieldSamples],
  ['Products of a task', ProductSamples],
  ['Picking and the order drawer', PickingSamples],
  ['Tasks', TaskSamples],
  ['Notices about tasks', NoticeSamples],
  ['Reservations and trainings', ReservationSamples],
  ['Check-in and invitations', OrderSamples],
  ['Onboarding', OnboardingSamples],
  ['Legacy kit', LegacyKit],
] as const;

/**
 * Kept outside the component so that the provider receives the same object at each render, not a
 * new one that would look like a changed config.
 */
const expandable = { allowExpand: true };

/** Samples of both kits' components in their states, for reviewing visual changes. */
export function Gallery() {
  // getLanguage is passed, not called, so React runs it for the first render and ignores it
  // afterwards. If it returns something other than the three offered locales, no button is shown
  // as primary.
  const [language, setLanguage] = useState(getLanguage);
  // The locale is applied before the state change that triggers the remount, so the new render
  // reads the new strings. The remount also resets the sections' state and the scroll position.
  // Pressing the current language applies it again but leaves the key, and so the sections, as
  // they are.
  const changeLanguage = (locale: string) => {
    applyLocale(locale);
    setLanguage(locale);
  };

  return (
    <SafeAreaProvider>
      <OrderIdListProvider config={expandable}>
        {/* Strings are read during render, so remount everything when the language changes. */}
        <ScrollView key={language} style={styles.page}>
          <View style={styles.languages}>
            {['es', 'en', 'pt-BR'].map((locale) => (
              <QoButton
                key={locale}
                size="small"
                type={locale === language ? 'primary' : 'secondary'}
                label={locale}
                onPress={() => changeLanguage(locale)}
              />
            ))}
          </View>
          {sections.map(([title, Samples]) => (
            <View key={title}>
              <Text role="heading" style={styles.heading}>
                {title}
              </Text>
              <Samples />
            </View>
          ))}
        </ScrollView>
      </OrderIdListProvider>
      <QuorviToast />
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.neutral.x200 },
  languages: { flexDirection: 'row', gap: space.x2, padding: space.x4 },
  heading: {
    ...typeface(font.heading3),
    marginTop: space.x6,
    marginBottom: space.x2,
    paddingHorizontal: space.x4,
    color: color.neutral.x700,
  },
});
