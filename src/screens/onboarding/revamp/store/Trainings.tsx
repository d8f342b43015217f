/*
 * Lists the mandatory courses of the joined brand, with a task for the printed credential if the
 * brand asks for one. Pressing a course signs a link for the user and opens it in the training
 * screen, which gets `reloadCourses` as its way to refresh the list. Whether the credential was
 * opened is kept by the parent, so this component only reports the press and draws the result.
 */
import { ScrollView } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type StoreConfig } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { type CourseCardRecord, isMandatory, signedCourseLink } from '../../shared/courses';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { CourseCard } from './CourseCard';

type Props = {
  storeConfig: StoreConfig;
  courses: readonly CourseCardRecord[];
  userId: string;
  /** The symbol of the worker's currency. */
  currency: string;
  navigation: Pick<ScreenNavigation, 'navigate'>;
  hasOpenedCredential: boolean;
  onOpenCredential: () => void;
  reloadCourses: () => void;
};

/** The brand's mandatory courses, pending ones first. */
export function Trainings({ storeConfig, courses, navigation, ...props }: Props) {
  const { acquisition_bonus: bonus, task_bonus: tasks, print_credential } = storeConfig.metadata;
  const event = { source: 'TRAININGS_SCREEN', storeSelected: storeConfig.id };

  // The event is tracked before the link is made, so a failed opening counts as a selection too.
  // Signing belongs inside the `try`: if it throws, the user gets an alert and no navigation takes
  // place.
  function onOpenCourse({ title, moduleId }: CourseCardRecord) {
    analyticsTrack('SELECT_ONLINE_TRAINING', { ...event, trainingName: title });
    try {
      const url = signedCourseLink(moduleId, props.userId);
      navigation.navigate('EdumeTrainingScreen', { url, onGoBack: props.reloadCourses });
    } catch {
      showAlert('', strings.networkLost);
    }
  }

  function onPressCredential() {
    props.onOpenCredential();
    navigation.navigate('DigitalIDModalScreen');
    // Dashboards filter on the misspelt name.
    analyticsTrack('SELECT_ONLINE_TRAINING', { ...event, taskName: 'Donwload Credential' });
  }

  // Shaped like a course so that `CourseCard` can draw it. It is not in `courses`, so it gets its
  // own press handler and never reaches the link signing.
  const credentialTask = {
    moduleId: 0,
    title: strings.dowloadAndPrintCredential,
    completed: props.hasOpenedCredential,
    isOnline: true,
  };

  // Called once for each value of `completed`, with the credential card between the two groups.
  // Optional courses appear in neither group, which matches `isTrainingComplete`, where they don't
  // count either.
  const renderCourses = (completed: boolean) =>
    courses
      .filter((course) => isMandatory(course) && course.completed === completed)
      .map((course) => (
        <CourseCard key={course.moduleId} course={course} onPress={() => onOpenCourse(course)} />
      ));

  return (
    <ScrollView tabIndex={0} contentContainerStyle={onboardingScreenStyles.page}>
      <Text size="xlarge" fontFamily="bold">
        {strings.coursesLists}
      </Text>
      <Text size="regular">
        {bonus === 0
          ? strings.completeCoursesAndWork
          : strings.completeCoursesAndEarn(`${props.currency}${bonus}`, tasks)}
      </Text>
      {renderCourses(false)}
      {print_credential ? <CourseCard course={credentialTask} onPress={onPressCredential} /> : null}
      {renderCourses(true)}
    </ScrollView>
  );
}
