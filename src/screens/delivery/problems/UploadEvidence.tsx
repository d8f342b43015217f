/*
 * Takes the store's evidence for a returned order, reports the return and moves on to the
 * submission. Submitting stores the answers first, then reports the status, then navigates. A
 * failed report need not stop the worker: it travels along as `reportStatus`, to be repeated from
 * the next screen. A ref shared by this screen and that callback remembers whether a report got
 * through.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type Answers, type FormSchema } from '@/model/Form';
import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { SUBMISSION_STEP } from '@/model/Submission';
import { reportReturnStep } from '@/screens/forms/shared/deliveredReport';
import { useDrawerButton } from '@/screens/picking-review/shared/useDrawerButton';
import { batchProperties } from '@/services/analytics/taskEventProperties';
import { type ApiResult } from '@/services/api/result';
import { textIfLost } from '@/services/batch/refusals';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getProductTotals } from '@/services/submission/finalOrder';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies, analyticsTrack } from '@/utils';
import { deliveryStyles } from '../shared/deliveryStyles';
import { EvidenceForm, EvidenceHeading } from './EvidenceForm';
import { storeEvidenceQuestionsOf } from './problemRules';

function trackFinish(quest: Quest, schema: FormSchema) {
  const { pickingAndDelivery: order } = quest;
  const record = readRecord(quest.id);
  // Takes `totalOriginalProducts` out of the totals, so that the rest can be spread into the event
  // without it.
  const { totalOriginalProducts: _, ...totals } = getProductTotals(schema, record);
  analyticsTrack('SELECT_FINISH_UPLOAD_EVIDENCE', {
    source: 'EVIDENCE_SCREEN',
    typeOfTask: quest.type,
    taskId: quest.id,
    orderId: order?.externalOrderId ?? '',
    brandName: quest.brand?.name ?? '',
    ...batchProperties(quest),
    deliveryWindowStartTime: order?.deliveryWindowStartTime ?? '',
    deliveryWindowEndTime: order?.deliveryWindowEndTime ?? '',
    storeAddress: quest.store?.address ?? '',
    storeLocation: quest.location,
    ...totals,
    returnedOrderProblemType: record?.cancellationReason,
    timestamp: Date.now(),
  });
}

/** Closes an order that is back at the store: takes the store's evidence and submits the task. */
export function UploadEvidence({ navigation, route }: ScreenProps<'FormUploadEvidence'>) {
  const { quest, schema, batchedQuests, schemas, onNavigateBack } = route.params;
  const isMounted = useIsMounted();
  // A ref, because `reportStatus` can set it later, from the submission screen, and `onSubmit`
  // must then see the new value.
  const isReported = useRef(false);

  useDrawerButton(navigation, () => {
    // With two or more tasks in the batch the event goes under the first one; a batch of one, or
    // none, falls through to `quest`.
    const reported = (batchedQuests?.[1] && batchedQuests[0]) ?? quest;
    analyticsTaxonomies(reported, 'SELECT_HAMBURGER_MENU', 'UPLOAD_EVIDENCE_SCREEN');
  });

  const onPendingBatch: SubmissionParams['onPendingBatch'] = (next, nextSchema = schema) =>
    navigation.navigate(SUBMISSION_STEP.PICKING_REVIEW_ORDERS, {
      quest: next,
      schema: nextSchema,
      batchedQuests,
      schemas,
      batchFlow: true,
      returnToStore: true,
    });

  async function reportReturned(): Promise<ApiResult> {
    const result = await reportReturnStep(quest, DELIVERY_STATUS.RETURNED, schema);
    isReported.current = !result.error;
    return result;
  }

  async function onSubmit(answers: Answers) {
    store.dispatch(SubmissionActions.setFooterAnswer(answers, quest.id));
    const next: SubmissionParams = {
      quest,
      schema,
      batchedQuests,
      schemas,
      onPendingBatch,
      onNavigateBack,
    };
    // A worker who comes back from a failed submission only has to submit again.
    if (!isReported.current) {
      trackFinish(quest, schema);
      const { error } = await reportReturned();
      // An order that is over ends here, with no submission to open.
      if (error?.isOrderOver) return;
      // The repeat runs the same function, so its success also sets the ref, and a later submit
      // skips the report.
      if (error) next.reportStatus = async () => textIfLost(await reportReturned());
    }
    // The report was awaited, so the screen can be gone by now, and navigating would pull the
    // worker into a submission they had left.
    if (!isMounted.current) return;
    navigation.navigate('FormSubmission', next);
  }

  return (
    <View style={deliveryStyles.screen}>
      <EvidenceForm
        key={quest.id}
        quest={quest}
        questions={storeEvidenceQuestionsOf(schema)}
        heading={<EvidenceHeading title={strings.remember_to_ask} order={quest} />}
        buttonTitle={strings.endTask}
        savesPhotos
        onSubmit={onSubmit}
      />
    </View>
  );
}
