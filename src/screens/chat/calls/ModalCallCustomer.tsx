/*
 * Asks the worker to confirm a call to a customer, or to choose one when the batch has several
 * orders, and then places it. Both sheets end in `onPressCall`, which places the call through
 * `useCustomerCall` and records it only on success. The loading overlay follows that hook's
 * `isCalling`.
 */
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { PICKING_STATUS, type Quest, QUEST_TYPES } from '@/model/Quest';
import { ChoiceButton, ChoiceSheet } from '@/screens/delivery/shared/ChoiceSheet';
import { customerNameOf } from '@/screens/delivery/shared/orderRules';
import { useSession } from '@/services/session';
import { actions, store } from '@/store';
import { testids } from '@/theme/testids';
import { analyticsTaxonomies, makeTwilioCallPicking, updateQuestInProgressStatus } from '@/utils';
import { useCustomerCall } from '../shared/useCustomerCall';

/**
 * Only for these types does a placed call also update the quest's progress status.
 */
const pickingTypes: Quest['type'][] = [
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PERLANU_SHOPPER,
  QUEST_TYPES.PICKING_DELIVERY_SHOPPER,
  QUEST_TYPES.PICKING_SHOPPER,
];

type Props = {
  quest: Quest;
  /** With more than one order, the worker chooses whom to call. */
  batchedQuests?: Quest[] | null;
  /**
   * Passed on with the analytics event; null is turned into undefined there.
   */
  source?: string | null;
  schema?: FormSchema;
  onDismiss: () => void;
};

export function ModalCallCustomer({ quest, batchedQuests, source, schema, onDismiss }: Props) {
  const session = useSession();
  const { isCalling, placeCall } = useCustomerCall();

  // Takes the order as an argument because in a batch the customer called may belong to an order
  // other than `quest`.
  async function onPressCall(order: Quest) {
    // The event is logged inside the callback, so it is recorded only if `placeCall` actually runs
    // it.
    const wasPlaced = await placeCall(() => {
      analyticsTaxonomies(order, 'SELECT_CALL_CUSTOMER', source ?? undefined);
      return makeTwilioCallPicking(session, order);
    });
    // Without a placed call nothing is recorded and the sheet stays open, so the worker can try
    // again.
    if (!wasPlaced) return;
    if (pickingTypes.includes(quest.type)) {
      // Not awaited: the sheet closes without waiting for the status update.
      void updateQuestInProgressStatus(order, PICKING_STATUS.CALLED_CUSTOMER, schema);
    }
    // Marks the order that was called, so the other orders of a batch keep their own state.
    store.dispatch(actions.SubmissionActions.setCalledCustomer(true, order.id));
    onDismiss();
  }

  return (
    <>
      {batchedQuests && batchedQuests.length > 1 ? (
        <ChoiceSheet title={strings.who_do_you_want_to_call} onDismiss={onDismiss}>
          {batchedQuests.map((order) => (
            <ChoiceButton
              key={order.id}
              text={order.pickingAndDelivery?.customerInfo?.name ?? ''}
              onPress={() => void onPressCall(order)}
            />
          ))}
        </ChoiceSheet>
      ) : (
        <ChoiceSheet
          intro={strings.remember_the_customers_name_is}
          title={customerNameOf(quest)}
          titleTestID={testids.delivery.rememberName}
          onDismiss={onDismiss}
        >
          <ChoiceButton
            text={strings.voiceCallClient}
            testID={testids.delivery.buttonCall}
            onPress={() => void onPressCall(quest)}
          />
        </ChoiceSheet>
      )}
      {isCalling ? <Loading text={strings.calling} /> : null}
    </>
  );
}
