/*
 * Tests `startRing` with a mocked sound module that counts the rings still sounding.
 */
import { waitFor } from '@testing-library/react-native';
import { startRing } from './sound';

let mockRings = 0;
jest.mock('@/platform/media/sound', () => ({
  sounds: {
    ring: () => {
      mockRings += 1;
      return () => {
        mockRings -= 1;
      };
    },
  },
}));

test('an invitation rings until it is stopped, even if that is before the sound has loaded', async () => {
  // Stopped before the import resolves, so it must not ring later; otherwise its ring would still
  // be counted at the end.
  startRing()();
  const stop = startRing();
  await waitFor(() => expect(mockRings).toBe(1));
  stop();
  expect(mockRings).toBe(0);
});
