import { fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { pasteText, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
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
