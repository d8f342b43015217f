import type { FormSchema } from '../../src/model/Form';
import { formIds, type Task } from '../world/defaultTasks';
import { audit, shelf } from './merchandising';
import { orderForm } from './order';
import { mysteryVisit, survey, training } from './visits';

const byNumber: Record<number, FormSchema | undefined> = {
  [formIds.audit]: audit,
  [formIds.shelf]: shelf,
  [formIds.mystery]: mysteryVisit,
  [formIds.survey]: survey,
  [formIds.training]: training,
};

/** An order's form is built from its products; every other form is looked up by id. */
export function formOf(correlative: number, order: Task | undefined): FormSchema | undefined {
  return order ? orderForm(order) : byNumber[correlative];
}
