/*
 * Renders the modals that the screen logic asks for. One notice at a time is chosen by its kind,
 * while the Carta Porte notice and the exit confirmation depend on flags of their own and can be
 * present beside it. Answers go back to the logic, which owns all the state.
 */
import { appFonts } from '@/app-components/tasks/fonts';
import { OsAlertModal, ShopperWarningModal } from '@/app-components/tasks/TaskDialogs';
import { ModalConfirmExit } from '@/components/modals/ModalConfirmExit';
import { AssignDialog } from './AssignDialog';
import { ModalCartaPorteAware } from './ModalCartaPorteAware';
import { ModalCancelOrder } from './shared/ModalCancelOrder';
import { ModalIsDeliveryUser } from './shared/ModalIsDeliveryUser';
import { type QuestsScreenLogic } from './useQuestsScreen';

/** The task list's modals. */
export function Notices({ logic }: { logic: QuestsScreenLogic }) {
  return (
    <>
      <TaskNotice logic={logic} />
      {logic.needsCartaPorte ? (
        <ModalCartaPorteAware onDismissModal={logic.onDismissCartaPorte} />
      ) : null}
      {logic.isLeavingTraining ? (
        <ModalConfirmExit
          onConfirmExit={() => void logic.exitSignup()}
          onCancel={logic.cancelSignupExit}
        />
      ) : null}
    </>
  );
}

function TaskNotice({ logic }: { logic: QuestsScreenLogic }) {
  const { notice, show, delivery } = logic;
  // Clearing the notice makes the switch below fall to its default, which unmounts the dialog.
  const close = () => show(null);

  switch (notice?.kind) {
    case 'penalty':
      return (
        <ShopperWarningModal
          {...appFonts}
          onPressHandler={({ type }) => {
            // The handler still holds the notice of its own render, so notice.quest remains
            // readable after closing.
            close();
            if (type !== 'CANCEL') void logic.onPressAction({ type, payload: notice.quest });
          }}
        />
      );
    case 'androidOnly':
      return <OsAlertModal {...appFonts} onPressHandler={close} />;
    case 'delivery': {
      // Confirming hands the quest, the pending action and its failure handler to the delivery
      // logic. Dismissing closes the dialog and still carries out the action.
      const { quest, action, onFailed } = notice;
      return (
        <ModalIsDeliveryUser
          onConfirmSubmit={() =>
            void delivery.onConfirmDeliveryUserSubmition(quest, action, onFailed)
          }
          onDismiss={() => {
            close();
            action();
          }}
        />
      );
    }
    case 'cancelOrder':
      return (
        <ModalCancelOrder
          task={notice.quest}
          onDismiss={close}
          onCancel={(status, { id }) => void logic.changeStatus(id, status)}
        />
      );
    case 'assign':
      return (
        <AssignDialog
          onSubmit={(phoneNumber) => {
            // The dialog closes before the assignment starts, so it does not wait for the result.
            close();
            void logic.onAssign(notice.quest, phoneNumber);
          }}
          onClose={close}
        />
      );
    default:
      return null;
  }
}
