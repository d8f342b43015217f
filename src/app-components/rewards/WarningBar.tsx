import { Image, StyleSheet, Text, View } from 'react-native';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { REWARD_STATUS } from './design';

const { image, string } = componentTheme;
const { color, font, space } = tokens.qo;

type Props = CardFonts & {
  rewardLevel?: string | null;
  /** The name of the day on which a blocked worker may reserve again. */
  reactivationDay?: string;
  reactivationTime?: string;
};

/** Warns a bronze or silver worker of a block, or tells a blocked one when it ends. */
export function WarningBar({ rewardLevel, reactivationDay, reactivationTime, ...fonts }: Props) {
  const { regular, bold } = fontStyles(fonts);
  if (rewardLevel === REWARD_STATUS.Blocked) {
    return (
      <View style={styles.blocked}>
        <Text style={[styles.title, bold]}>{string.bookingsBlocked}</Text>
        <Text style={[styles.until, regular]}>
          {string.reactivateBookings}
          {reactivationDay}
          {string.at}
          {reactivationTime}
        </Text>
      </View>
    );
  }
  const isSilver = rewardLevel === REWARD_STATUS.Silver;
  if (!isSilver && rewardLevel !== REWARD_STATUS.Bronze) return null;
  return (
    <View style={[styles.warning, isSilver && styles.silver]}>
      <Image
        aria-hidden
        source={isSilver ? image.icon.GrayWarning : image.icon.Warning}
        resizeMode="contain"
        style={styles.icon}
      />
      <Text style={[styles.text, bold, isSilver && styles.silverText]}>
        {string.reservationWarning}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  blocked: { padding: space.x3, backgroundColor: color.negative.x700 },
  title: { ...typeface(font.heading6), textAlign: 'center', color: color.neutral.x100 },
  until: { ...typeface(font.body2), textAlign: 'center', color: color.neutral.x100 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    backgroundColor: color.brand.primary,
  },
  silver: { backgroundColor: color.neutral.x200 },
  icon: { width: 28, height: 28 },
  text: { ...typeface(font.subtitle1), flex: 1, color: color.neutral.x100 },
  silverText: { color: color.neutral.x600 },
});
