/*
 * Draws a select box with the chosen text or a placeholder, and mounts the options popup while it
 * is open. Its state is the open flag and the search text; the selection is not part of it. That
 * comes in as `inputText`, and a confirmed choice goes out as a `SELECT_OPTION` action, so the box
 * shows the new text only after the parent passes it back. Each opening mounts a new popup, which
 * is why a highlight abandoned by cancelling does not return.
 */
import { useId, useState } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type ComponentAction } from '../../actions';
import { hitSlopFor } from '../../hitSlop';
import { componentTheme } from '../../theme';
import { BOX_HEIGHT, boxStateStyle, family } from '../formFieldStyles';
import { type PickerChoice, type PickerOption } from './options';
import { OptionsModal } from './OptionsModal';

const { color, font } = tokens.qo;

export type PickerProps<Id extends string | number> = {
  /**
   * Null or missing options open an empty list.
   */
  selectOptions?: readonly PickerOption<Id>[] | null;
  /**
   * The selected option's `value`, not its id. The popup matches it against the options, so a text
   * that none of them has is still shown in the box but highlights no row.
   */
  inputText?: string;
  placeholder?: string;
  /**
   * Not drawn on the box: it is read out before the current text and heads the popup, where the
   * placeholder stands in if it is empty.
   */
  title?: string | null;
  textFont?: string;
  /**
   * Takes precedence over `isDark` for the border, since `boxStateStyle` applies just one of the
   * two.
   */
  withError?: boolean;
  isDark?: boolean;
  withSearchBar?: boolean;
  searchBarPlaceholder?: string;
  leftButtonText?: string;
  rightButtonText?: string;
  listContainerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Fires on each confirm, even if the choice is the current one or is empty.
   */
  onSelectHandler?: (action: ComponentAction<'SELECT_OPTION', PickerChoice<Id>>) => void;
  /** Called instead of opening the list. */
  togglePickerHandler?: (() => void) | null;
};

/** A select box that opens a modal with the options. */
export function Picker<Id extends string | number>(props: PickerProps<Id>) {
  const { inputText, placeholder, title, textFont, withError, isDark } = props;
  const [isOpen, setOpen] = useState(false);
  // Unique per instance, so several pickers on one screen each point to their own popup.
  const optionsId = useId();
  // Kept here because the popup loses its state on closing: after a search for "mi", the next
  // opening starts with that text and its filtered rows.
  const [search, setSearch] = useState('');
  return (
    <>
      <Pressable
        role="combobox"
        aria-expanded={isOpen}
        aria-controls={isOpen ? optionsId : undefined}
        aria-label={[title, inputText || placeholder].filter(Boolean).join(', ')}
        hitSlop={hitSlopFor(BOX_HEIGHT)}
        onPress={props.togglePickerHandler ?? (() => setOpen(true))}
        testID={componentTheme.testids.picker.buttonToggle}
        style={[
          boxStateStyle({ error: withError ? 'error' : '', isDark }),
          styles.box,
          props.inputContainerStyle,
        ]}
      >
        <Text
          numberOfLines={2}
          ellipsizeMode="tail"
          style={[styles.text, !inputText && styles.placeholder, family(textFont)]}
        >
          {inputText || placeholder}
        </Text>
        <Image
          source={componentTheme.image.icon.Down}
          resizeMode="contain"
          tintColor={color.neutral.x700}
          style={styles.arrow}
        />
      </Pressable>
      {isOpen ? (
        <OptionsModal
          id={optionsId}
          options={props.selectOptions ?? []}
          value={inputText}
          title={title || placeholder}
          textFont={textFont}
          search={search}
          onSearch={props.withSearchBar ? setSearch : undefined}
          searchBarPlaceholder={props.searchBarPlaceholder}
          leftButtonText={props.leftButtonText}
          rightButtonText={props.rightButtonText}
          listContainerStyle={props.listContainerStyle}
          onCancel={() => setOpen(false)}
          onConfirm={(choice) => {
            // Requested before the handler runs, so the popup closes even if the handler throws.
            setOpen(false);
            props.onSelectHandler?.({ type: 'SELECT_OPTION', payload: choice });
          }}
        />
      ) : null}
    </>
  );
}

/**
 * This box style follows the shared one in the style array, so its automatic height replaces the
 * fixed one. Two lines of text need 2 × 18 + 2 × 1 = 38, exactly what a 40 high box with borders
 * of 1 leaves inside.
 */
const styles = StyleSheet.create({
  box: {
    // Grows on narrow screens, where two lines are taller than the box.
    height: 'auto',
    minHeight: BOX_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
  },
  // Two lines only fit the box with a tight line height, which would clip the last line's descenders
  // without the padding.
  text: {
    ...typeface(font.body1),
    flex: 1,
    lineHeight: 18,
    paddingVertical: 1,
    color: color.neutral.x700,
  },
  placeholder: { color: color.neutral.x500 },
  arrow: { width: rem(14), height: rem(14), marginLeft: rem(8) },
});
