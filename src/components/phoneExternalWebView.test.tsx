import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { strings } from '@/locales';
import { appState } from '@/platform/lifecycle/appState';
import { ExternalWebView } from './ExternalWebView';

type Event = { nativeEvent: { url: string } };
type WebViewProps = {
  ref: { current: unknown };
  onLoad: (event: Event) => void;
  onError: () => void;
  onContentProcessDidTerminate: () => void;
  onRenderProcessGone: () => void;
};

let mockPage: WebViewProps;
/** What happens to the native view. */
const mockView = jest.fn();
function MockWebView(props: WebViewProps) {
  mockPage = props;
  useEffect(() => {
    mockView('mount');
    return () => void mockView('unmount');
  }, []);
  return null;
}
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => <MockWebView {...props} />,
}));
jest.mock('@/platform/media/webPage', () => jest.requireActual('../platform/media/webPage'));

const url = 'https://forms.example/1';
const seen = () => mockView.mock.calls.splice(0).flat();

/** A failed load. Android reports it as finished first. */
const failure = { ios: ['error'], android: ['load', 'error'] };

function report(events: string[]) {
  for (const event of events) {
    act(() => {
      if (event === 'load') mockPage.onLoad({ nativeEvent: { url } });
      if (event === 'error') mockPage.onError();
      if (event === 'end') mockPage.onContentProcessDidTerminate();
    });
  }
}

function open(os: 'ios' | 'android') {
  jest.replaceProperty(Platform, 'OS', os);
  mockView.mockClear();
  render(<ExternalWebView url={url} />);
  const view = { goBack: () => mockView('back'), reload: () => mockView('reload') };
  Object.assign(mockPage.ref, { current: view });
  expect(seen()).toEqual(['mount']);
}

const pressRetry = () => fireEvent.press(screen.getByText(strings.errorRetry));

test.each([
  ['ios', [], ['unmount', 'mount']],
  ['android', [], ['unmount', 'mount']],
  ['ios', ['load'], []],
  ['android', ['load'], ['back']],
  ['ios', ['load', 'end'], ['reload', 'unmount', 'mount']],
] as const)('on %s, after %j, a load fails and is retried: %j', (os, before, actions) => {
  open(os);
  report([...before, ...failure[os]]);
  pressRetry();
  expect(seen()).toEqual(actions);
  report(['load']);
  expect(screen.queryByText(strings.errorRetry)).toBeNull();
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test.each([
  ['fails', () => report(failure.android)],
  ['leads nowhere', () => act(() => void jest.runAllTimers())],
])('a step back that %s is followed by a new start', (_, end) => {
  jest.useFakeTimers();
  open('android');
  report(['load', ...failure.android]);
  pressRetry();
  end();
  pressRetry();
  expect(seen()).toEqual(['back', 'unmount', 'mount']);
  jest.useRealTimers();
});

test('a page whose process Android has ended is mounted anew once the app is in view', () => {
  open('android');
  report(['load']);
  const current = jest.spyOn(appState, 'current').mockReturnValue('background');
  const watch = jest.spyOn(appState, 'watch');
  act(() => mockPage.onRenderProcessGone());
  expect(seen()).toEqual(['unmount']);
  current.mockReturnValue('active');
  act(() => watch.mock.lastCall?.[0]('active'));
  expect(seen()).toEqual(['mount']);
  // Nothing is left of the page that had loaded.
  report(failure.android);
  pressRetry();
  expect(seen()).toEqual(['unmount', 'mount']);
});
