/*
 * Opens the product list with prepared records and checks when the task may go on and when a
 * finished product is opened again. Both depend on comparing the stored record with the products
 * and questions that the schema lists now.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { actions, store } from '@/store';
import { readRecord } from '@/store/readRecord';
import { renderScreen } from '@/testing';
import { FormBody } from './FormBody';

test('goes on once every listed product is finished, whichever were listed before', async () => {
  const quest: Quest = { id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' };
  const products = ['coffee', 'milk'].map((id) => ({ id, name: id }));
  // Two products are closed and two are listed, but cookies is not among the listed ones.
  // Comparing the counts would let the task go on although milk is still open.
  const records = { Q: { productStatus: { coffee: 'CLOSED', cookies: 'CLOSED' } as const } };
  const params = { quest, schema: { products } };
  const { currentRoute } = await renderScreen(FormBody, 'FormBody', params, { records });
  const pressNext = () => act(async () => fireEvent.press(screen.getByText('Siguiente')));
  await pressNext();
  expect(currentRoute()?.name).toBe('FormBody');

  const { setProductAnswers } = actions.SubmissionActions;
  act(() => void store.dispatch(setProductAnswers('milk', {}, 'CLOSED', 'IN_CART', null, 'Q')));
  await pressNext();
  expect(currentRoute()?.name).toBe('FormSubmission');
});

test('a finished product with an option that was removed since has to be saved again', async () => {
  const quest: Quest = { id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' };
  const products = ['coffee', 'milk'].map((id) => ({ id, name: id }));
  // Milk was answered with option 2, which is not on offer, and coffee with option 1, which is. So
  // only milk loses its answer and goes back to OPEN.
  const question_options = [{ id: '1', value: 'Yes' }];
  const questions = [{ id: 5, response_type: 'DROPDOWN', question_options } as const];
  const record = {
    productAnswers: { coffee: { 5: '1' }, milk: { 5: '2' } },
    productState: { coffee: 'IN_CART', milk: 'IN_CART' } as const,
    productStatus: { coffee: 'CLOSED', milk: 'CLOSED' } as const,
  };
  const params = { quest, schema: { products, questions } };
  await renderScreen(FormBody, 'FormBody', params, { records: { Q: record } });
  expect(readRecord('Q')).toMatchObject({
    productAnswers: { coffee: { 5: '1' }, milk: { 5: null } },
    productStatus: { coffee: 'CLOSED', milk: 'OPEN' },
  });
});
