import { useCallback, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actions, selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { SeparateQuestionLoop } from './SeparateQuestionLoop';
import { openFooterOrSubmission } from './shared/openFooterOrSubmission';
import { useTaskHeader } from './shared/useTaskHeader';

/** The single page of questions of a task without products. */
export function FormSeparate({ navigation, route }: ScreenProps<'FormSeparate'>) {
  const params = route.params;
  const questId = params?.quest.id ?? '';
  const dispatch = useAppDispatch();
  const isCurrent = useAppSelector(
    (state) => selectors.SubmissionSelector.getCurrentQuestId(state) === questId,
  );
  const makeCurrent = useCallback(() => {
    if (questId) dispatch(actions.SubmissionActions.setQuestId(questId));
  }, [dispatch, questId]);
  // Answers are stored under the current task, which in a batch may still be another order.
  useLayoutEffect(makeCurrent, [makeCurrent]);
  useLayoutEffect(() => navigation.addListener('focus', makeCurrent), [navigation, makeCurrent]);
  const goBack = () => {
    params?.onGoBack?.();
    navigation.goBack();
  };
  useTaskHeader(navigation, { quest: params?.quest, goBack });
  if (!params) return null;
  return (
    <View style={styles.page}>
      {isCurrent ? (
        <SeparateQuestionLoop
          {...params}
          onNext={() => openFooterOrSubmission(navigation, params)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.neutral.x100 } });
