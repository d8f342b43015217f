/*
 * Runs the redemption screens against a simulated backend, from the choice of an option to the
 * outcome of an order. The tests act as a worker would, by pressing, pasting and reading the
 * screen, and then check the route, the session or the requests the backend received. Failures are
 * staged by pushing an entry onto `backend.world.outages`, which names a path and the answer to
 * give.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { alerts, backend, pasteText, pressAlertButton, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { offersIn } from '../../../../backend/wallet/redemptionCatalogue';
import { workerByPhone } from '../../../../backend/world/world';
import { RedeemErrorScreen } from './outcomeScreens';
import { RedeemRewardScreen } from './RedeemRewardScreen';
import { RedemptionOptionsScreen } from './RedemptionOptionsScreen';

const ids = testids.redeemRewardScreen;
/**
 * Tile ids end in a position that counts from 1, so this is the first option.
 */
const CASH_TILE = `${testids.redemptionOptionsScreen.optionItem}1`;

/**
 * Waits for the element to appear, so a test can press something that is still loading.
 */
const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID));
/**
 * Counts what reached the backend, so a test can prove that nothing was sent, or that it was sent
 * once.
 */
const orders = () => backend.world.asked.filter(({ path }) => path.endsWith('/orders'));

describe('the options', () => {
  const open = (options: Parameters<typeof renderScreen>[3]) =>
    renderScreen(RedemptionOptionsScreen, 'RedemptionOptionsScreen', undefined, options);

  // The tile must be absent while offline. The test then changes the session of the mounted
  // screen, so the options have to load without a new visit.
  test('load once the network is back', async () => {
    const { setSession } = await open({ session: { hasInternet: false } });
    expect(screen.queryByTestId(CASH_TILE)).toBeNull();
    await act(async () => setSession({ hasInternet: true }));
    expect(await screen.findByText('Recargar celular')).toBeTruthy();
  });

  test('ask a Mexican worker for the RFC before anything else', async () => {
    // With a balance of 0 the worker could also be stopped for lack of funds. Getting the RFC
    // alert shows that this check comes first.
    const { currentRoute } = await open({ worker: '+525510000020', session: { balance: 0 } });
    await press(CASH_TILE);
    expect(alerts).toHaveBeenCalledWith('', strings.addRfcMessage, expect.anything());
    await pressAlertButton(strings.addRfc);
    expect(currentRoute()).toMatchObject({ name: 'UpdateProfileScreen' });
  });

  // The two balances lie on either side of the limit: 29,999 is too little and 30,000 is just
  // enough.
  test.each([
    [29_999, 'WithdrawInsufficientBalanceScreen'],
    [30_000, 'WithdrawBankAccountInfoScreen'],
  ])('lead a Colombian worker with %i to %s', async (balance, name) => {
    const { currentRoute } = await open({ worker: '+573010000001', session: { balance } });
    await press(CASH_TILE);
    await waitFor(() => expect(currentRoute()).toMatchObject({ name }));
  });

  test('show an unreadable saved account as a failure', async () => {
    // A lone brace is not valid JSON, so the request succeeds with status 200 but the account
    // inside cannot be parsed.
    const body = { accountRequest: { account: '{' } };
    backend.world.outages.push({ path: '/bank-account', answer: 200, body });
    await open({});
    await press(CASH_TILE);
    expect(await screen.findByText(strings.errorTitle)).toBeTruthy();
  });
});

/**
 * Opens a picker by its test id and presses the entry with the given text once it is listed.
 */
async function chooseFrom(picker: string, name: string) {
  await press(picker);
  await fireEvent.press(await screen.findByText(name));
}

// The first number loses its plus sign and spaces but keeps the country code, giving 12 digits.
// The second has a 044 prefix and is expected to be refused, which the missing account stands for.
test.each([
  ['+52 55 1234 5678', '525512345678'],
  ['044 55 1234 5678', undefined],
])('a top-up of a pasted %s goes to %s', async (pasted, account) => {
  const { inputs } = offersIn('MX')[0] ?? {};
  const item = { id: 'top-up', label: 'Recargar', meta: { inputs } };
  await renderScreen(RedeemRewardScreen, 'RedeemRewardScreen', { item });
  pasteText(await screen.findByTestId(ids.phoneInput), pasted);
  await chooseFrom(ids.companyPicker, 'Ondatel');
  await chooseFrom(ids.planPicker, 'Saldo por 7 días');
  await press(ids.nextButton);
  // For the refused number the test ends here, once the error title is on screen. `void` drops the
  // found element, so the test returns nothing.
  if (!account) return void (await screen.findByText(strings.invalidNumberTitle));
  await waitFor(() => expect(orders()).toHaveLength(1));
  const ana = workerByPhone(backend.world, '+525510000001');
  // Reads the worker's last movement in the ledger, which shows the number as the backend stored
  // it and not as the form displayed it.
  expect(ana && backend.world.ledger.of(ana).movements.at(-1)).toMatchObject({
    quest: { detail: { provider_fields: { account } } },
  });
});

describe('a bill', () => {
  const BILL = '1234512345';

  const chooseCompany = (name: string) => chooseFrom(ids.companyPicker, name);
  const typeBill = (number: string) => pasteText(screen.getByTestId(ids.barcodeInput), number);
  const lookups = () => backend.world.asked.filter(({ path }) => path.endsWith('/barcode'));

  // Reads the field afresh on each attempt, because a spinner replaces it during a lookup.
  const expectAmount = (text: string) =>
    waitFor(() => expect(screen.getByTestId(ids.amountInput)).toHaveProp('value', text));

  // Brings each bill test to the same start: a company chosen, a number typed and its amount
  // found. `BalanceScreen` is placed underneath so that leaving can be checked, and
  // `updateUserData` is a mock so that refreshes can be counted.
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
    // It is looked up once the company's bill service has loaded.
    typeBill(BILL);
    // In this simulated bill the last five digits are the amount in cents: 12345 gives 123.45.
    await expectAmount('$ 123.45');
    expect(lookups()).toHaveLength(1);
    return { ...app, updateUserData };
  }

  // Changing the number clears the amount, and typing the first number again brings it back.
  // Changing the company clears the number as well, because it belonged to the other company's
  // bill.
  test('keeps its amount only with its number and its company', async () => {
    await open();
    typeBill('123');
    await expectAmount('');
    typeBill(BILL);
    await expectAmount('$ 123.45');
    await chooseCompany('Aguas del Valle');
    await expectAmount('');
    expect(screen.getByTestId(ids.barcodeInput)).toHaveProp('value', '');
  });

  test('is looked up by its whole number, or refused', async () => {
    await open();
    // Spaces, a hyphen and a non-breaking hyphen are removed, which leaves 13 digits. The amount
    // now comes from 45123; a number cut to its first ten digits would have given 123.45 again.
    typeBill('12345 12345-1\u201123');
    await expectAmount('$ 451.23');
    expect(screen.getByTestId(ids.barcodeInput)).toHaveProp('value', '1234512345123');
    // These 22 digits are too many. The number must be refused as a whole and not shortened to one
    // that could match another bill.
    typeBill('1234512345123451234512');
    await press(ids.nextButton);
    expect(await screen.findByText(strings.invalidBillNumber)).toBeTruthy();
    await expectAmount('');
  });

  test('cannot be paid during its lookup', async () => {
    const { currentRoute } = await open();
    // The first lookup never gets an answer, so continue is pressed while the amount is still
    // unknown.
    backend.world.outages.push({ path: '/barcode', answer: 'hang', times: 1 });
    typeBill('1234554323');
    await press(ids.nextButton);
    // The entry is good for one request, so an empty list shows that the hanging lookup has
    // reached the backend. Typing the next number before that would let the wrong lookup hang.
    await waitFor(() => expect(backend.world.outages).toEqual([]));
    typeBill('1234554321');
    expect(await screen.findByText(strings.enterAmountManually)).toBeTruthy();
    expect(orders()).toEqual([]);
    expect(currentRoute()).toMatchObject({ name: 'RedeemRewardScreen' });
  });

  test('whose lookup returns an empty body is not shown as owing nothing', async () => {
    await open();
    // A success without a body carries no amount. It must lead to a message and an empty field,
    // not to an amount of zero.
    backend.world.outages.push({ path: '/barcode', answer: 200, body: '' });
    typeBill('1234554323');
    expect(await screen.findByText(strings.tryAnotherInvoiceNumber)).toBeTruthy();
    await expectAmount('');
  });

  test('that was refused can be retried, and lowers the balance once it is paid', async () => {
    const { currentRoute, getSession } = await open();
    const { balance } = getSession();
    // Applies to one request, so the second press of continue meets the normal backend.
    backend.world.outages.push({ path: '/redemption/orders', answer: 422, times: 1 });
    await press(ids.nextButton);
    await fireEvent.press(await screen.findByText(strings.retryPayment));
    // The refused order must leave the balance alone; it drops when the second one is accepted.
    expect(getSession().balance).toBe(balance);
    await press(ids.nextButton);
    await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'RedeemSuccessScreen' }));
    // Subtracting 123.45 is floating-point arithmetic, so the comparison allows for rounding.
    expect(getSession().balance).toBeCloseTo(balance - 123.45);
  });

  // In these four cases the worker's money may already have moved: the answer is lost, the server
  // fails while handling the order, or it reports a status the app does not know.
  test.each([
    ['no response', { answer: 'lost' }],
    ['a server error', { answer: 500 }],
    ['an overloaded server', { answer: 503 }],
    ['an unknown status', { answer: 200, body: { status: 'queued' } }],
  ] as const)('with %s offers no retry', async (_name, outage) => {
    const { stack, updateUserData } = await open();
    backend.world.outages.push({ path: '/redemption/orders', ...outage });
    await press(ids.nextButton);
    expect(await screen.findByText(strings.paymentUnconfirmed)).toBeTruthy();
    expect(screen.queryByText(strings.retryPayment)).toBeNull();

    await fireEvent.press(screen.getByText(strings.endTask));
    // The form and the error screen must both be gone, so that no back press can reach the
    // filled-in form.
    expect(stack()).toEqual(['BalanceScreen']);
    // Exactly one silent refresh also shows that `end` did not run a second time when its own
    // navigation removed the screen.
    expect(updateUserData.mock.calls).toEqual([[undefined, { isSilent: true }]]);
    expect(orders()).toHaveLength(1);
  });
});
