/*
 * Popup in which the user highlights one option and then confirms or cancels. The highlight is
 * local state, seeded from the field's current value, and leaves the popup only on confirm. The
 * search text belongs to the parent: typing goes out through `onSearch`, returns as `search` and
 * narrows the rows. Rows deal in value texts alone, so `findOption` turns the highlighted text
 * back into an id and value at the end.
 */
import { useState } from 'react';
import {
  FlatList,
  KeyboardAvoidingView,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppModal } from '@/platform/dialogs/appModal';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../../theme';
import { family } from '../formFieldStyles';
import { Input } from '../Input';
import { OptionRow } from './OptionRow';
import { filterOptions, findOption, type PickerChoice, type PickerOption } from './options';

const { color, font } = tokens.qo;
const ids = componentTheme.testids.picker;

type Props<Id extends string | number> = {
  /** Lets the field refer to its popup. */
  id: string;
  options: readonly PickerOption<Id>[];
  /** The current selection. */
  value?: string;
  title?: string;
  textFont?: string;
  /**
   * Held by the parent, so it can outlive the popup. An empty text matches all options.
   */
  search: string;
  /** Omit to hide the search bar. */
  onSearch?: (search: string) => void;
  searchBarPlaceholder?: string;
  /**
   * An empty string counts as missing for both button texts, so the translated defaults appear.
   */
  leftButtonText?: string;
  rightButtonText?: string;
  /**
   * Applied last, so it overrides the list's own sizing, including the growth that goes with the
   * search bar.
   */
  listContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Also called when nothing is highlighted, with an empty id and an empty value, so the receiver
   * must be ready for that choice.
   */
  onConfirm: (choice: PickerChoice<Id>) => void;
  onCancel: () => void;
};

/** Highlights an option and reports it on confirm. Only its two buttons close it. */
export function OptionsModal<Id extends string | number>(props: Props<Id>) {
  // Confirming looks the highlight up in the full `options`, not in the filtered rows. If the user
  // highlights Milk and then searches for "tea", Milk is off the screen but is still what gets
  // confirmed.
  const { options, title, textFont, search, onSearch } = props;
  // The initialiser runs once per mount, so a `value` that changes while the popup is open does
  // not move the highlight. Going through `findOption` drops a value that is not in the list: it
  // becomes an empty text, and confirming then reports no selection instead of a stale one.
  const [selected, setSelected] = useState(() => findOption(options, props.value).value);
  return (
    <AppModal>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        {/* Fixed height with a search bar, or the card would jump on every keystroke. */}
        <View id={props.id} style={[styles.card, onSearch && styles.steady]}>
          <Text role="heading" numberOfLines={2} style={[styles.title, family(textFont)]}>
            {title}
          </Text>
          <View style={styles.rule} />
          {onSearch ? (
            <Input
              isDark
              value={search}
              onChangeText={onSearch}
              placeholder={props.searchBarPlaceholder || 'Buscar'}
              inputFont={textFont}
              mainContainerStyle={styles.search}
            />
          ) : null}
          <FlatList
            role="radiogroup"
            data={filterOptions(options, search)}
            keyExtractor={({ id, value }) => `${id} ${value}`}
            extraData={selected}
            renderItem={({ item }) => (
              <OptionRow
                value={item.value}
                isSelected={item.value === selected}
                textFont={textFont}
                onPress={setSelected}
              />
            )}
            initialNumToRender={12}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            style={[styles.list, onSearch && styles.steadyList, props.listContainerStyle]}
          />
          <View style={styles.footer}>
            <FooterButton
              text={props.leftButtonText || componentTheme.string.cancel}
              style={[styles.left, family(textFont)]}
              onPress={props.onCancel}
              testID={ids.buttonLeft}
            />
            <FooterButton
              text={props.rightButtonText || componentTheme.string.ok}
              style={[styles.right, family(textFont)]}
              onPress={() => props.onConfirm(findOption(options, selected))}
              testID={ids.buttonRight}
            />
          </View>
        </View>
      </KeyboardAvoidingView>
    </AppModal>
  );
}

function FooterButton(props: {
  text: string;
  /**
   * Goes on the text, after the shared text style, and so decides colour and font; the touch area
   * is the same for both buttons.
   */
  style: StyleProp<TextStyle>;
  onPress: () => void;
  testID: string;
}) {
  return (
    <Pressable
      role="button"
      onPress={props.onPress}
      testID={props.testID}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={[styles.buttonText, props.style]}>{props.text}</Text>
    </Pressable>
  );
}

/**
 * Without a search bar the list takes the height of its rows, and starts to shrink and scroll once
 * the card reaches 80% of the backdrop. With one, `steady` fixes the card at that height and
 * `steadyList` lets the list fill it, which keeps the footer at the bottom even when a search
 * leaves a single row.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x400,
  },
  card: {
    width: rem(312),
    maxHeight: '80%',
    paddingTop: rem(16),
    paddingHorizontal: rem(20),
    borderRadius: rem(10),
    backgroundColor: color.neutral.x100,
  },
  steady: { height: '80%' },
  title: { ...typeface(font.heading6), color: color.neutral.x700 },
  rule: { height: 1, marginVertical: rem(12), backgroundColor: color.neutral.x400 },
  search: { marginHorizontal: 0, marginBottom: rem(8) },
  list: { flexGrow: 0, flexShrink: 1 },
  steadyList: { flexGrow: 1 },
  footer: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: {
    minWidth: 64,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: rem(12),
  },
  pressed: { opacity: 0.5 },
  buttonText: typeface(font.heading6),
  left: { color: color.neutral.x500 },
  right: { color: color.brand.primary },
});
