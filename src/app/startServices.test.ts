import { attribution } from '@/platform/vendors/attribution';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { startErrorReports } from '@/services/errors';
import { startServices } from './startServices';

const mockReport = jest.fn();
jest.mock('@/platform/vendors/errorReports', () => ({
  errorReports: { start: jest.fn(), report: (error: Error) => mockReport(error.message) },
}));

test('an SDK that throws is reported, and stops neither the app nor the other SDKs', async () => {
  jest.useFakeTimers();
  await startErrorReports();
  for (const [name, sdk] of Object.entries({ sessionRecorder, attribution, push })) {
    jest.spyOn(sdk, 'start').mockImplementation(() => {
      throw new Error(name);
    });
  }
  startServices();
  expect(mockReport.mock.calls.flat()).toEqual(['sessionRecorder', 'attribution', 'push']);
  jest.useRealTimers();
});
