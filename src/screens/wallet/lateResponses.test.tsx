/*
 * Checks that a wallet request answered after the user has moved on changes the wallet underneath
 * and leaves the newly opened screen alone. Each case opens the wallet stack at one screen,
 * prepares a request, sends it, and at once navigates to FormScreen on top. It then waits for the
 * wallet's own top route to change, confirms that FormScreen still has focus, and goes back to
 * find the expected screen.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type ComponentType } from 'react';
import { strings } from '@/locales';
import { type RouteName, routes } from '@/model/routes';
import { goBack, navigation } from '@/services/navigation/navigation';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { backend, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { offersIn } from '../../../backend/wallet/redemptionCatalogue';
import { WithdrawBankAccountInfoScreen } from './account/WithdrawBankAccountInfoScreen';
import { RedeemRewardScreen } from './redeem/RedeemRewardScreen';
import { RedemptionOptionsScreen } from './redeem/RedemptionOptionsScreen';
import { WithdrawAmountScreen } from './withdraw/WithdrawAmountScreen';

const wallet = routes.routes.App.routes.TabNavigator.routes.Balance;
const Stack = createNativeStackNavigator();
/**
 * Holds the real screens that start the requests under test. Other wallet routes fall back to
 * Empty, so a case can arrive at them without rendering their content.
 */
const screens = {
  RedemptionOptionsScreen,
  RedeemRewardScreen,
  WithdrawAmountScreen,
  WithdrawBankAccountInfoScreen,
} as object as Record<string, ComponentType | undefined>;
const Empty = () => null;

/** The wallet's own stack, opened at one of its screens. */
const walletAt = (name: RouteName, params?: object) =>
  function Wallet(_: ScreenProps<'Balance'>) {
    // Every wallet route is registered, since navigating to a name the stack doesn't know would
    // not move it. The params go to the starting route alone.
    return (
      <Stack.Navigator initialRouteName={name}>
        {Object.keys(wallet.routes).map((route) => (
          <Stack.Screen
            key={route}
            name={route}
            component={screens[route] ?? Empty}
            initialParams={route === name ? params : undefined}
          />
        ))}
      </Stack.Navigator>
    );
  };

const find = (testID: string) => screen.findByTestId(testID);
const press = async (testID: string) => fireEvent.press(await find(testID));
const pressText = async (text: string) => fireEvent.press(await screen.findByText(text));

/** Each resolves to the press that starts a request. */
const steps = {
  // Picks a company, enters a barcode, and waits until the amount field reads "$ 123.45" before
  // handing back the press on the next button.
  async order() {
    const ids = testids.redeemRewardScreen;
    await press(ids.companyPicker);
    await pressText('Manantial');
    fireEvent.changeText(screen.getByTestId(ids.barcodeInput), '1234512345');
    await waitFor(() =>
      expect(screen.getByTestId(ids.amountInput)).toHaveProp('value', '$ 123.45'),
    );
    return () => fireEvent.press(screen.getByTestId(ids.nextButton));
  },
  // Waits for the option tile but leaves the press to the caller, because that press is what sends
  // the request.
  async account() {
    const tile = await find(`${testids.redemptionOptionsScreen.optionItem}1`);
    return () => fireEvent.press(tile);
  },
  // The first press opens the confirmation and the returned one confirms the payout, so the test
  // can set up failures between the two.
  async payout() {
    const ids = testids.withdrawScreen;
    fireEvent.changeText(await find(ids.amount), '100');
    await press(ids.withdrawButton);
    const confirm = await find(ids.confirmWithdrawButton);
    return () => fireEvent.press(confirm);
  },
  // Waits for the account view, then goes through save and confirm. The accept button is found
  // beforehand, so the returned press is synchronous.
  async newAccount() {
    await find(testids.common.account);
    await pressText(strings.save);
    await pressText(strings.confirm);
    const accept = await screen.findByText(strings.accept);
    return () => fireEvent.press(accept);
  },
};

/**
 * The inputs come from the backend's own catalogue, so the bill matches what that backend offers
 * for water in MX.
 */
const inputs = offersIn('MX').find(({ id }) => id === 'water')?.inputs;
const bill = { item: { id: 'water', label: 'Agua', meta: { inputs } } };
const withdrawal = { clabeNumber: '123', account: { number: '123' }, variantId: '0' };
const newAccount = {
  task: 'create',
  variantId: '0',
  clabeNumber: '550012345678',
  account: {
    accountHolder: { names: 'Luz', lastName: 'Mora' },
    address: 'Calle 8',
    documentId: '1',
    documentType: 'CC',
    bankName: 'Caja Mirador',
    accountType: 'Ahorros',
  },
};

const mexican = '+525510000001';
const colombian = '+573010000001';
const peruvian = '+51900000001';

// Columns are the step to run, the wallet screen expected afterwards, the worker's phone number,
// the starting screen and its params. The order appears twice, once for success and once for a
// refused order.
test.each([
  ['order', 'RedeemSuccessScreen', mexican, 'RedeemRewardScreen', bill],
  ['order', 'RedeemErrorScreen', mexican, 'RedeemRewardScreen', bill],
  ['account', 'WithdrawBankAccountInfoScreen', colombian, 'RedemptionOptionsScreen', undefined],
  ['payout', 'BalanceScreen', peruvian, 'WithdrawAmountScreen', withdrawal],
  ['newAccount', 'WithdrawAmountScreen', colombian, 'WithdrawBankAccountInfoScreen', newAccount],
] as const)(
  'a late response to the %s opens %s without closing a task',
  async (step, to, worker, from, params) => {
    const app = await renderScreen(walletAt(from, params), 'Balance', undefined, { worker });
    // The step has to finish its setup before the outages below are added, so that they affect
    // what is sent from here on and not the preparation.
    const send = await steps[step]();
    if (to === 'RedeemErrorScreen') backend.world.outages.push({ path: '/orders', answer: 422 });
    backend.world.outages.push({ path: '/payout', answer: 500 });
    send();
    await app.navigate('FormScreen', {});
    // FormScreen is pushed above the wallet in the root stack, so routes[0] remains the wallet and
    // the last entry of its nested state is the page on top there. The optional chaining gives
    // undefined while that state is absent, which lets waitFor try again.
    const walletPage = () => navigation?.getRootState?.()?.routes[0]?.state?.routes.at(-1)?.name;
    await waitFor(() => expect(walletPage()).toBe(to));
    // Checked after the wallet has moved, since before that it would pass without proving
    // anything.
    expect(app.currentRoute()?.name).toBe('FormScreen');
    await act(async () => goBack(navigation));
    expect(app.currentRoute()?.name).toBe(to);
  },
);
