/*
 * Checks how the support chat treats links and how it recovers when its page is ended. The web
 * page is replaced by a mock that renders nothing and records its props, so the tests can call the
 * page's callbacks themselves and read the URL it was given.
 */
import { act, waitFor } from '@testing-library/react-native';
import { links } from '@/platform/lifecycle/links';
import { type WebPageProps } from '@/platform/media/webPage.types';
import { k } from '@/services/config';
import { renderScreen } from '@/testing';
import { ModalSupport } from './ModalSupport';

/**
 * Jest lifts `jest.mock` above this line and lets its factory refer to variables whose names begin
 * with `mock`. The arrow function around the call puts off reading this one until the page
 * renders.
 */
const mockPage = jest.fn((_: WebPageProps) => null);
jest.mock('@/platform/media/webPage', () => ({
  WebPage: (props: WebPageProps) => mockPage(props),
}));

beforeEach(() => mockPage.mockClear());

test('a link in the help chat opens outside, unless it is one of the app', async () => {
  const handleDeepLink = jest.fn();
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  await renderScreen(ModalSupport, 'ModalSupportScreen', undefined, {
    session: { handleDeepLink },
  });
  await waitFor(() => expect(mockPage).toHaveBeenCalled());
  // Both URLs have the same path, so what differs is the part in front of it.
  const own = `${k.device.APP_DEEP_LINK_URL_BASE}action/checkin_fallback`;
  const foreign = 'https://example.com/action/checkin_fallback';
  for (const url of [own, foreign]) mockPage.mock.lastCall?.[0].onExternalLink?.(url);
  expect(handleDeepLink.mock.calls).toEqual([[own]]);
  expect(open.mock.calls).toEqual([[foreign]]);
});

test('a chat whose page the phone has ended goes on in the same conversation', async () => {
  await renderScreen(ModalSupport, 'ModalSupportScreen', undefined);
  await waitFor(() => expect(mockPage).toHaveBeenCalled());
  const page = mockPage.mock.lastCall?.[0];
  expect(page?.url).not.toContain('cw_conversation');
  const loaded = { event: 'loaded', config: { authToken: 'first-chat' } };
  page?.onMessage?.(`chatwoot-widget:${JSON.stringify(loaded)}`);
  // Gives the asynchronous save of the token time to finish before the page is ended.
  await act(async () => {});

  // Drops the calls from the first opening, whose URL had no conversation, so the loop below
  // checks just the reopened page.
  mockPage.mockClear();
  await act(async () => page?.onProcessEnded?.());
  await waitFor(() => expect(mockPage).toHaveBeenCalled());
  for (const [{ url }] of mockPage.mock.calls) expect(url).toContain('cw_conversation=first-chat');
});
