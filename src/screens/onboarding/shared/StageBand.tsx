/*
 * Draws a flow's progress as two rows: pictures joined by separators and, below them, the labels.
 * Both rows map the same `labels`, and `current` alone picks each picture, so the component keeps
 * no state. The pictures are hidden from accessibility, which leaves the labels as the text to be
 * read.
 */
import { Fragment } from 'react';
import { Image, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';

/**
 * Labels double as React keys, so they must differ from each other. `current` counts from 0: with
 * three labels and `current` 1 the pictures are check, activeStep, inactiveStep; with `current` 3
 * all three are ticked.
 */
type Props = { labels: readonly string[]; current: number; style?: StyleProp<ViewStyle> };

/** A flow's stages in a row; those before the index `current` are ticked. */
export function StageBand({ labels, current, style }: Props) {
  const { check, activeStep, inactiveStep } = image.img.signup;
  return (
    <View style={[styles.band, style]}>
      <View aria-hidden style={styles.pictures}>
        {labels.map((label, index) => (
          <Fragment key={label}>
            {index > 0 ? <View style={styles.separator} /> : null}
            <Image
              source={index < current ? check : index === current ? activeStep : inactiveStep}
              style={styles.picture}
            />
          </Fragment>
        ))}
      </View>
      <View style={styles.labels}>
        {labels.map((label) => (
          <View key={label} style={styles.label}>
            <Text textAlign="center" textStyle={styles.labelText}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * A label's box is 85 wide, and the margins of -16 on both sides let its text reach 117.
 */
const styles = StyleSheet.create({
  band: { paddingVertical: 18, backgroundColor: color.neutral.x100 },
  pictures: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: rem(10),
  },
  picture: { width: rem(25), height: rem(25) },
  separator: {
    width: rem(95),
    borderTopWidth: rem(1),
    borderColor: color.neutral.x400,
    // iOS cannot dash a single side of a border.
    borderStyle: Platform.OS === 'ios' ? 'solid' : 'dashed',
  },
  labels: { flexDirection: 'row', justifyContent: 'space-around' },
  label: { width: rem(85) },
  // "Entrenamiento" is a little wider than its box, and must not break in the middle.
  labelText: { marginHorizontal: -rem(16) },
});
