import { render } from '@testing-library/react-native';
import { WebPage } from '@/platform/media/webPage';
import { YouTubePlayer } from './YouTubePlayer';

let mockSource: { headers?: object };
jest.mock('react-native-webview', () => ({
  WebView: ({ source }: { source: typeof mockSource }) => {
    mockSource = source;
    return null;
  },
}));
jest.mock('expo-application', () => ({ applicationId: 'com.example.app' }));
// A relative path resolves to the phone's module.
jest.mock('@/platform/media/webPage', () => jest.requireActual('../../platform/media/webPage'));

test('on phones, only the page of a YouTube video gets a referrer', () => {
  render(<YouTubePlayer videoId="greeting" />);
  expect(mockSource.headers).toEqual({ Referer: 'https://com.example.app' });
  render(<WebPage url="https://a.example/1" />);
  expect(mockSource).toEqual({ uri: 'https://a.example/1' });
});
