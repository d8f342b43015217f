/*
 * Lists the reward levels under a heading, each with its badge, the number of tasks it allows, its
 * requirements and an optional note. RewardLevels keeps the order of the data and draws the
 * dividing lines, and LevelInfo decides whether a level's data is shown. The fonts are passed down
 * from one to the other unchanged.
 */
import { StyleSheet, Text, View } from 'react-native';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { Badge } from './Badge';
import { checkBlockStatus, getBadgeInfo } from './design';
import { type RankLevel } from './fulfillment';

const { string, testids } = componentTheme;
const { color, font, space } = tokens.qo;

/** What each level allows and demands. Title and limit are Spanish in every language. */
export function RewardLevels({
  levelData,
  ...fonts
}: CardFonts & { levelData: readonly RankLevel[] }) {
  // The heading has the regular weight by default and gets the bold one only when the caller
  // passes a boldFont.
  const { boldFamily } = fontStyles(fonts);
  return (
    <View style={styles.list}>
      <Text role="heading" style={[styles.heading, !!fonts.boldFont && styles.bold, boldFamily]}>
        Recompensas
      </Text>
      {levelData.map((level, position) => (
        <View key={level.rewardLevel} style={position > 0 && styles.divided}>
          <LevelInfo levelData={level} {...fonts} />
        </View>
      ))}
    </View>
  );
}

function LevelInfo({ levelData, ...fonts }: CardFonts & { levelData: RankLevel }) {
  const { regular, boldFamily } = fontStyles(fonts);
  const { badgeTitle } = getBadgeInfo(levelData.rewardLevel);
  // A block status may have a badge title too, so it is sorted out separately. A level for which
  // getBadgeInfo has no title ends up undefined as well.
  const title = checkBlockStatus(levelData.rewardLevel) ? undefined : badgeTitle;
  // Without a title the data is replaced by an empty object, so the badge, the number, the
  // requirements and the note vanish together, while the fixed wording remains.
  const level: RankLevel = title ? levelData : {};
  return (
    <View style={styles.level} testID={testids.reservations.level}>
      <Badge rewardLevel={level.rewardLevel} size={56} />
      <View style={styles.texts}>
        {title ? <Text style={[styles.title, boldFamily]}>{string[title]}</Text> : null}
        <Text style={[styles.text, styles.bold, boldFamily]}>
          Reserva hasta {level.reservationsAvailable} tareas
        </Text>
        <Text style={[styles.text, regular]}>
          <Text style={[styles.bold, boldFamily]}>{string.requirements}</Text>
          {level.requirements}
        </Text>
        {level.compliance ? <Text style={[styles.note, regular]}>*{level.compliance}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.x4 },
  heading: {
    ...typeface(font.heading5),
    fontWeight: font.weight.regular,
    color: color.neutral.x700,
  },
  bold: { fontWeight: font.weight.bold },
  divided: { borderTopWidth: 1, borderTopColor: color.neutral.x300 },
  level: { flexDirection: 'row', alignItems: 'center', gap: space.x3, paddingVertical: space.x3 },
  texts: { flex: 1 },
  title: { ...typeface(font.heading6), fontWeight: font.weight.bold, color: color.neutral.x700 },
  text: { ...typeface(font.body2), color: color.neutral.x600 },
  note: { ...typeface(font.body3), marginTop: space.x1, color: color.neutral.x500 },
});
