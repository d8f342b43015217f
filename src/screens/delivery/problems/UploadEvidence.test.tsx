/*
 * Renders the evidence screen of an order back at the store while the status endpoint refuses
 * requests, and checks that the submission step receives a callback that can repeat the report.
 * Each row gives the record's `delivered` flag and the statuses expected in the end.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { backend, renderScreen } from '@/testing';
import { reportedStatuses, startDeliveries } from '@/testing/deliveries';
import { UploadEvidence } from './UploadEvidence';

test.each<[string, boolean, string[]]>([
  ['a return', false, ['RETURNED']],
  ['a delivery lost at the door, and then the return', true, ['DELIVERED', 'RETURNED']],
])('the submission gets to repeat %s', async (_what, delivered, statuses) => {
  const { params, orders } = startDeliveries(1);
  const [{ id }] = orders;
  // Two refusals cover the button press and the first `reportStatus` call, so the second call gets
  // through and returns undefined.
  backend.world.outages.push({ path: '/in-progress', answer: 503, times: 2 });
  const { currentRoute } = await renderScreen(UploadEvidence, 'FormUploadEvidence', params, {
    records: { [id]: { isReady: true, delivered } },
  });
  fireEvent.press(screen.getByText(strings.endTask));
  await waitFor(() => expect(currentRoute()?.name).toBe('FormSubmission'));
  const { reportStatus } = currentRoute()?.params as SubmissionParams;
  expect(await reportStatus?.()).toContain('503');
  expect(await reportStatus?.()).toBeUndefined();
  expect(reportedStatuses()).toEqual(statuses.map((status) => `${id} ${status}`));
});
