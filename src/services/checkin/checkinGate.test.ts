import { type AlertButton } from '@/platform/dialogs/alert.types';
import { getCheckinAllowed } from '@/services/api/graphqlApi';
import { mayCheckIn } from './checkinGate';

const mockAlert = jest.fn<void, [string, string, AlertButton[]]>();
const mockOpen = jest.fn().mockResolvedValue(undefined);
jest.mock('@/platform/dialogs/alert', () => ({
  showAlert: (...alert: [string, string, AlertButton[]]) => mockAlert(...alert),
}));
jest.mock('@/platform/lifecycle/links', () => ({
  links: { open: (url: string) => mockOpen(url) },
}));
jest.mock('@/services/api/graphqlApi', () => ({ getCheckinAllowed: jest.fn() }));

const error = { message: 'Invalid graphql query', type: 'general' } as const;

test.each([
  ['none', undefined, true],
  ['something new', undefined, true],
  [undefined, undefined, true],
  [null, undefined, true],
  ['FORCE', 0, false],
  ['Recommend', 0, false],
  ['recommend', 1, true],
])('version check returns %s, button %s is pressed: %s', async (action, button, expected) => {
  mockOpen.mockClear();
  mockAlert.mockImplementation((_title, _message, buttons) => {
    expect(buttons).toHaveLength(action === 'FORCE' ? 1 : 2);
    buttons[button ?? 9]?.onPress?.();
  });
  const data = action === undefined ? null : { action, link: 'https://update' };
  jest.mocked(getCheckinAllowed).mockResolvedValue({ data, error: null, traceId: '1' });
  expect(await mayCheckIn(1)).toBe(expected);
  expect(mockOpen.mock.calls).toEqual(expected ? [] : [['https://update']]);
});

test('a failed version check allows the check-in', async () => {
  jest.mocked(getCheckinAllowed).mockResolvedValue({ data: null, error, traceId: '1' });
  expect(await mayCheckIn(1)).toBe(true);
});
