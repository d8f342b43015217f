import { memo, useMemo, useState } from 'react';
import {
  FlatList,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  Text,
  TextInput,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { CountryFlag } from '@/platform/display/countryFlag';
import { selectedButton } from '@/platform/display/selectedButton';
import { color } from '@/theme/color';
import { face, font, MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { icons } from '@/theme/icons';
import { getStatusBarHeight } from '@/theme/screenMetrics';
import { tokens } from '@/theme/tokens';
import table from './countries.json';
import { countriesIn, type CountryRecord, search } from './countryRules';

const { neutral, brand } = color;
const { space } = tokens.qo;
const ROW_HEIGHT = 52;

type Props = {
  selected: string;
  onSelect: (country: CountryRecord) => void;
  onClose: () => void;
};

export function CountryModal({ selected, onSelect, onClose }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [query, setQuery] = useState('');
  const countries = useMemo(() => countriesIn(strings.language, table), []);
  const found = useMemo(() => search(countries, query), [countries, query]);

  return (
    <AppModal onBack={onClose}>
      {/* The keyboard opens immediately and would cover the last countries. */}
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <View style={styles.bar}>
          <Pressable
            role="button"
            aria-label={strings.close}
            hitSlop={hitSlopFor(24)}
            onPress={onClose}
          >
            <Icon name={icons.close} size={24} color={neutral.x700} />
          </Pressable>
          <View style={styles.field}>
            <Icon name={icons.magnify} size={20} color={neutral.x500} />
            <TextInput
              value={query}
              onChangeText={setQuery}
              placeholder={strings.enter_country_name}
              aria-label={strings.enter_country_name}
              placeholderTextColor={neutral.x500}
              selectionColor={brand.primary}
              autoCorrect={false}
              maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
              autoFocus
              style={styles.input}
            />
          </View>
        </View>
        <FlatList
          data={found}
          keyExtractor={({ cca2 }) => cca2}
          renderItem={({ item }) => (
            <Row country={item} isSelected={item.cca2 === selected} onSelect={onSelect} />
          )}
          getItemLayout={(_data, index) => ({
            length: ROW_HEIGHT,
            offset: ROW_HEIGHT * index,
            index,
          })}
          initialNumToRender={16}
          contentContainerStyle={{ paddingBottom: bottom }}
          keyboardShouldPersistTaps="handled"
        />
      </KeyboardAvoidingView>
    </AppModal>
  );
}

type RowProps = { country: CountryRecord; isSelected: boolean; onSelect: Props['onSelect'] };

const Row = memo(function Row({ country, isSelected, onSelect }: RowProps) {
  return (
    <Pressable
      role="button"
      {...selectedButton(isSelected)}
      onPress={() => onSelect(country)}
      style={({ pressed }) => [styles.row, (isSelected || pressed) && styles.marked]}
    >
      <CountryFlag cca2={country.cca2} size={24} />
      <Text numberOfLines={1} style={styles.name}>
        {country.name}
      </Text>
      <Text style={styles.code}>{`+${country.callingCode[0]}`}</Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: getStatusBarHeight(), backgroundColor: neutral.x100 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    borderBottomWidth: 1,
    borderBottomColor: neutral.x300,
  },
  field: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    paddingHorizontal: space.x3,
    borderRadius: 8,
    backgroundColor: neutral.x200,
  },
  input: {
    ...face(font.body1),
    flex: 1,
    minWidth: 0,
    height: '100%',
    color: neutral.x700,
  },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingHorizontal: space.x4,
  },
  marked: { backgroundColor: neutral.x200 },
  name: { ...face(font.body1), flex: 1, color: neutral.x700 },
  code: { ...face(font.body1), color: neutral.x500 },
});
