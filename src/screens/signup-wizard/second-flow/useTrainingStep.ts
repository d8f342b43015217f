/*
 * Loads the courses, reports the stage that the completed ones amount to, and supplies the
 * handlers of the cards. The list and its status live in useCourses, and the cards are derived
 * from them through courseProgress. An online course opens with a signed link and hands over the
 * reload for the way back, while the in-store card first saves the user as a trainee.
 */
import { useCallback, useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type Course } from '@/model/Onboarding';
import { type CourseCardRecord, signedCourseLink } from '@/screens/onboarding/shared/courses';
import { useProfileWrites } from '@/screens/onboarding/shared/useProfileWrites';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { requireValidBody } from '@/services/api/responseChecks';
import { getCourses } from '@/services/api/restApi';
import { k } from '@/services/config';
import { alertServerError } from '@/services/device/alerts';
import { errorTrack } from '@/services/errors';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { NO_TRACE_ID, reportFailedUpdate, useSignupWrites } from '../useSignupWrites';
import { courseProgress, traineeBody, traineeSettings } from './secondFlowRules';

/** A failed reload keeps the previous list. */
function useCourses(userId: string, hasFinishedTraining: boolean) {
  const [courses, setCourses] = useState<Course[]>([]);
  const [status, setStatus] = useState<'loading' | 'ready' | 'failed'>('loading');
  const requests = useLatestRequest();

  const load = useCallback(async () => {
    // Begun before the check of userId, so that a load without a user also outdates a request
    // still under way.
    const isLatest = requests.begin();
    // The status stays as it was, which is loading at first. The effect below runs again once
    // there is a userId.
    if (!userId) return;
    setStatus('loading');
    const result = await getCourses<Course[]>('brands', k.brands.BELLVO, userId);
    // An answer overtaken by a later load is dropped before it can touch the status or the list.
    if (!isLatest()) return;
    const { data, error, traceId } = requireValidBody(result, Array.isArray);
    setStatus(error ? 'failed' : 'ready');
    if (error) {
      errorTrack(new Error('retrieve-courses'), { error, traceId });
      return alertServerError(traceId);
    }
    setCourses(data);
    // Taken from the fresh data, because the new state is only visible in the next render.
    const { stage } = courseProgress(data, hasFinishedTraining);
    if (stage) void updateStageInERP(stage);
  }, [userId, hasFinishedTraining, requests]);

  // A change of userId or hasFinishedTraining makes a new load, so coming back with the training
  // finished fetches the list again.
  useEffect(() => void load(), [load]);

  return { ...courseProgress(courses, hasFinishedTraining), status, reload: () => void load() };
}

export function useTrainingStep(
  navigation: ScreenNavigation<'SignupTrainingStepScreen'>,
  hasFinishedTraining: boolean,
) {
  const session = useSession();
  const { postUserData } = useSignupWrites();
  const { saveSettings } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const courses = useCourses(session.userId, hasFinishedTraining);

  // The profile is saved before the settings, and a failure of either keeps the user on this
  // screen. The stage and the session's refresh are not awaited, so they do not delay the choice
  // of a store.
  async function becomeTrainee() {
    const request = traineeBody(session);
    analyticsTrack('sign_up_user_vehicle', request);
    if (!(await postUserData(request))) return;
    const settings = traineeSettings();
    const { error } = await saveSettings(settings);
    if (error) return reportFailedUpdate(error, settings, NO_TRACE_ID);
    void updateStageInERP(STAGES_ERP.BV_DUMMY_ASSIGNED);
    void session.updateUserData();
    navigation.navigate('IdealStoreScreen');
  }

  return {
    courses,
    isBusy,
    onPressInStore: () => void runExclusive(becomeTrainee),
    onPressCourse: ({ moduleId }: CourseCardRecord) =>
      navigation.navigate('EdumeTrainingScreen', {
        url: signedCourseLink(moduleId, session.userId),
        onGoBack: courses.reload,
      }),
  };
}
