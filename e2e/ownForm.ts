import { form } from '../backend/forms/question';
import { type FormQuestion } from '../src/model/Form';
import { openTask } from './formSteps';
import { expect } from './harness';
import { logIn, type Scene } from './steps';

/** The worker stands before a page that asks just this. */
export async function openFormOf({ app, backend }: Scene, header_questions: FormQuestion[]) {
  const questions = header_questions.slice(0, 1).map((first) => ({ ...first, id: 999 }));
  await app.route('**/form-schemas?**', (route) =>
    route.fulfill({ json: form({ header_questions, questions }) }),
  );
  await logIn({ app, backend });
  await expect(app.getByRole('tab')).toHaveCount(5);
  await openTask(app, backend, '1-audit');
}
