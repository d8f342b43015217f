/*
 * Renders the request hooks against the simulated backend, where an entry in `outages` sets the
 * answer for a path. The tests log in, let the hook make its request and then compare the state it
 * returns.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { backend, logInAs } from '@/testing';
import { useFetchQuorviForm, useUpdateQuestStatus } from './requestHooks';

test("only the footer's dropdowns of a cancellation form that end with other take free text", async () => {
  const dropdowns = [
    ['Sí', 'No'],
    ['Sí', 'Otro motivo'],
    ['Sim', 'Outro'],
  ].map((values, id) => ({
    id,
    response_type: 'DROPDOWN',
    question_options: values.map((value) => ({ id: value, value })),
  }));
  // The same dropdowns serve as header and footer, which shows that the header is left untouched.
  const body = { header_questions: dropdowns, footer_questions: dropdowns };
  backend.world.outages.push({ path: '/form-schemas', answer: 200, body });
  await logInAs();
  const quest = backend.world.tasks.getOrThrow('1-audit');
  const { result } = await renderHook(() => useFetchQuorviForm({ quest, correlative: 3 }));

  await waitFor(() => expect(result.current[2]).toBe(true));
  // Only dropdown 0 lacks an "other" option at its end, so it alone gets `hideOther`; spreading
  // false adds nothing.
  expect(result.current[0]).toEqual({
    header_questions: dropdowns,
    footer_questions: dropdowns.map((dropdown) => ({
      ...dropdown,
      response_type: 'DROPDOWN_TEXT',
      ...(dropdown.id === 0 && { hideOther: true }),
    })),
  });
  // No `order_id` appears between the type and the correlative, as an empty one is left out.
  expect(backend.world.asked.at(-1)?.path).toMatch(
    /quest_id=1-audit&type=CANCELLATION&correlative=3$/,
  );
});

test('an empty response is a failure, not a form without questions', async () => {
  backend.world.outages.push({ path: '/form-schemas', answer: 'empty' });
  await logInAs();
  const quest = backend.world.tasks.getOrThrow('1-audit');
  const { result } = await renderHook(() => useFetchQuorviForm({ quest, correlative: 3 }));

  await waitFor(() => expect(result.current[3]).toBe(true));
  expect(result.current[4]?.statusText).toContain('Unreadable response');
});

test('a status update returns its outcome, and keeps the last failure', async () => {
  await logInAs();
  // Each answer serves one request: the first update fails and the second succeeds.
  backend.world.outages.push(
    { path: '/in-progress', answer: 503, times: 1 },
    { path: '/in-progress', answer: 200, times: 1 },
  );
  const { result } = await renderHook(useUpdateQuestStatus);
  const statusCodes: unknown[] = [];
  const mutate = async () => {
    const { error } = await result.current.mutate({
      userId: '1001',
      questId: '1',
      action: 'RETRYING',
    });
    statusCodes.push(error?.statusCode);
  };

  // Two separate `act` calls, so the first update has settled before the second starts.
  await act(mutate);
  await act(mutate);
  expect(statusCodes).toEqual([503, undefined]);
  // Success and the earlier error are both present, since a success does not clear `error`.
  expect(result.current).toMatchObject({ isLoadingSuccess: true, error: { statusCode: 503 } });
});
