import { render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { WebPage } from './webPage';

let mockProps: {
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
