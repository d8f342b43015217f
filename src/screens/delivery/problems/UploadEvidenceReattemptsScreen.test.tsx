/*
 * Drives the evidence screen of a failed attempt against the fake backend, from the prefilled
 * photo through the confirmation to the summary. The tests cover how long typed evidence survives,
 * which answers go out with the report, and how the screen leaves the stack when its report ends
 * out of view. Each starts with one delivery whose record already has a photo and a reason, so the
 * form can be sent as it is.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { alerts, backend, renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { UploadEvidenceReattemptsScreen } from './UploadEvidenceReattemptsScreen';

const photo = { local: 'a.jpg', remote: 'f1', meta: {} };
const ROUTE = 'UploadEvidenceReattemptsScreen';

test('an attempt keeps its evidence until it is reported', async () => {
  const { params, orders } = startDeliveries(1, { settings: { isSummaryEnabled: true } });
  const [{ id }] = orders;
  const { navigate, stack } = await renderScreen(UploadEvidenceReattemptsScreen, ROUTE, params, {
    from: 'FormDeliverySummary',
    records: { [id]: { footerAnswers: { 352: [photo] }, cancellationReason: 'Nobody in' } },
  });
  const comment = () => screen.findByLabelText('Comentarios');
  // Goes to the summary and back, to see whether the typed comment survives leaving the screen.
  const reopen = async () => {
    await navigate('FormDeliverySummary', params);
    await navigate(ROUTE, params);
  };
  fireEvent.changeText(await comment(), 'Rang twice');
  await reopen();
  expect((await comment()).props.value).toBe('Rang twice');

  backend.world.outages.push({ path: '/in-progress', answer: 503, times: 1 });
  // The first pass meets the single 503 and must end in an alert with the comment kept; the second
  // is accepted and breaks off before those checks.
  for (const isReported of [false, true]) {
    fireEvent.press(await screen.findByText(strings.reattempts_evidence(1)));
    fireEvent.press(await screen.findByText(strings.yes_finish));
    if (isReported) break;
    await waitFor(() => expect(alerts).toHaveBeenCalled());
    await reopen();
    expect((await comment()).props.value).toBe('Rang twice');
  }
  await waitFor(() => expect(stack()).toEqual(['FormDeliverySummary']));
  await navigate(ROUTE, params);
  expect((await comment()).props.value).toBe('');
});

test('an attempt is sent without the answers given at the cashier, which the record keeps', async () => {
  const { params, orders } = startDeliveries(1, { settings: { isSummaryEnabled: true } });
  const [{ id }] = orders;
  // Of these, just 352 belongs to the footer of the problem form, so 190, 191 and 192 must stay
  // out of the report.
  const footerAnswers = { 190: 'T-77', 191: 486.5, 192: [photo], 352: [photo] };
  await renderScreen(UploadEvidenceReattemptsScreen, ROUTE, params, {
    records: { [id]: { footerAnswers, cancellationReason: 'Nobody in' } },
  });
  fireEvent.press(await screen.findByText(strings.reattempts_evidence(1)));
  fireEvent.press(await screen.findByText(strings.yes_finish));
  await waitFor(() => expect(backend.world.progress).toHaveLength(1));
  expect(backend.world.progress[0]?.additionalData).toMatchObject({
    reason: 'Nobody in',
    attemptData: expect.objectContaining({ reason: 'Nobody in', evidence: { 352: [photo] } }),
    formData: [{ value: 'Nobody in' }, { value: ['f1'] }],
  });
  expect(store.getState().submission.quests[id]?.footerAnswers).toEqual(footerAnswers);
});

test('an attempt that ends behind the chat cannot be reported again', async () => {
  const { params, orders } = startDeliveries(1, { settings: { isSummaryEnabled: true } });
  const [{ id }] = orders;
  const { navigate, stack } = await renderScreen(UploadEvidenceReattemptsScreen, ROUTE, params, {
    records: { [id]: { footerAnswers: { 352: [photo] }, cancellationReason: 'Nobody in' } },
  });
  backend.world.outages.push({ path: '/in-progress', answer: 'late' });
  fireEvent.press(await screen.findByText(strings.reattempts_evidence(1)));
  fireEvent.press(await screen.findByText(strings.yes_finish));
  await screen.findByLabelText(strings.loading);
  // The chat covers the screen while the report is pending. The screen is therefore out of focus
  // when the report is accepted, and has to leave at its next focus.
  await navigate('ChatScreen', { quest: params.quest });
  await waitFor(() => expect(readRecord(id)?.numberReattempts).toBe(1));
  await navigate(ROUTE, params);
  expect(stack()).toEqual(['FormDeliverySummary']);
});
