/*
 * Shows the fast-track alert that can come up on arrival and chooses its wording and colours from
 * the alert type. The parent passes the score as props and opens the dialog through the ref's
 * toggle. Pressing the button runs the parent's handler first and closes the dialog afterwards.
 * isCompleteAlert is exported so that a caller can find out beforehand whether the dialog would
 * show anything.
 */
import { type Ref, useImperativeHandle } from 'react';
import { strings } from '@/locales';
import { type ModalState, useModal } from '@/services/hooks/useModal';
import { color } from '@/theme/color';
import { DeliveryDialog } from '../shared/DeliveryDialog';
import { type FastTrackScore } from './useFastTrack';

export function evaluateFastTrack(alertType: string) {
  if (alertType === 'danger') {
    return {
      title: strings.fastTrackTitleReachedLimitModal,
      body: strings.fastTrackBodyReachedLimitModal,
    };
  }
  if (alertType === 'review') {
    return {
      title: strings.fastTrackTitlePassReachedLimitModal,
      body: strings.fastTrackBodyPassReachedLimitModal,
    };
  }
  // Any other type, such as 'warning', gets the general texts, so an unknown value still gives a
  // usable dialog.
  return { title: strings.fastTrackTitleModal, body: strings.fastTrackBodyModal };
}

/**
 * Splits the types differently from the texts: 'danger' and 'review' have separate wording but
 * share the negative colours. For 'review' the result is negative x700 on negative x300.
 */
export function evaluateColorsBasedOnAlertType(alertType: string) {
  const ramp = alertType === 'danger' || alertType === 'review' ? color.negative : color.warning;
  return { color: ramp.x700, backgroundColor: ramp.x300 };
}

/** The dialog renders nothing unless it has a type and both counts. */
export const isCompleteAlert = (score: FastTrackScore): score is Required<FastTrackScore> =>
  !!score.alertType && !!score.totalAlerts && !!score.totalCurrentAlerts;

export type ModalFastTrackHandle = { toggle: (state: ModalState) => void };

/**
 * showAlert is left out because the dialog's visibility is controlled by toggle, not by a prop.
 */
type Props = Omit<FastTrackScore, 'showAlert'> & {
  ref?: Ref<ModalFastTrackHandle>;
  onPrimaryButtonPress: () => Promise<void> | void;
};

export function ModalFastTrack({ ref, onPrimaryButtonPress, ...score }: Props) {
  const { toggle, isModalOpen } = useModal();
  // Exposes toggle alone, so the parent can open or close the dialog but cannot read its state.
  useImperativeHandle(ref, () => ({ toggle }), [toggle]);
  // Both conditions are needed: a dialog that is open but lacks its type or a count stays
  // invisible. A count of 0 also counts as lacking, so 0 of 3 alerts shows nothing.
  if (!isModalOpen || !isCompleteAlert(score)) return null;

  const { alertType, totalAlerts, totalCurrentAlerts } = score;
  // The body can be plain text or a function of the total, so it is resolved when rendering.
  const { title, body } = evaluateFastTrack(alertType);
  const colors = evaluateColorsBasedOnAlertType(alertType);
  const onPress = async () => {
    // The dialog stays open until the handler's promise has resolved, so the worker keeps seeing
    // it while the arrival goes on.
    await onPrimaryButtonPress();
    toggle('closed');
  };
  return (
    <DeliveryDialog
      iconSize={55}
      iconColor={colors.color}
      headerText={title}
      bodyText={typeof body === 'function' ? body(totalAlerts) : body}
      haveAlert
      alertStyle={colors}
      alertMessage={
        alertType === 'review'
          ? strings.fastTrackInRevision.toUpperCase()
          : strings.fastTrackAlertText(totalCurrentAlerts, totalAlerts)
      }
      upperButtonText={strings.understood}
      upperButtonHandler={() => void onPress()}
    />
  );
}
