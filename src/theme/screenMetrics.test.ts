import { TurboModuleRegistry } from 'react-native';
import { SAFE_AREA_PADDING } from './screenMetrics';

jest.mock('@/platform/display/screen', () => jest.requireActual('../platform/display/screen'));

test('the padding counts the insets although JS was running before the window opened', () => {
  const getConstants = jest.fn(() => ({ initialWindowMetrics: null as object | null }));
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ getConstants });
  expect(SAFE_AREA_PADDING.paddingBottom).toBe(16);

  const insets = { top: 24, right: 0, bottom: 48, left: 0 };
  getConstants.mockReturnValue({ initialWindowMetrics: { insets } });
  expect(SAFE_AREA_PADDING.paddingBottom).toBe(64);
});
