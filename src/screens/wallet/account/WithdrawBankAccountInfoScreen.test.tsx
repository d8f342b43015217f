/*
 * Renders the bank account screen against the test backend and follows a number from the field to
 * its outcome. The first group pastes Colombian account numbers and looks at the field and at the
 * text that follows a save. The second types PIX keys for a Brazilian worker and reads the account
 * that the backend's ledger holds afterwards.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { backend, pasteText, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { workerByPhone } from '../../../../backend/world/world';
import { WithdrawBankAccountInfoScreen } from './WithdrawBankAccountInfoScreen';

const field = testids.common.account;
const account = {
  number: '',
  accountHolder: { names: 'Luz', lastName: 'Mora' },
  address: 'Calle 8',
  documentId: '1',
  documentType: 'CC',
  bankName: 'Caja Mirador',
  accountType: 'Ahorros',
};

// Both pastes lose their letters and blanks but no digit. The first leaves 16 digits, the longest
// number Colombia accepts; the label's "2" makes the second 17, so it is refused, not cut.
test.each([
  ['5500 1234 5678 9012', '5500123456789012', strings.confirmDataEntered],
  ['Cuenta 2 5500 1234 5678 9012', '25500123456789012', strings.clabeMustBe18],
])('a pasted account %s is taken whole: %s', async (pasted, number, result) => {
  await renderScreen(
    WithdrawBankAccountInfoScreen,
    'WithdrawBankAccountInfoScreen',
    { task: 'create', variantId: '0', account },
    { worker: '+573010000001' },
  );
  await screen.findByTestId(field);
  pasteText(screen.getByTestId(field), pasted);
  expect(screen.getByTestId(field)).toHaveProp('value', number);
  fireEvent.press(screen.getByText(strings.save));
  expect(await screen.findByText(result)).toBeTruthy();
});

// Twelve blanks would meet the minimum of 10 characters if they were not trimmed before the check.
test.each([
  [' 5f2a91c0-77 ', '5f2a91c0-77'],
  [' '.repeat(12), undefined],
])('a PIX key typed as "%s" is saved as %s', async (typed, saved) => {
  const worker = '+5511900000001';
  const key = { ...account, accountType: 'Chave Aleatória', documentId: '123.456.789-01' };
  const params = { task: 'create', variantId: '0', account: key } as const;
  const name = 'WithdrawBankAccountInfoScreen';
  await renderScreen(WithdrawBankAccountInfoScreen, name, params, { worker });
  await fireEvent.changeText(await screen.findByTestId(field), typed);
  await fireEvent.press(screen.getByText(strings.save));
  if (saved) await fireEvent.press(await screen.findByText(strings.confirm));
  else await screen.findByText('Chave Aleatória é inválida');

  const owner = workerByPhone(backend.world, worker);
  // Reads the ledger afresh at each call, so that `waitFor` can poll it until the save arrives.
  const storedKey = () =>
    owner && JSON.parse(backend.world.ledger.of(owner).account?.json ?? '{}').number;
  await waitFor(() => expect(storedKey()).toBe(saved));
});
