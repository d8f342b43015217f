import { useCallback } from 'react';
import { pause } from '@/lib/pause';
import { useIsMounted } from '@/lib/useIsMounted';
import { type FormSchema } from '@/model/Form';
import { PICKING_TYPES, type Quest, QUEST_TYPES } from '@/model/Quest';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { type TaskPageParams } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import { type ApiError, type ApiResult } from '@/services/api/result';
import { textIfLost } from '@/services/batch/refusals';
import { returnsAfterDelivery, workLeft } from '@/services/batch/workLeft';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { depthOf } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTaxonomies, isSoftReject } from '@/utils';
import { finishEventProperties, isCorrectedReturn } from './footerRules';
import { isDeliveryAccepted, sendDelivered } from './shared/deliveredReport';
import { getNextOrderStep } from './shared/startRules';

const { setDelivered, setIsReady, setLocalState } = actions.SubmissionActions;

const { getSubmissions } = selectors.SubmissionSelector;

/** Marks the order as delivered on the backend and in the store. */
async function reportDelivered(quest: Quest, schema: FormSchema): Promise<ApiResult | undefined> {
  let result: ApiResult | undefined;
  await pause(500);
  if (isCorrectedReturn(quest, readRecord(quest.id))) return result;
  if (!isSoftReject(quest.countSoftReject) && !(await isDeliveryAccepted(quest))) {
    result = await sendDelivered(quest, schema);
    if (result.error?.isOrderOver) return result;
  }
  store.dispatch(setDelivered(true, quest.id));
  store.dispatch(setIsReady(true, quest.id));
  // An order that may be submitted again still counts as submitted before.
  if (readRecord(quest.id)?.localState !== SUBMISSION_STEP.SUBMITTED) {
    store.dispatch(setLocalState(SUBMISSION_STEP.DELIVERED, quest.id));
  }
  return result;
}

/** By task id. A worker who goes back during the request and submits again joins it. */
const pendingReports = new Map<string, ReturnType<typeof reportDelivered>>();

function reportDeliveredOnce(quest: Quest, schema: FormSchema) {
  const report =
    pendingReports.get(quest.id) ??
    reportDelivered(quest, schema).finally(() => pendingReports.delete(quest.id));
  pendingReports.set(quest.id, report);
  return report;
}

/** These show all orders of the task. */
const OVERVIEW_STEPS: readonly string[] = [
  SUBMISSION_STEP.PICKING_REVIEW_ORDERS,
  SUBMISSION_STEP.DELIVERY_SUMMARY,
];

type NextStep = ReturnType<typeof getNextOrderStep> | typeof SUBMISSION_STEP.DELIVERY_SIGNATURE;

/**
 * Returns the callback for the footer's last page: reports the delivery and opens the submission.
 */
export function useFinishFooter(navigation: ScreenNavigation, params: TaskPageParams) {
  const { closeChatConversation } = useSession();
  const isMounted = useIsMounted();
  return useCallback(async () => {
    const { quest, schema, batchedQuests, schemas, batchFlow, onNavigateBack } = params;
    const order = quest.pickingAndDelivery;
    let error: ApiError | null | undefined;

    if (PICKING_TYPES.includes(quest.type)) {
      if (order?.splittedFlow !== true || quest.type === QUEST_TYPES.DELIVERY_SHOPPER) {
        error = (await reportDeliveredOnce(quest, schema))?.error;
        if (error?.isOrderOver) return;
      }
      const { conversationId, flags } = readRecord(quest.id) ?? {};
      if (conversationId && flags?.includes(SUBMISSION_FLAGS.CHAT_HAS_INITIALIZED)) {
        closeChatConversation(quest.id, conversationId);
      }
    }
    // The worker left during the request, so do not navigate. The order can be submitted later.
    if (!isMounted.current) return;
    const properties = finishEventProperties(schema, readRecord(quest.id));
    analyticsTaxonomies(quest, 'SELECT_FINISH', 'EVIDENCE_SCREEN', properties);

    // Going back to an open review or summary drops the finished order's steps from the stack.
    const leaveFor = (step: NextStep, stepParams: TaskPageParams) => {
      const isOpen = OVERVIEW_STEPS.includes(step) && depthOf(navigation, step) >= 0;
      if (isOpen) navigation.navigate(step, stepParams);
      else navigation.replace(step, stepParams);
    };

    const onPendingBatch = (next: Quest, nextSchema: FormSchema | undefined) => {
      if (next.type === QUEST_TYPES.BELLVO_SHOPPER) return navigation.goBack();
      const records = getSubmissions(store.getState());
      const batch = { batchedQuests, schemas, batchFlow: true };
      const order = { quest: next, schema: nextSchema ?? schema, ...batch };
      const step = ['submit', 'correct'].includes(workLeft(next, records[next.id]))
        ? SUBMISSION_STEP.DELIVERY_SIGNATURE
        : getNextOrderStep(next, params.splittedFlow === true);
      leaveFor(step, order);
    };
    const next: SubmissionParams = {
      quest,
      schema,
      batchedQuests,
      schemas,
      batchFlow,
      onNavigateBack,
      onPendingBatch,
    };
    if (error) {
      next.reportStatus = async () => {
        const repeated = await reportDeliveredOnce(quest, schema);
        return repeated && textIfLost(repeated);
      };
    }
    if (!isSoftReject(quest.countSoftReject) && returnsAfterDelivery(quest)) {
      leaveFor(SUBMISSION_STEP.DELIVERY_SUMMARY, next);
    } else {
      navigation.navigate('FormSubmission', next);
    }
  }, [closeChatConversation, isMounted, navigation, params]);
}
