import { useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { onDemand } from '@/lib/onDemand';
import { CountryFlag } from '@/platform/display/countryFlag';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { Text } from '../Text';
import { type CountryRecord } from './countryRules';

/** Lazy-loaded: few workers open it, and it pulls in the full country list. */
const CountryModal = onDemand(() => import('./CountryModal').then((m) => m.CountryModal));

type CountryPickerProps = {
  cca2?: string;
  /** Shown verbatim beside the flag. */
  callingCode?: string;
  onCountrySelected?: (country: CountryRecord) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

export function CountryPicker(props: CountryPickerProps) {
  const [isOpen, setOpen] = useState(false);
  const cca2 = props.cca2 || 'MX';
  return (
    <>
      <TouchableOpacity
        role="button"
        hitSlop={hitSlopFor(44)}
        onPress={() => setOpen(true)}
        style={[styles.row, props.containerStyle]}
      >
        <CountryFlag cca2={cca2} size={24} />
        <Text size="regular" textStyle={styles.code}>
          {props.callingCode}
        </Text>
      </TouchableOpacity>
      {isOpen ? (
        <CountryModal
          selected={cca2}
          onClose={() => setOpen(false)}
          onSelect={(country) => {
            setOpen(false);
            props.onCountrySelected?.(country);
          }}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { height: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  code: { ...face(font.body2), marginLeft: 4, color: color.neutral.x700 },
});
