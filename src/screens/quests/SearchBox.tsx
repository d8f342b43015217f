/*
 * Draws a controlled search field for an order id: it keeps no text itself, and both typing and
 * the clear button report through the same callback.
 */
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { face, font, MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';

/**
 * The parent must pass the value from onChange back as text, or the field falls back to the old
 * one. An empty string means no search text and hides the clear button.
 */
type Props = { text: string; onChange: (text: string) => void };

export function SearchBox({ text, onChange }: Props) {
  return (
    <View style={styles.box}>
      <Icon name={icons.magnify} size={22} color={color.neutral.x500} />
      <TextInput
        value={text}
        onChangeText={onChange}
        placeholder={strings.search_by_order_id}
        placeholderTextColor={color.neutral.x500}
        aria-label={strings.search_by_order_id}
        autoCorrect={false}
        maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
        returnKeyType="search"
        testID={testids.questScreen.searchIdInput}
        style={styles.input}
      />
      {text ? (
        <Pressable
          role="button"
          aria-label={strings.clear}
          hitSlop={hitSlopFor(20)}
          onPress={() => onChange('')}
        >
          <Icon name={icons.closeCircle} size={20} color={color.neutral.x500} />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * The radius of 22 is half the height of 44, which makes the ends fully round, so change both
 * together. The fixed height also limits how far the input's font can scale.
 */
const styles = StyleSheet.create({
  box: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 12,
    marginVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: color.neutral.x200,
  },
  input: { ...face(font.body2), flex: 1, minWidth: 0, height: '100%', color: color.neutral.x700 },
});
