import { render } from '@testing-library/react-native';
import { WebPage } from './webPage';

type Event = { nativeEvent: { url: string; data?: string } };
type WebViewProps = {
  ref: { current: unknown };
  onLoad: (event: Event) => void;
  onMessage: (event: Event) => void;
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
};

let mockWebView: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    mockWebView = props;
    return null;
  },
}));

const url = 'https://chat.example.com/widget?token=1';

test.each([
  ['https://chat.example.com/widget?token=2#/messages', true],
  ['https://chat.example.co', false],
  ['https://chat.example.com/widgets', false],
  ['https://chat.example.com@evil.example/widget', false],
  ['http://chat.example.com/widget', false],
  ['tel:5510', false],
])('a confined page and the link %s', (link, loads) => {
  const onExternalLink = jest.fn();
  render(<WebPage url={url} onExternalLink={onExternalLink} />);
  expect(mockWebView.onShouldStartLoadWithRequest({ url: link })).toBe(loads);
  expect(onExternalLink.mock.calls).toEqual(loads ? [] : [[link]]);
});

test("messages travel unchanged, and only to and from the page's origin", () => {
  const message = `O'Brien "x"); alert(1) // \\ \n`;
  const onMessage = jest.fn();
  render(<WebPage url={url} messages={[message]} onMessage={onMessage} />);
  const postMessage = jest.fn();
  const { runInNewContext } = jest.requireActual<{
    runInNewContext: (code: string, globals: object) => void;
  }>('node:vm');
  mockWebView.ref.current = {
    injectJavaScript: (script: string) => runInNewContext(script, { window: { postMessage } }),
  };

  for (const origin of ['https://chat.example.co', 'https://chat.example.com']) {
    mockWebView.onLoad({ nativeEvent: { url: `${origin}/widget` } });
    mockWebView.onMessage({ nativeEvent: { url: origin, data: `from ${origin}` } });
  }
  expect(postMessage.mock.calls).toEqual([[message, 'https://chat.example.com']]);
  expect(onMessage.mock.calls).toEqual([['from https://chat.example.com']]);
});
