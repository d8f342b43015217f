import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Tag } from '@/app-components/tags/Tag';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { type CourseCardRecord } from '../../shared/courses';

type Props = { course: Omit<CourseCardRecord, 'requirementType'>; onPress: () => void };

export function CourseCard({ course: { title, completed, isOnline, moduleId }, onPress }: Props) {
  const tag = completed
    ? { title: strings.onlineCurseCompleted, variant: 'positive', icon: 'Check' }
    : { title: isOnline ? strings.onlineCurse : strings.classroomCurse };
  return (
    <View style={[styles.card, completed && styles.completed]}>
      <View style={styles.texts}>
        <Tag {...tag} long />
        <Text size="medium" fontFamily="bold">
          {title}
        </Text>
        <Text color="dark-gray">{strings.tenMinutes}</Text>
      </View>
      {completed ? null : (
        <QoButton
          type="secondary"
          size="small"
          label={isOnline ? strings.start : strings.goToSelectStore}
          onPress={onPress}
          testID={testids.onboardingRevamp.storeSelectionScreen.courseCardButton(String(moduleId))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
  },
  completed: { backgroundColor: color.neutral.x200 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
});
