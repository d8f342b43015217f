/*
 * Follows the replacement suggestions of an order from their sending to the customer's last
 * answer. A handled event shows its toast first, which needs no order id, and then updates the
 * flags, the deadline or the product states through orderWriter. Lookups use the record as it
 * stood when the message arrived, not the writes made meanwhile. If malformed data throws midway,
 * the toast and the writes made before it remain.
 */
import { Toast } from '@/app-components/toast/Toast';
import { type ToastType } from '@/app-components/toast/toast.types';
import { strings } from '@/locales';
import {
  type CommsMessage,
  CONVERSATION_EVENTS as EVENTS,
  type StockoutReplacementEventData,
} from '@/model/Comms';
import {
  PRODUCT_REPLACEMENT_STATES as STATES,
  PRODUCT_REPLACEMENT_TYPES as TYPES,
  type ProductReplacementState,
} from '@/model/Product';
import { SUBMISSION_FLAGS as FLAGS } from '@/model/Submission';
import { durationHumanize } from '@/services/format/dates';
import { type AppDispatch, store } from '@/store/store';
import { SubmissionActions as actions } from '@/store/submission/actions';
import { orderWriter } from './orderWriter';

const toast = (type: ToastType, text1: string, text2?: string) =>
  Toast.show({ type, text1, text2 });

/** Applies the progress of the customer's answers to the suggested replacements. */
export function handleStockoutsReplacement(dispatch: AppDispatch, message: CommsMessage): void {
  const data: StockoutReplacementEventData = message.data ?? {};
  const questId = data.questId ?? '';
  const { write, setFlag, removeFlag } = orderWriter(dispatch, questId);
  // Read anew for each message, since in a backlog the one before may have changed this record.
  const record = store.getState().submission.quests[questId];
  const stored = Object.entries(record?.additionalProducts ?? {});

  /** Events name a suggestion by its SKU, which may be a scanned code rather than its id. */
  function idOf(sku: string) {
    // A product stored under x with the SKU "code" is found for "code". Without a match the SKU is
    // taken to be the id itself.
    const suggestion = stored.find(
      ([, product]) => product.sku === sku && product.replacementType === TYPES.WHATSAPP,
    );
    return suggestion?.[0] ?? sku;
  }

  function setState(
    products: StockoutReplacementEventData['replacements'],
    state: ProductReplacementState,
  ) {
    // An event without products writes nothing, and an entry without a SKU is passed over.
    for (const { sku } of products ?? []) {
      if (!sku) continue;
      // The record keys its products by id, so both writes need the resolved id and not the SKU
      // from the event.
      const id = idOf(sku);
      write(actions.setReplacementState(questId, id, state));
      write(actions.setStockoutsAnswered(questId, id));
    }
  }

  /** The list does this on the response to the suggestions, but that response can be lost. */
  function markAsSent() {
    // The flag shows that the list has already done this, so the products are left as they are.
    if (record?.flags.includes(FLAGS.STOCKOUTS_REQUESTED)) return;
    setFlag(FLAGS.STOCKOUTS_REQUESTED);
    for (const [id, { replacementState }] of stored) {
      // Answers that are already recorded must not fall back to waiting.
      if (replacementState !== STATES.WAITING_FOR_RESPONSE) continue;
      write(actions.setReplacementState(questId, id, STATES.CUSTOMER_WAITING_FOR_RESPONSE));
    }
  }

  function applyAnswer() {
    const { messageResponse, suggestedProduct, replacements } = data;
    // A rejection of everything names its products in `replacements`, while other answers concern
    // the single `suggestedProduct`.
    if (messageResponse === 'rejected_all') return setState(replacements, STATES.CUSTOMER_REJECTED);
    // Any response other than an acceptance counts as a rejection, a missing one included. Without
    // a suggested product nothing is written.
    setState(
      suggestedProduct && [suggestedProduct],
      messageResponse === 'accepted_product' ? STATES.CUSTOMER_ACCEPTED : STATES.CUSTOMER_REJECTED,
    );
  }

  switch (message.event) {
    case EVENTS.CONVERSATION_CREATED:
      toast(
        'success',
        strings.messageSuggestedProductSuccessTitle,
        strings.messageSuggestedProductSuccessBody(data.totalProducts ?? 0),
      );
      markAsSent();
      setFlag(FLAGS.STOCKOUTS_HAS_INITIALIZED);
      // Suggestions can be sent again after a round has ended, and that round's end must not count
      // for the new one.
      removeFlag(FLAGS.STOCKOUTS_FINISHED);
      // The timeout is in seconds: 90 puts the deadline 90,000 ms from now.
      return write(actions.setStockoutsTimestamp(questId, data.conversationTimeout ?? 0));

    case EVENTS.FAILED_SENT_MESSAGE:
      toast(
        'error',
        strings.messageSuggestedProductFailedTitle,
        strings.messageSuggestedProductFailedBody,
      );
      removeFlag(FLAGS.STOCKOUTS_REQUESTED);
      // Returns the products to the state from which markAsSent takes them, so they count as
      // unsent again.
      return setState(data.replacements, STATES.WAITING_FOR_RESPONSE);

    case EVENTS.CONVERSATION_STARTED:
    case EVENTS.CONVERSATION_UPDATED:
      if (data.extraTimeConversation) {
        toast(
          'informative',
          strings.messageClientStartResponseWithDelayTitle,
          strings.messageClientStartResponseWithDelayBody,
        );
        // Extra seconds are added to the present deadline, not to the current time: 60 moves one
        // that is 300,000 ms ahead to 360,000 ms ahead.
        write(actions.updateStockoutsTimestamp(questId, data.extraTimeConversation));
        setFlag(FLAGS.STOCKOUTS_EXTRATIME);
      } else {
        // Without a deadline there is no remaining time to tell, and the toast has a title only.
        const deadline = record?.stockoutsTimeStamp;
        toast(
          'success',
          strings.messageClientStartResponseTitle(
            data.currentProduct ?? 0,
            data.totalProducts ?? 0,
          ),
          deadline
            ? strings.messageClientStartResponseBody(durationHumanize(deadline, Date.now()))
            : undefined,
        );
      }
      // Applies to both branches: an answer that came late still counts.
      return applyAnswer();

    case EVENTS.CONVERSATION_TIMEOUT:
      // A missing total and a total of 0 both mean that the customer never answered.
      if (data.totalAnswered && data.totalAnswered > 0) {
        toast(
          'informative',
          strings.messageClientNotFinishAnswerTitle,
          strings.messageClientNotFinishAnswerBody(data.totalAnswered),
        );
      } else {
        toast(
          'informative',
          strings.messageClientNotResponseTitle,
          strings.messageClientNotResponseBody,
        );
      }
      // Products the customer has accepted keep their state, while those still waiting become
      // CUSTOMER_TIMEOUT.
      write(actions.setProductsNotAnswered(questId));
      setFlag(FLAGS.STOCKOUTS_TIMEOUT);
      return setFlag(FLAGS.STOCKOUTS_FINISHED);

    case EVENTS.CONVERSATION_FINISHED:
      toast(
        'success',
        strings.messageClientFinishResponseTitle,
        strings.messageClientFinishResponseBody(
          data.acceptedProducts ?? 0,
          data.rejectedProducts ?? 0,
        ),
      );
      return setFlag(FLAGS.STOCKOUTS_FINISHED);
  }
}
