import { Image, Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { Field } from './Field';
import { type QuestionProps } from './fieldProps';

const { color } = tokens.qo;

const vehicles = [
  { value: 'car', picture: componentTheme.image.img.Car },
  { value: 'moto', picture: componentTheme.image.img.Moto },
] as const;

type Vehicle = (typeof vehicles)[number]['value'];

type VehicleSelectorProps = QuestionProps & {
  vehicle?: string;
  onPressHandler?: (action: { payload: Vehicle }) => void;
  error?: string;
  /** Style of the error message. */
  inputFont?: StyleProp<TextStyle>;
};

export function VehicleSelector({ inputFont, ...props }: VehicleSelectorProps) {
  return (
    <Field {...props} errorStyle={inputFont}>
      <View role="radiogroup" style={styles.row}>
        {vehicles.map(({ value, picture }) => {
          const isSelected = value === props.vehicle;
          return (
            <Pressable
              key={value}
              role="radio"
              aria-checked={isSelected}
              aria-label={componentTheme.string[value]}
              onPress={() => props.onPressHandler?.({ payload: value })}
              style={({ pressed }) => [
                styles.frame,
                isSelected && styles.selected,
                pressed && styles.pressed,
              ]}
            >
              <Image source={picture} resizeMode="contain" style={styles.picture} />
            </Pressable>
          );
        })}
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: rem(8) },
  frame: {
    // Compensates for the selected option's thicker border, so that nothing shifts.
    padding: rem(9),
    borderWidth: rem(1),
    borderRadius: rem(10),
    borderColor: color.neutral.x500,
    backgroundColor: color.neutral.x100,
  },
  selected: { padding: rem(8), borderWidth: rem(2), borderColor: color.brand.primary },
  pressed: { opacity: 0.5 },
  picture: { width: rem(91), height: rem(68) },
});
