import { act, render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { appState } from '../lifecycle/appState';
import { WebPage } from './webPage';

let mockProps: {
  ref: { current: unknown };
  nestedScrollEnabled: boolean;
  onMessage?: (event: object) => void;
  onContentProcessDidTerminate: () => void;
  onShouldStartLoadWithRequest: (request: object) => boolean;
  onLoad: (event: object) => void;
};
jest.mock('react-native-webview', () => ({
  WebView: (props: typeof mockProps) => {
    mockProps = props;
    return null;
  },
}));

const loads = (url: string) =>
  mockProps.onShouldStartLoadWithRequest({ url, navigationType: 'other' });

test('on Android, a page that follows no links still follows its redirects', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { rerender } = render(<WebPage url="https://a.example/1" followsLinks={false} />);
  expect(loads('https://b.example/player')).toBe(true);
  mockProps.onLoad({ nativeEvent: { url: 'https://b.example/player' } });
  expect(loads('https://b.example/player?autoplay=1')).toBe(true);
  expect(loads('https://b.example/watch')).toBe(false);

  rerender(<WebPage url="https://a.example/2" followsLinks={false} />);
  expect(loads('https://b.example/other')).toBe(true);
});

test.each([
  [{ scrollHeight: 900, clientHeight: 420 }, true],
  [{ scrollHeight: 420, clientHeight: 420 }, false],
])('a page of %j in a scroll view scrolls by itself: %s', async (scrollingElement, scrolls) => {
  const { runInNewContext } = jest.requireActual<{
    runInNewContext: (code: string, globals: object) => void;
  }>('node:vm');
  const url = 'https://a.example/1';
  render(<WebPage url={url} isInScrollView />);
  const postMessage = (data: string) => mockProps.onMessage?.({ nativeEvent: { url, data } });
  mockProps.ref.current = {
    injectJavaScript: (script: string) =>
      runInNewContext(script, {
        document: { scrollingElement },
        window: { ReactNativeWebView: { postMessage } },
      }),
  };
  await act(async () => mockProps.onLoad({ nativeEvent: { url } }));
  expect(mockProps.nestedScrollEnabled).toBe(scrolls);
});

test('a page whose process iOS has ended is loaded again, or by its owner', () => {
  render(<WebPage url="https://a.example/1" />);
  const reload = jest.fn();
  mockProps.ref.current = { reload };
  mockProps.onContentProcessDidTerminate();
  expect(reload).toHaveBeenCalledTimes(1);

  const onProcessEnded = jest.fn();
  jest.spyOn(appState, 'current').mockReturnValue('active');
  render(<WebPage url="https://a.example/1" onProcessEnded={onProcessEnded} />);
  act(() => mockProps.onContentProcessDidTerminate());
  expect(onProcessEnded).toHaveBeenCalledTimes(1);
  expect(reload).toHaveBeenCalledTimes(1);
});
