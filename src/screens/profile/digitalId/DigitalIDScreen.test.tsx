/*
 * Runs an export whose pictures never settle and checks that the timeout ends it without creating
 * a PDF.
 */
import { act } from '@testing-library/react-native';
import { pdfExport } from '@/platform/files/pdfExport';
import { renderScreen } from '@/testing';
import { DigitalIDScreen } from './DigitalIDScreen';

test('an export whose pictures never arrive ends without a file', async () => {
  const create = jest.spyOn(pdfExport, 'create');
  const { currentRoute } = await renderScreen(DigitalIDScreen, 'DigitalIDScreen', undefined);
  const header = () => currentRoute()?.params as { downloadID: () => void; downloading: boolean };

  // Must come before the press, so that the export's timeout is set on the fake clock and the 20
  // seconds pass at once.
  jest.useFakeTimers();
  act(() => header().downloadID());
  expect(header().downloading).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(header().downloading).toBe(false);
  expect(create).not.toHaveBeenCalled();
});
