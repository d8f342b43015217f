/*
 * Translates a step of the route into what StepRow shows. The step says what kind of work it is
 * and, where it concerns one customer, which order; the summary supplies the records, the amounts
 * and the handlers. Nothing is stored here: each render describes the steps again from the current
 * records.
 */
import { Text } from 'react-native';
import { strings } from '@/locales';
import { type BatchedQuest } from '@/model/routeParams/task';
import { hasFailed } from '@/services/batch/workLeft';
import { getOrdinalNumber } from '@/utils';
import { validateIfQuestReattempting } from '../shared/deliveryHelpers';
import { deliveryStyles } from '../shared/deliveryStyles';
import { customerFirstNameOf, needsPinEntry } from '../shared/orderRules';
import { CustomerBlock, OrderTags, PaymentBlock, PickupBlock } from './stepBlocks';
import { type StepView } from './StepRow';
import { awaitsReattempt, canClose, type DeliveryStep, isHandingOver } from './stepRules';
import { type Summary } from './useSummary';

/** The texts, details and actions of one step. */
export function describeStep(step: DeliveryStep, summary: Summary): StepView {
  const { batch, records, attemptsPerDay } = summary;
  // There is no default case, so under strict null checks a new kind of step without a case here
  // is a type error.
  switch (step.kind) {
    case 'store':
      return {
        title: strings.go_to_store,
        content: <PickupBlock batch={batch} />,
        buttonTitle: summary.isNearStore ? strings.arrived_at_the_store : strings.see_address,
        action: summary.onPressStore,
      };
    case 'collected':
      return { title: strings.order_collected };
    case 'headTo':
      return describeHeadTo(step.order, step.stop, summary);
    case 'deliver':
      return describeDeliver(step.order, summary);
    case 'return': {
      // The length check matters: two failed orders would also satisfy every(), but their trip is
      // titled as the way back to the store.
      const isFailedSingle = batch.length === 1 && batch.every(({ id }) => hasFailed(records[id]));
      return {
        title: isFailedSingle ? strings.return_order : strings.back_to_store,
        content: hint(strings.head_to_the_store_to_complete_the_task),
        buttonTitle: strings.see_address,
        disabled: !canClose(batch, records, attemptsPerDay),
        action: summary.onPressReturn,
      };
    }
    // Like the return, this stays disabled until canClose accepts the whole batch, so one open
    // order holds back the others.
    case 'finalize':
      return {
        title: strings.finalize_order,
        content: hint(strings.go_to_the_order_supervisor_to_finish_the_task),
        buttonTitle: strings.continue,
        disabled: !canClose(batch, records, attemptsPerDay),
        action: summary.onPressFinalize,
      };
  }
}

const hint = (text: string) => <Text style={deliveryStyles.body2}>{text}</Text>;

/**
 * The stop's ordinal is in the title just when the batch has several orders; a single one gets the
 * plain text.
 */
function describeHeadTo(order: BatchedQuest, stop: number, summary: Summary): StepView {
  return {
    title:
      summary.batch.length > 1
        ? `${getOrdinalNumber(stop)} ${strings.destination}`
        : strings.head_to_your_destination,
    content: (
      <>
        <OrderTags order={order} />
        <CustomerBlock order={order} onCall={() => summary.callCustomer(order)} />
        <PaymentBlock order={order} amount={summary.amountOf(order)} />
      </>
    ),
    buttonTitle: strings.see_address,
    action: () => summary.onPressHeadTo(order),
  };
}

/**
 * A repeated visit shows its count in the title: with numberReattempts 1 and attemptsPerDay 2 it
 * ends in "1/2". The retry button is disabled while the worker is at the door of another order
 * that is not settled yet.
 */
function describeDeliver(order: BatchedQuest, summary: Summary): StepView {
  const { batch, records, attemptsPerDay } = summary;
  const record = records[order.id];
  const name = customerFirstNameOf(order);
  return {
    title: validateIfQuestReattempting(record?.numberReattempts, attemptsPerDay)
      ? `${strings.reattempts_to} ${name} ${record?.numberReattempts}/${attemptsPerDay}`
      : `${strings.deliver_to} ${name}`,
    content: (
      <>
        <OrderTags order={order} />
        <PaymentBlock order={order} amount={summary.amountOf(order)} />
      </>
    ),
    buttonTitle: needsPinEntry(order, record) ? strings.enter_pin : strings.go_to_signature,
    // The same handler serves both button titles, the PIN and the signature.
    action: () => summary.onPressDeliver(order),
    onCall: record?.startedNavigation ? () => summary.callCustomer(order) : undefined,
    onProblem: () => summary.handleReportProblem(order),
    fail: record?.delivered !== true,
    attempt: awaitsReattempt(record)
      ? {
          disabled: isHandingOver(batch, records),
          onAttemptPress: () => summary.handleReattemptsPressed(order),
        }
      : undefined,
  };
}
