import { type FormQuestion, type FormSchema, isSignature } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { clearKeptPages } from '@/screens/forms/shared/questions/keptPages';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { geofenceQuestionsOf } from '../problems/problemRules';

/** Those from the customer's signature on. The ones before it are answered at the store. */
function doorQuestionsOf({ footer_questions }: FormSchema, { type }: Quest): FormQuestion[] {
  const all = footer_questions ?? [];
  const signature = all.filter(isSignature)[type === QUEST_TYPES.DASTIRO_SHOPPER ? 1 : 0];
  return signature ? all.slice(all.indexOf(signature)) : [];
}

/** Call when a new drive to the customer begins: its arrival and its attempt start with empty pages. */
export function forgetVisit(order: Quest, schema: FormSchema): void {
  const { id, type } = order;
  // A courier answers no question at the store.
  const isCourier = type === QUEST_TYPES.DELIVERY_SHOPPER;
  const answers = isCourier ? {} : { ...readRecord(id)?.footerAnswers };
  const asked = [...geofenceQuestionsOf(schema), ...doorQuestionsOf(schema, order)];
  for (const question of asked) delete answers[question.id];
  store.dispatch(SubmissionActions.setFooterAnswer(answers, id));
  clearKeptPages(id);
  store.dispatch(SubmissionActions.setAtDropOff(false, id));
}
