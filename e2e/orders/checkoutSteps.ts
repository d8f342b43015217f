import { type Page } from '@playwright/test';
import { type Task } from '../../backend/world/defaultTasks';
import { type SubmissionRecord } from '../../src/model/Submission';
import { storageKeys } from '../../src/services/config/storageKeys';
import { pressNext, question } from '../formSteps';

/** For `start({ storage })`: the tours of a batch's list and review have been seen. */
export const batchToursSeen = {
  [storageKeys.INSTRUCTIONS_BATCHING_SHOWED]: 'true',
  [storageKeys.INSTRUCTIONS_BATCHING_REVIEW_SHOWED]: 'true',
};

/** The record of an order that waits at the review, with each line picked as ordered or as given. */
export function pickedRecord(task: Task, quantities: Record<string, number> = {}) {
  const lines = task.form?.products ?? [];
  const bySku = <Value>(valueOf: (sku: string, ordered: number) => Value) =>
    Object.fromEntries(lines.map(({ id, quantity }) => [id, valueOf(id, quantity ?? 1)]));
  return {
    currentStep: 'FormPickingReviewOrders',
    localState: 'FormPickingProductList',
    flags: ['PRODUCT_HAS_INITIALIZED', 'PRODUCT_SYNC_STOCK'],
    productAnswers: bySku((sku, ordered) => ({ 1: quantities[sku] ?? ordered })),
    productStatus: bySku(() => 'CLOSED' as const),
    productState: bySku((sku) => (quantities[sku] === 0 ? 'DELETED' : 'IN_CART')),
  } satisfies Partial<SubmissionRecord>;
}

export const reviewRow = (app: Page, { pickingAndDelivery }: Task) =>
  app.getByRole('button', { name: `ID de orden ${pickingAndDelivery?.externalDeliveryId} ` });

/** From the review through the summary, to the review step or the cashier. */
export async function passSummary(app: Page, task: Task) {
  await reviewRow(app, task).click();
  await app.getByTestId('orderHandler-buttonReview').click();
}

export const confirmFinalOrder = (app: Page) =>
  app.getByTestId('orderHandler-buttonConfirm').click();

export async function submitReceipt(app: Page) {
  await question(app, 190).getByRole('textbox').fill('T-0042');
  await pressNext(app);
}
