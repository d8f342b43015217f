/*
 * Tests saving in the evidence camera hook with stubbed device services and a position fix that
 * arrives on demand. The helper brings the hook to the point where a photo is taken, and each test
 * then controls when the fix comes and whether the save succeeds. Together they cover the wait for
 * a position, repeated presses and a failed save.
 */
import { act, renderHook } from '@testing-library/react-native';
import { showAlert } from '@/platform/dialogs/alert';
import { location } from '@/platform/location/location';
import { type Fix } from '@/platform/location/location.types';
import { savePhoto } from '@/services/device/photos';
import { useEvidenceCamera } from './useEvidenceCamera';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/device/permissions', () => ({ permission: async () => 'granted' }));
jest.mock('@/services/device/photos', () => ({ savePhoto: jest.fn() }));
jest.mock('@/services/device/time', () => ({ getNetworkTime: async () => 7 }));

const coords = {
  latitude: 1,
  longitude: 2,
  accuracy: 5,
  altitude: null,
  heading: null,
  speed: null,
};
const closed = jest.fn();
/**
 * Resolves the pending fix; until a test calls it, the search stays open.
 */
let arrive: (fix: Fix) => void;

/** Renders the hook with a photo taken but not yet saved. */
async function withShot() {
  const { result } = renderHook(() =>
    useEvidenceCamera({ task: 'Q1', closeCameraHandler: closed }),
  );
  // Lets the mocked access checks finish, so the position search is already running when the photo
  // is taken.
  await act(() => jest.advanceTimersByTimeAsync(0));
  // No preview is rendered here, so the test fills the ref with a handle of its own.
  result.current.camera.current = { takePicture: async () => ({ uri: 'shot', orientation: 6 }) };
  await act(() => result.current.takePicture());
  return result;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockReturnValue(new Promise((resolve) => (arrive = resolve)));
});
afterEach(() => jest.useRealTimers());

test.each([
  ['waits for its position', true, { coords, timestamp: 3, mocked: false }],
  ['is saved without a position after the timeout', false, null],
])(
  'a photo saved before the fix %s, and saving cannot be interrupted',
  async (_, isFound, place) => {
    const camera = await withShot();
    await act(async () => {
      void camera.current.savePicture();
      // The second press comes before a render, so only the ref in the hook can reject it. The
      // discard and close calls below must be ignored for the same reason.
      void camera.current.savePicture();
      camera.current.discardPicture();
      camera.current.onCloseCamera();
      await jest.advanceTimersByTimeAsync(1000);
      expect(closed).not.toHaveBeenCalled();
      if (isFound) arrive({ coords, timestamp: 3, mock: false });
      // Without a fix the clock reaches 3000 ms in total, past the 2000 ms that saving waits for a
      // position.
      await jest.advanceTimersByTimeAsync(isFound ? 10 : 2000);
    });
    expect(savePhoto).toHaveBeenCalledTimes(1);
    expect(savePhoto).toHaveBeenCalledWith('Q1', place, 'shot', 6, 7, false);
    // Comparing the whole call list also proves that the ignored close did not reach the caller as
    // a call without arguments.
    expect(closed.mock.calls).toEqual([['shot', place, 6, 7]]);
  },
);

test('keeps the photo and shows an alert when saving fails', async () => {
  jest.mocked(savePhoto).mockRejectedValueOnce(new Error('full'));
  const camera = await withShot();
  await act(async () => {
    // The fix arrives before saving starts, so the save need not wait on the fake clock.
    arrive({ coords, timestamp: 3, mock: false });
    await camera.current.savePicture();
  });
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(closed).not.toHaveBeenCalled();
  // The photo is still there and nothing is busy, so the worker can press save again.
  expect([camera.current.shot?.uri, camera.current.busyWith]).toEqual(['shot', null]);
});
