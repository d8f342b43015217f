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

/** An order brings its own products; every other form is known by its number. */
export function formOf(correlative: number, order: Task | undefined): FormSchema | undefined {
  return order ? orderForm(order) : byNumber[correlative];
}
