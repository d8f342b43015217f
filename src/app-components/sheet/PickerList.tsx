import {
  FlatList,
  Image,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { amountOf, centsText, type PickerRecord, textAt, valueAt } from './pickerRules';

const { color, font, space } = tokens.qo;

export type PickerListProps = {
  data: readonly PickerRecord[];
  /** Dot-separated paths to an option's value, label and image. */
  selectedValue: string;
  /** Path to a second value that is reported with the first. */
  selectedValue2?: string;
  selectedLabel: string;
  itemImageKey?: string;
  listTitle?: string;
  emptyListText?: string;
  // Method syntax makes the parameters bivariant, so that a screen can narrow the value type.
  onPick(value: unknown, value2?: unknown): void;
};

export function PickerList(props: PickerListProps) {
  const { data, selectedValue, selectedValue2, onPick } = props;
  const { height } = useWindowDimensions();

  return (
    <View style={{ height: height / 2 }}>
      <Text style={styles.title}>{props.listTitle}</Text>
      {data.length === 0 ? (
        <View style={styles.empty}>
          <Text style={styles.label}>{props.emptyListText}</Text>
        </View>
      ) : (
        <FlatList
          data={data}
          keyExtractor={(record, position) => textAt(record, 'id') ?? String(position)}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={Line}
          renderItem={({ item }) => (
            <Pressable
              role="button"
              style={styles.row}
              onPress={() => {
                const value = valueAt(item, selectedValue);
                if (selectedValue2 === undefined) onPick(value);
                else onPick(value, valueAt(item, selectedValue2));
              }}
            >
              <OptionItem record={item} {...props} />
            </Pressable>
          )}
        />
      )}
    </View>
  );
}

const Line = () => <View style={styles.line} />;

type OptionItemProps = Pick<PickerListProps, 'selectedLabel' | 'itemImageKey'> & {
  record: PickerRecord;
};

function OptionItem({ record, selectedLabel, itemImageKey }: OptionItemProps) {
  const imageSource = textAt(record, itemImageKey);
  const amount = amountOf(record);
  return (
    <>
      {imageSource ? (
        <Image source={{ uri: imageSource }} resizeMode="contain" style={styles.picture} />
      ) : null}
      {amount === undefined ? null : (
        <View style={styles.chip}>
          <Text style={styles.amount}>{centsText(amount)}</Text>
        </View>
      )}
      <Text style={[styles.label, styles.stretch]}>{textAt(record, selectedLabel)}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    ...typeface(font.heading6),
    marginHorizontal: space.x4,
    marginBottom: space.x2,
    color: color.neutral.x700,
  },
  empty: { height: 200, alignItems: 'center', justifyContent: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
  },
  line: { height: 1, backgroundColor: color.neutral.x300 },
  picture: { width: 50, height: 25, marginRight: space.x3 },
  chip: {
    width: 75,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: space.x3,
    borderRadius: 4,
    backgroundColor: color.informative.x300,
  },
  amount: { ...typeface(font.subtitle1), color: color.informative.x700 },
  label: { ...typeface(font.body1), color: color.neutral.x500 },
  stretch: { flex: 1 },
});
