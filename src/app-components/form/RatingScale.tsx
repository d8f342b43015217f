import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import { face, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { responsive } from '@/theme/responsive';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { Field } from './Field';
import { family } from './formFieldStyles';
import { type Rating, ratings } from './ratings';

const { color, font } = tokens.qo;

type RatingScaleProps = {
  question?: string | null;
  questionFont?: StyleProp<TextStyle>;
  isDark?: boolean;
  boldFont?: string;
  /** Empty while nothing is selected. */
  ratingValue: string;
  error?: string;
  onPressHandler?: (action: { payload: Rating }) => void;
};

export function RatingScale(props: RatingScaleProps) {
  const { question, questionFont, isDark, boldFont, ratingValue, error } = props;
  const selected = ratings.find(({ value }) => value === ratingValue);
  return (
    <Field
      question={question}
      questionFont={questionFont}
      labelAlignment="center"
      isDark={isDark}
      error={error}
      inputFont={boldFont}
      errorStyle={styles.error}
    >
      <View role="radiogroup" style={styles.faces}>
        {ratings.map(({ value, icon, text }, position) => (
          <Pressable
            key={value}
            role="radio"
            aria-checked={value === ratingValue}
            aria-label={componentTheme.string[text]}
            onPress={() => props.onPressHandler?.({ payload: value })}
            testID={`${componentTheme.testids.forms.ratingScale}-${position}`}
            style={styles.place}
          >
            <View style={value === ratingValue ? styles.chosen : styles.other}>
              <Image
                source={icon}
                resizeMode="contain"
                style={value === ratingValue ? styles.largeFace : styles.face}
              />
            </View>
          </Pressable>
        ))}
      </View>
      {selected ? (
        <>
          <View style={styles.bar}>
            <View style={[styles.filled, { width: `${selected.share * 100}%` }]} />
            <View style={[styles.marker, { left: `${selected.share * 100}%` }]} />
          </View>
          <Text style={[styles.label, family(boldFont)]}>
            {componentTheme.string[selected.text]}
          </Text>
        </>
      ) : null}
    </Field>
  );
}

const MARKER_SIZE = rem(30);

const styles = StyleSheet.create({
  faces: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: rem(8) },
  // Sized for the selected face, so that the row does not shift.
  place: { width: rem(54), height: rem(56), alignItems: 'center', justifyContent: 'center' },
  other: { opacity: 0.5 },
  chosen: {
    borderRadius: rem(26),
    shadowColor: color.neutral.x700,
    shadowOpacity: 0.3,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
  },
  face: { width: rem(32), height: rem(40) },
  largeFace: { width: rem(42), height: rem(52) },
  bar: {
    height: rem(10),
    marginVertical: (MARKER_SIZE - rem(10)) / 2,
    marginHorizontal: MARKER_SIZE / 2,
    borderWidth: 1,
    borderRadius: rem(5),
    borderColor: color.brand.primary,
  },
  filled: { height: '100%', borderRadius: rem(5), backgroundColor: color.brand.primary },
  marker: {
    position: 'absolute',
    top: (rem(10) - MARKER_SIZE) / 2 - 1,
    width: MARKER_SIZE,
    height: MARKER_SIZE,
    marginLeft: -MARKER_SIZE / 2,
    borderWidth: rem(5),
    borderRadius: MARKER_SIZE / 2,
    borderColor: color.brand.primary,
    backgroundColor: color.neutral.x100,
  },
  label: {
    ...face(font.heading4),
    fontSize: responsive(20),
    marginTop: rem(8),
    textAlign: 'center',
    color: color.brand.primary,
  },
  error: {
    ...typeface(font.heading5),
    fontSize: responsive(18),
    marginTop: rem(8),
    textAlign: 'center',
  },
});
