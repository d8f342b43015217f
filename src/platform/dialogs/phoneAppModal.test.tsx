/*
 * Checks when the content of an iOS modal is really unmounted and when it is merely hidden. A
 * reload must remove it and a failed one bring it back, while a loss of focus must keep its state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Keyboard, Text, TextInput } from 'react-native';
import { focusableScreen } from '@/testing/focusableScreen';
import { reloadWith } from '../lifecycle/reload';
import { AppModal } from './appModal';

test('modals on iOS are unmounted while the app reloads, and return if that fails', async () => {
  render(
    <AppModal>
      <Text>Receipt</Text>
    </AppModal>,
  );
  // The result is checked after the reload, because an `expect` that failed inside `reload` would
  // be swallowed by the `catch`.
  let atReload: unknown;
  const reload = async () => {
    atReload = screen.queryByText('Receipt');
    throw new Error('Offline');
  };
  await act(() => reloadWith(reload).catch(() => {}));
  expect(atReload).toBeNull();
  screen.getByText('Receipt');
});

/**
 * The amount lives in the field's own state, so it survives only if the field stays mounted.
 */
function AmountField() {
  const [amount, setAmount] = useState('');
  return <TextInput aria-label="Amount" value={amount} onChangeText={setAmount} />;
}

test('a modal on iOS is hidden while another screen is focused, and keeps its state', () => {
  const { Screen, setFocused } = focusableScreen();
  const withModals = (isSecondOpen: boolean) => (
    <Screen>
      <AppModal>
        <AmountField />
      </AppModal>
      <AppModal visible={isSecondOpen}>
        <Text>Receipt</Text>
      </AppModal>
      <AppModal isAppWide>
        <Text>Logged out</Text>
      </AppModal>
    </Screen>
  );
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  render(withModals(false));
  fireEvent.changeText(screen.getByLabelText('Amount'), '200');
  expect(closeKeyboard).not.toHaveBeenCalled();

  setFocused(false);
  // Queries skip hidden elements, so this alone does not prove that the field is gone. The value
  // found at the end shows that it was kept.
  expect(screen.queryByLabelText('Amount')).toBeNull();
  expect(closeKeyboard).toHaveBeenCalledTimes(1);
  screen.getByText('Logged out');

  // Opened by a late response. Its screen is not focused, so the keyboard belongs to another.
  screen.rerender(withModals(true));
  // Including hidden elements shows that the late modal is not even mounted yet.
  expect(screen.queryByText('Receipt', { includeHiddenElements: true })).toBeNull();
  expect(closeKeyboard).toHaveBeenCalledTimes(1);

  setFocused(true);
  screen.getByDisplayValue('200');
  screen.getByText('Receipt');
});
