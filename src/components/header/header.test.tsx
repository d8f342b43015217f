/*
 * Renders the balance and map/list buttons under a chosen session and checks what a press does.
 * The cases go through show, which overrides only the session fields a test names.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { analyticsTrack } from '@/services/analytics';
import { ContextManager, type Session, useSession } from '@/services/session';
import { BalanceButtons } from './BalanceButtons';
import { MapListButton } from './MapListButton';

// Replaces tracking with a bare mock, so that presses report nothing and the calls can be
// inspected.
jest.mock('@/services/analytics', () => ({ analyticsTrack: jest.fn() }));

/**
 * useSession is a hook and must run inside a component, hence the wrapper. The given fields are
 * spread last, so they win over the defaults it returns.
 */
function show(element: ReactElement, session: Partial<Session>) {
  const WithSession = () => (
    <ContextManager.Provider value={{ ...useSession(), ...session }}>
      {element}
    </ContextManager.Provider>
  );
  render(<WithSession />);
}

test.each([
  ['a worker', 1, 1],
  ['a trainee, who has none yet,', 163, 0],
])('pressing the balance as %s opens the wallet only if allowed', (_who, userTypeId, calls) => {
  const openWallet = jest.fn();
  show(<BalanceButtons onPress={openWallet} />, { userTypeId, balance: 50, currencySymbol: '$' });
  fireEvent.press(screen.getByTestId('taskScreen-balanceButton'));
  expect(openWallet).toHaveBeenCalledTimes(calls);
});

// The empty override leaves the balance at its default. The pattern matches a zero anywhere in a
// text, so "0.00" would fail as well.
test('a balance that is still loading is not shown as zero', () => {
  show(<BalanceButtons />, {});
  expect(screen.queryByText(/0/)).toBeNull();
});

test.each([
  ['MAP', 'LIST'],
  ['LIST', 'MAP'],
] as const)('stores shown as %s toggle to %s', (showStoresAs, other) => {
  const updateStoresVisibility = jest.fn();
  show(<MapListButton />, { showStoresAs, updateStoresVisibility });
  fireEvent.press(screen.getByTestId('taskScreen-mapOrListButton'));
  expect(updateStoresVisibility).toHaveBeenCalledWith(other);
  // The mock is shared by both cases, so only the latest call is compared.
  expect(analyticsTrack).toHaveBeenLastCalledWith('view_tasks_list', { visualizationType: other });
});
