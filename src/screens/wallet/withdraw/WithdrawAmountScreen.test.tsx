import { fireEvent, screen, within } from '@testing-library/react-native';
import { strings } from '@/locales';
import { backend, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { WithdrawAmountScreen } from './WithdrawAmountScreen';

const ids = testids.withdrawScreen;

const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID));

async function openWith(amount: string) {
  const params = { clabeNumber: '123', account: { number: '123' }, variantId: '0' };
  await renderScreen(WithdrawAmountScreen, 'WithdrawAmountScreen', params, {
    worker: '+51900000001',
  });
  await fireEvent.changeText(await screen.findByTestId(ids.amount), amount);
}

async function openSheet() {
  await press(ids.withdrawButton);
  return within(await screen.findByTestId(ids.withdrawConfirmation));
}

test('terms that failed to load are requested again before the confirmation', async () => {
  const worker = [...backend.world.workers.values()].find(
    ({ profile }) => profile.country === 'PE',
  );
  if (worker) backend.world.ledger.of(worker).usedFreeWithdrawals = 1;
  backend.world.outages.push({ path: '/wallet/fee', answer: 503, times: 1 });
  await openWith('51');
  const sheet = await openSheet();
  expect(sheet.getByText('S/ 1.28')).toBeTruthy();
  expect(sheet.getByText('S/ 52.28')).toBeTruthy();
});

test.each([{ answer: 503 }, { answer: 200, body: {} }])(
  'without terms (%j), the withdrawal is not called free',
  async (outage) => {
    backend.world.outages.push({ path: '/wallet/fee', ...outage });
    await openWith('100');
    expect((await openSheet()).getAllByText('—')).toHaveLength(2);
  },
);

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
