import {
  Image,
  Pressable,
  SectionList,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { RefreshControl } from '@/platform/display/refreshControl';
import { shade } from '@/theme/color';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { type ComponentAction } from '../actions';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';

const { image, string } = componentTheme;
const { color, font, space } = tokens.qo;

type TrainingCourse<Id = string> = { title: string; completed?: boolean; moduleId: Id };
type TrainingSection<Id = string> = { title: string; data: readonly TrainingCourse<Id>[] };
type TrainingAction<Id = string> = ComponentAction<'GO_TO_TRAINING', { moduleId: Id }>;

type Props<Id> = CardFonts & {
  trainings: readonly TrainingSection<Id>[];
  onPressHandler: (action: TrainingAction<Id>) => void;
  onRefreshData?: () => void;
  isLoading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A brand's courses in sections, each with its completion state. */
export function TrainingCard<Id = string>(props: Props<Id>) {
  const { trainings, onPressHandler, onRefreshData, isLoading = false, regularFont } = props;
  return (
    <View style={[styles.card, props.containerStyle]}>
      <SectionList
        sections={trainings}
        stickySectionHeadersEnabled={false}
        renderSectionHeader={({ section }) => (
          <Text role="heading" style={styles.header}>
            {section.title}
          </Text>
        )}
        renderItem={({ item: { title, completed, moduleId } }) => (
          <CourseRow
            {...{ title, completed, regularFont }}
            onPress={() => onPressHandler({ type: 'GO_TO_TRAINING', payload: { moduleId } })}
          />
        )}
        // A module id may repeat, so it cannot be the key.
        keyExtractor={(_course, position) => String(position)}
        refreshControl={
          <RefreshControl
            refreshing={isLoading}
            onRefresh={onRefreshData}
            colors={[color.brand.primary]}
            tintColor={color.brand.primary}
          />
        }
      />
    </View>
  );
}

type RowProps = Omit<TrainingCourse, 'moduleId'> & { regularFont?: string; onPress: () => void };

function CourseRow({ title, completed, regularFont, onPress }: RowProps) {
  const { regular } = fontStyles({ regularFont });
  const tint = completed ? color.positive.x700 : color.warning.x700;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.placeholder} />
      <View style={styles.texts}>
        <Text style={[styles.title, regular]}>{title}</Text>
        <View style={styles.status}>
          <Image
            aria-hidden
            source={completed ? image.icon.Confirm : image.icon.Clock}
            resizeMode="contain"
            tintColor={tint}
            style={styles.icon}
          />
          <Text style={[styles.statusText, regular, { color: tint }]}>
            {completed ? string.completed : string.pending}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: color.neutral.x300,
    borderRadius: space.x2,
    backgroundColor: color.neutral.x100,
    boxShadow: `0 1px 3px ${shade('26')}`,
  },
  header: {
    ...typeface(font.heading5),
    paddingHorizontal: space.x4,
    paddingVertical: space.x3,
    borderTopWidth: 1,
    borderTopColor: color.neutral.x300,
    color: color.neutral.x700,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
  },
  pressed: { backgroundColor: color.neutral.x200 },
  placeholder: { width: 50, height: 50, borderRadius: 25, backgroundColor: color.neutral.x300 },
  texts: { flex: 1, gap: space.x1 },
  title: { ...typeface(font.body2), color: color.neutral.x700 },
  status: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  icon: { width: 16, height: 16 },
  statusText: typeface(font.body3),
});
