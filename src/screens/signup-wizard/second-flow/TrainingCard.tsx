/*
 * Draws one training as a card with badges, a title, its reward and, while it is open, a button.
 * Online courses and the in-store training share it, told apart by isOnline. A completed training
 * changes the badges, the wording of the reward and the background, and loses the button. The card
 * keeps no state, so what a press does is up to the screen.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type CourseCardRecord } from '@/screens/onboarding/shared/courses';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { REWARDS } from './secondFlowRules';

const { brand, neutral, positive, warning } = color;

type BadgeProps = { text: string; fill: string; icon?: typeof icons.check | typeof icons.time };

/**
 * Without an icon only the text is drawn, as on the badge that names the kind of training.
 */
const Badge = ({ text, fill, icon }: BadgeProps) => (
  <View style={[styles.badge, { backgroundColor: fill }]}>
    {icon ? <Icon name={icon} size={12} color={neutral.x700} /> : null}
    <Text size="small" fontFamily="bold">
      {text}
    </Text>
  </View>
);

type Props = {
  /**
   * These three fields are enough, which lets the screen describe the in-store training with a
   * literal that has no moduleId.
   */
  course: Pick<CourseCardRecord, 'title' | 'completed' | 'isOnline'>;
  /**
   * If left out, an open card still shows its button, but a press does nothing.
   */
  onPress?: () => void;
};

export function TrainingCard({ course: { title, completed, isOnline }, onPress }: Props) {
  // One amount, 50 online or 100 in store, serves both the promised and the gained wording.
  const value = isOnline ? REWARDS.onlineCourse : REWARDS.inStore;
  return (
    <View role="group" aria-label={title} style={[styles.card, completed && styles.completed]}>
      <View style={styles.row}>
        {completed ? (
          <Badge text={strings.onlineCurseCompleted} fill={positive.x300} icon={icons.check} />
        ) : (
          <>
            <Badge
              text={isOnline ? strings.onlineCurse : strings.classroomCurse}
              fill={neutral.x300}
            />
            <Badge text={strings.onlineCursePending} fill={warning.x300} icon={icons.time} />
          </>
        )}
      </View>
      <Text size="medium" fontFamily="bold">
        {title}
      </Text>
      <View style={styles.row}>
        <Text color="dark-gray">{strings.tenMinutes}</Text>
        <Text size="regular" fontFamily="bold" color="green">
          {completed ? strings.onlineCurseRewardGained(value) : strings.onlineCurseReward(value)}
        </Text>
      </View>
      {completed ? null : (
        <Button
          text={isOnline ? strings.start : strings.goToSelectStore}
          noUppercase
          fontColor={brand.primary}
          onPress={() => onPress?.()}
          containerStyle={styles.button}
        />
      )}
    </View>
  );
}

/**
 * The card's style array puts completed after card, so it replaces only the background. For an
 * open training the entry is false, which React Native ignores.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '90%',
    gap: 8,
    marginBottom: rem(12),
    padding: rem(16),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: neutral.x300,
    backgroundColor: neutral.x100,
  },
  completed: { backgroundColor: neutral.x200 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 2,
  },
  button: { height: rem(32), marginVertical: 0, backgroundColor: neutral.x300 },
});
