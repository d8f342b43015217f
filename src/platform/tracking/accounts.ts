import { storedValue } from '@/lib/storedValue';
import { fastStore } from '@/platform/storage/fastStore';

/** Under whose token positions go out, and where to. */
export type Account = { url: string; token: string; worker: string };

/** The worker who is tracked now, and those of whom positions still wait. */
type Accounts = { current?: Account; former: Account[] };

const KEY = 'TRACKER_ACCOUNTS';

const accounts = () => storedValue<Accounts>(fastStore.getString(KEY)) ?? { former: [] };

const save = (all: Accounts) => fastStore.set(KEY, JSON.stringify(all));

const everybody = ({ current, former }: Accounts) => (current ? [current, ...former] : former);

export const currentAccount = (): Account | undefined => accounts().current;

export const hasAccounts = (): boolean => everybody(accounts()).length > 0;

export const accountOf = (worker: string): Account | undefined =>
  everybody(accounts()).find((account) => account.worker === worker);

export const changeAccount = (account: Account): void =>
  save({
    current: account,
    former: everybody(accounts()).filter(({ worker }) => worker !== account.worker),
  });

export const leaveAccount = (): void => save({ former: everybody(accounts()) });

export const forgetFormerAccounts = (): void => save({ current: currentAccount(), former: [] });
