/*
 * Loads the courses of the brand given in the route and shows them in sections, under a bar that
 * tells the worker what is left to complete. groupCourses supplies both the sections and the
 * status for the bar, so the two agree. A pressed course opens in another screen, which receives
 * reload as its onGoBack callback. The refresh button, the card's own refresh and that callback
 * all run the same load.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appFonts } from '@/app-components/tasks/fonts';
import { TrainingCard } from '@/app-components/trainings/TrainingCard';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { LoadingArea } from '@/components/LoadingArea';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type Course } from '@/model/Onboarding';
import { signedCourseLink } from '@/screens/onboarding/shared/courses';
import { getCourses } from '@/services/api/restApi';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { NoCoursesCard } from './NoCoursesCard';
import { type CoursesStatus, groupCourses } from './trainingRules';
import { useTrainingList } from './useTrainingList';

/** One brand's courses for this worker. */
export function TrainingsListScreen({ navigation, route }: ScreenProps<'TrainingsListScreen'>) {
  // Both params are optional. The nullish fallback replaces only a missing value, so a brandId of
  // 0 would be kept.
  const brandId = route.params.brandId ?? '';
  const product = route.params.product ?? '';
  const { userId } = useSession();
  const { bottom } = useSafeAreaInsets();
  // Memoized because useTrainingList starts a new load for each new function; only another brand
  // or worker should cause one.
  const { progress, data, reload } = useTrainingList(
    useCallback(() => getCourses<Course[]>('brands', brandId, userId), [brandId, userId]),
  );
  // Anything but an array counts as no courses, including the undefined data before the first
  // answer. During a reload and after a failed one, data is still the last successful answer, so
  // the bar keeps its status while the list below is hidden.
  const { status, sections } = groupCourses(Array.isArray(data) ? data : []);

  const goBack = () => navigation.goBack();
  // The link is built at the moment of the press, for this course and this worker. Passing reload
  // along lets the list pick up a course that has been completed in the meantime.
  const goToEduMe = (moduleId: Course['provider_module_id']) =>
    navigation.navigate('EdumeScreen', {
      url: signedCourseLink(moduleId, userId),
      onGoBack: reload,
    });

  // The bottom inset is only known at run time, so it is added here and not in the style sheet. As
  // with the brands, a failed load shows neither the list nor the empty card, since a failure says
  // nothing about whether courses exist.
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <NavHeader
        title={`${strings.training} ${product}`}
        titleStyle={styles.title}
        leftButton={<BackButton goBack={goBack} />}
        rightButtons="refresh"
        rightAction={reload}
        backgroundColors={color.neutral.x700}
      />
      <TopBar status={status} />
      <Text size="medium" fontFamily="bold" textStyle={styles.heading}>
        {product}
      </Text>
      {progress === 'loading' ? <LoadingArea /> : null}
      {progress === 'ready' && !sections.length ? (
        <NoCoursesCard text={strings.no_courses_assigned} onPressBack={goBack} />
      ) : null}
      {progress === 'ready' && sections.length ? (
        <TrainingCard
          trainings={sections}
          {...appFonts}
          onPressHandler={({ payload }) => goToEduMe(payload.moduleId)}
          onRefreshData={reload}
          containerStyle={styles.courses}
        />
      ) : null}
    </View>
  );
}

/**
 * Returns nothing once no shown course is left to complete, which also covers an empty list and
 * the time before the first answer.
 */
function TopBar({ status }: { status: CoursesStatus }) {
  if (status === 'coursesCompleted') return null;
  // Two statuses remain at this point, so everything but completeMandatory is completeOptional.
  // The lead is the bold part and the rest follows in normal weight: with a mandatory course open,
  // the bar asks for it first and then mentions unlocking tasks.
  const [lead, rest] =
    status === 'completeMandatory'
      ? [strings.complete_mandatory_courses, strings.unlock_tasks]
      : [strings.you_can_complete_tasks, strings.complete_optional_courses];
  // The bold text is nested inside the outer one so that both parts wrap as a single paragraph; as
  // siblings in a view they would be laid out as separate blocks.
  return (
    <View style={styles.topBar}>
      <Text size="regular" color="white" textAlign="center" textStyle={styles.topBarText}>
        <Text size="regular" color="white" fontFamily="bold">
          {lead}
        </Text>
        {rest}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  title: { ...typeface(font.heading5), textAlign: 'center' },
  topBar: {
    marginBottom: rem(8),
    paddingHorizontal: rem(8),
    paddingVertical: rem(16),
    backgroundColor: color.brand.primary,
  },
  topBarText: { lineHeight: 18 },
  heading: { marginHorizontal: dims.horizontalSpace, marginVertical: 12 },
  courses: { marginHorizontal: dims.horizontalSpace, marginBottom: dims.horizontalSpace },
});
