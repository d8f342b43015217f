/*
 * Checks which link the support chat opens, with the alert and link modules replaced by mocks.
 */
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { onOpenWhatsAppAssistance } from './supportChat';

jest.mock('@/platform/dialogs/alert');
jest.mock('@/platform/lifecycle/links', () => ({ links: { canOpen: jest.fn(), open: jest.fn() } }));

test.each([
  ['MX', true, expect.stringMatching(/\d+\?text=\S+$/), 0],
  ['MX', false, expect.stringMatching(/\?phone=\d+&text=\S+$/), 0],
  ['US', true, undefined, 1],
])('in %s, with a browser %s, opens %s', async (country, hasBrowser, link, alerts) => {
  // Clears the calls of the previous case. Otherwise the US case, which opens nothing, would still
  // see the last Mexican link.
  jest.clearAllMocks();
  jest.mocked(links.canOpen).mockResolvedValue(hasBrowser);
  jest.mocked(links.open).mockResolvedValue();
  await onOpenWhatsAppAssistance(country);
  expect(jest.mocked(links.open).mock.lastCall?.[0]).toEqual(link);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});
