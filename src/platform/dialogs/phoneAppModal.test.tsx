import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { reloadWith } from '../lifecycle/reload';
import { AppModal } from './appModal';

test('modals on iOS are unmounted while the app reloads, and return if that fails', async () => {
  render(
    <AppModal>
      <Text>Receipt</Text>
    </AppModal>,
  );
  let atReload: unknown;
  const reload = async () => {
    atReload = screen.queryByText('Receipt');
    throw new Error('Offline');
  };
  await act(() => reloadWith(reload).catch(() => {}));
  expect(atReload).toBeNull();
  screen.getByText('Receipt');
});
