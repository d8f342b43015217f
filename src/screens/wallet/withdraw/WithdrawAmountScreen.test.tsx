/*
 * Drives the withdrawal screen through its controls against a simulated backend. A test prepares
 * the worker's wallet or an outage, opens the screen with an amount, and then reads the sheet, the
 * navigation stack or the requests the backend received. Outages of the fee request must be in
 * place before `openWith`, because the screen asks for the terms as it opens.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { componentTheme } from '@/app-components/theme';
import { strings } from '@/locales';
import { alerts, backend, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { workerByPhone } from '../../../../backend/world/world';
import { WithdrawAmountScreen } from './WithdrawAmountScreen';

const ids = testids.withdrawScreen;

const rosa = '+51900000001';

function walletOf(phone: string) {
  const worker = workerByPhone(backend.world, phone);
  if (!worker) throw new Error(`No worker has the phone ${phone}`);
  return backend.world.ledger.of(worker);
}

const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID));

async function openWith(amount: string) {
  const params = { clabeNumber: '123', account: { number: '123' }, variantId: '0' };
  const app = await renderScreen(WithdrawAmountScreen, 'WithdrawAmountScreen', params, {
    worker: rosa,
    from: 'BalanceScreen',
  });
  await fireEvent.changeText(await screen.findByTestId(ids.amount), amount);
  return app;
}

/**
 * The returned queries see only the sheet, so equal texts on the form behind it are not counted.
 */
async function openSheet() {
  await press(ids.withdrawButton);
  return within(await screen.findByTestId(ids.withdrawConfirmation));
}

// The outage lasts for one request, so the retry on pressing withdraw succeeds. With the free
// withdrawal used up, 51 costs a fee of 1.28, and the sheet shows 52.28 in total.
test('terms that failed to load are requested again before the confirmation', async () => {
  walletOf(rosa).usedFreeWithdrawals = 1;
  backend.world.outages.push({ path: '/wallet/fee', answer: 503, times: 1 });
  await openWith('51');
  const sheet = await openSheet();
  expect(sheet.getByText('S/ 1.28')).toBeTruthy();
  expect(sheet.getByText('S/ 52.28')).toBeTruthy();
});

// An error status and a successful reply with an empty body must both count as missing terms. The
// two dashes stand where a fee and a total would be.
test.each([{ answer: 503 }, { answer: 200, body: {} }])(
  'without terms (%j), the withdrawal is not called free',
  async (outage) => {
    backend.world.outages.push({ path: '/wallet/fee', ...outage });
    await openWith('100');
    expect((await openSheet()).getAllByText('—')).toHaveLength(2);
  },
);

// 29 is below the minimum of 30, yet the sheet opens and only confirming reveals the error. After
// that, 1251 is rejected as soon as it is typed, and no payout request has been made.
test('an amount is checked at the confirmation, and from then on while typing', async () => {
  await openWith('29');
  expect(screen.queryByText(strings.minimumAmount(30))).toBeNull();
  await openSheet();
  await press(ids.confirmWithdrawButton);
  expect(await screen.findByText(strings.minimumAmount(30))).toBeTruthy();

  await fireEvent.changeText(screen.getByTestId(ids.amount), '1251');
  expect(screen.getByText(strings.amountGreaterThanBalance)).toBeTruthy();
  expect(backend.world.asked.filter(({ path }) => path.includes('payout'))).toEqual([]);
});

test.each([
  ['its button', ids.acceptWithdrawButton],
  ['its ✕', componentTheme.testids.bottomSheet.closeButton],
])('closing the sheet of a successful payout by %s leaves the filled form', async (_, testID) => {
  const { stack } = await openWith('100');
  walletOf(rosa).account = { json: '{"number":"123"}' };
  await openSheet();
  await press(ids.confirmWithdrawButton);
  await screen.findByTestId(ids.withdrawSuccess);
  await press(testID);
  await waitFor(() => expect(stack()).toEqual(['BalanceScreen']));
});

// These statuses leave open whether the money was sent, so the form must be gone from the stack
// rather than ready for another press.
test.each([408, 500, 503])('a payout answered with %i offers no second one', async (answer) => {
  backend.world.outages.push({ path: '/payout', answer });
  const { stack } = await openWith('100');
  await openSheet();
  await press(ids.confirmWithdrawButton);
  await waitFor(() => expect(stack()).toEqual(['BalanceScreen']));
  expect(alerts).toHaveBeenCalledWith('', expect.stringContaining(strings.paymentUnconfirmed));
});
