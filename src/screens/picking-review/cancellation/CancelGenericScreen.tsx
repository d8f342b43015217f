/*
 * Shows the cancellation form, then a confirmation over it, then the cancelled view, following the
 * `stage` from `useGenericCancellation`. The screen itself holds no state.
 */
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { NoticeModal } from '../shared/NoticeModal';
import { CancellationForm, CancellationPage } from './CancellationPage';
import { CancelledView } from './CancelledView';
import { useGenericCancellation } from './useGenericCancellation';

/** Cancels a picking or delivery task with a reason from the brand's cancellation form. */
export function CancelGenericScreen(props: ScreenProps<'CancelGenericScreen'>) {
  const { quest } = props.route.params;
  const { stage, isLoading, form, onPressConfirm, onPressKeep, onPressBack, onPressDone } =
    useGenericCancellation(props);

  // `cancelled` replaces the page, form included, so nothing can be submitted again from here.
  if (stage === 'cancelled') return <CancelledView quest={quest} onPressDone={onPressDone} />;
  // The form stays mounted beneath the confirmation. The modal's "no" button and its back action
  // share `onPressKeep`, so dismissing it cannot cancel the task.
  return (
    <CancellationPage title={strings.cancelTaskTitle} {...{ isLoading, onPressBack }}>
      <CancellationForm {...{ quest, form }} buttonTitle={strings.cancelTaskTitle} />
      {stage === 'confirming' ? (
        <NoticeModal
          headerText={strings.are_you_sure_you_want_to_cancel_this_task}
          bodyText={strings.you_could_be_reprimanded_if_you_frequently_cancel_tasks}
          upperButtonText={strings.yes_cancel_task}
          upperButtonHandler={onPressConfirm}
          bottomButtonText={strings.no_back}
          bottomButtonhandler={onPressKeep}
          onBack={onPressKeep}
        />
      ) : null}
    </CancellationPage>
  );
}
