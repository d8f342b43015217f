import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { offersIn } from '../../../../backend/wallet/redemptionCatalogue';
import { RedeemErrorScreen } from './outcomeScreens';
import { RedeemRewardScreen } from './RedeemRewardScreen';
import { RedemptionOptionsScreen } from './RedemptionOptionsScreen';

const ids = testids.redeemRewardScreen;
const CASH_TILE = `${testids.redemptionOptionsScreen.optionItem}1`;

const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID));
const orders = () => backend.world.asked.filter(({ path }) => path.endsWith('/orders'));

describe('the options', () => {
  const open = (options: Parameters<typeof renderScreen>[3]) =>
    renderScreen(RedemptionOptionsScreen, 'RedemptionOptionsScreen', undefined, options);

  test('load once the network is back', async () => {
    const { setSession } = await open({ session: { hasInternet: false } });
    expect(screen.queryByTestId(CASH_TILE)).toBeNull();
    await act(async () => setSession({ hasInternet: true }));
    expect(await screen.findByText('Recargar celular')).toBeTruthy();
  });

  test('ask a Mexican worker for the RFC before anything else', async () => {
    const { currentRoute } = await open({ worker: '+525510000020', session: { balance: 0 } });
    await press(CASH_TILE);
    expect(alerts).toHaveBeenCalledWith('', strings.addRfcMessage, expect.anything());
    await pressAlertButton(strings.addRfc);
    expect(currentRoute()).toMatchObject({ name: 'UpdateProfileScreen' });
  });

  test.each([
    [29_999, 'WithdrawInsufficientBalanceScreen'],
    [30_000, 'WithdrawBankAccountInfoScreen'],
  ])('lead a Colombian worker with %i to %s', async (balance, name) => {
    const { currentRoute } = await open({ worker: '+573010000001', session: { balance } });
    await press(CASH_TILE);
    await waitFor(() => expect(currentRoute()).toMatchObject({ name }));
  });

  test('show an unreadable saved account as a failure', async () => {
    const body = { accountRequest: { account: '{' } };
    backend.world.outages.push({ path: '/bank-account', answer: 200, body });
    await open({});
    await press(CASH_TILE);
    expect(await screen.findByText(strings.errorTitle)).toBeTruthy();
  });
});

describe('a bill', () => {
  const BILL = '1234512345';

  async function chooseCompany(name: string) {
    await press(ids.companyPicker);
    await fireEvent.press(await screen.findByText(name));
  }

  async function typeBill(number: string) {
    await waitFor(() => expect(screen.getByTestId(ids.barcodeInput)).toHaveProp('maxLength', 13));
    await fireEvent.changeText(screen.getByTestId(ids.barcodeInput), number);
  }

  const expectAmount = (text: string) =>
    waitFor(() => expect(screen.getByTestId(ids.amountInput)).toHaveProp('value', text));

  async function open() {
    const inputs = offersIn('MX').find(({ id }) => id === 'water')?.inputs;
    const item = { id: 'water', label: 'Agua', meta: { inputs } };
    const updateUserData = jest.fn();
    const app = await renderScreen(
      RedeemRewardScreen,
      'RedeemRewardScreen',
      { item },
      {
        from: 'BalanceScreen',
        screens: { RedeemErrorScreen },
        session: { updateUserData },
      },
    );
    await waitFor(() => expect(backend.world.asked.at(-1)?.path).toContain('/companies'));
    await chooseCompany('Manantial');
    await typeBill(BILL);
    await expectAmount('$ 123.45');
    return { ...app, updateUserData };
  }

  test('keeps its amount only with its number and its company', async () => {
    await open();
    await typeBill('123');
    await expectAmount('');
    await typeBill(BILL);
    await expectAmount('$ 123.45');
    await chooseCompany('Aguas del Valle');
    await expectAmount('');
    expect(screen.getByTestId(ids.barcodeInput)).toHaveProp('value', '');
  });

  test('cannot be paid during its lookup', async () => {
    const { currentRoute } = await open();
    backend.world.outages.push({ path: '/barcode', answer: 'hang', times: 1 });
    await typeBill('1234554323');
    await press(ids.nextButton);
    await waitFor(() => expect(backend.world.outages).toEqual([]));
    await typeBill('1234554321');
    expect(await screen.findByText(strings.enterAmountManually)).toBeTruthy();
    expect(orders()).toEqual([]);
    expect(currentRoute()).toMatchObject({ name: 'RedeemRewardScreen' });
  });

  test('whose lookup returns an empty body is not shown as owing nothing', async () => {
    await open();
    backend.world.outages.push({ path: '/barcode', answer: 200, body: '' });
    await typeBill('1234554323');
    expect(await screen.findByText(strings.tryAnotherInvoiceNumber)).toBeTruthy();
    await expectAmount('');
  });

  test('that was refused can be retried', async () => {
    const { currentRoute } = await open();
    backend.world.outages.push({ path: '/redemption/orders', answer: 500, times: 1 });
    await press(ids.nextButton);
    await fireEvent.press(await screen.findByText(strings.retryPayment));
    await press(ids.nextButton);
    await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'RedeemSuccessScreen' }));
  });

  test.each([
    ['no response', { answer: 'lost' }],
    ['an unknown status', { answer: 200, body: { status: 'queued' } }],
  ] as const)('with %s offers no retry', async (_name, outage) => {
    const { stack, updateUserData } = await open();
    backend.world.outages.push({ path: '/redemption/orders', ...outage });
    await press(ids.nextButton);
    expect(await screen.findByText(strings.paymentUnconfirmed)).toBeTruthy();
    expect(screen.queryByText(strings.retryPayment)).toBeNull();

    await fireEvent.press(screen.getByText(strings.endTask));
    expect(stack()).toEqual(['BalanceScreen']);
    expect(updateUserData.mock.calls).toEqual([[undefined, { isSilent: true }]]);
    expect(orders()).toHaveLength(1);
  });
});
