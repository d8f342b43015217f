import { act, render, screen } from '@testing-library/react-native';
import { type CameraViewProps } from 'expo-camera';
import { Text } from 'react-native';
import { CodeScanner } from './codeScanner.web';

let mockCamera: CameraViewProps | undefined;
jest.mock('expo-camera', () => ({
  CameraView: (props: CameraViewProps) => {
    mockCamera = props;
    return null;
  },
}));
jest.mock('barcode-detector', () => ({ prepareZXingModule: () => {} }));

test('in the browser the preview returns once the camera is allowed', async () => {
  const permission = Object.assign(new EventTarget(), { state: 'denied' });
  Object.assign(navigator, { permissions: { query: async () => permission } });
  render(<CodeScanner kinds={['qr']} onScan={() => {}} refused={<Text>Allow</Text>} />);
  await act(async () => mockCamera?.onMountError?.({ message: 'denied' }));
  screen.getByText('Allow');

  permission.state = 'granted';
  act(() => void permission.dispatchEvent(new Event('change')));
  expect(screen.queryByText('Allow')).toBeNull();
});
