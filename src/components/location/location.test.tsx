import { fireEvent, render, screen } from '@testing-library/react-native';
import { setLocale } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { LocationPermissions } from './LocationPermissions';
import { LocationRequest } from './LocationRequest';

jest.mock('@/services/analytics', () => ({ analyticsTrack: jest.fn() }));

beforeAll(() => setLocale('en'));

const calls: unknown[] = [];
const accept = () => void calls.push('accepted');
const decline = () => void calls.push('declined');
const request = <LocationRequest askForPermissionsHandler={accept} dismissAction={decline} />;
const permissions = <LocationPermissions askForPermissionsHandler={accept} />;

test.each([
  [request, 'YES, SHARE LOCATION', 'accepted', true],
  [request, 'NO', 'declined', false],
  [permissions, 'Continue', 'accepted', true],
])('a choice calls its handler, then logs one analytics event', (panel, button, answer, shared) => {
  calls.length = 0;
  jest.mocked(analyticsTrack).mockImplementation((...event) => void calls.push(event));
  render(panel);
  fireEvent.press(screen.getByText(button));
  expect(calls).toEqual([answer, ['allow_location', { sharedLocation: shared }]]);
});
