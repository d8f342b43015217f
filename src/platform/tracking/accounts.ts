import { storedValue } from '@/lib/storedValue';
import { fastStore } from '@/platform/storage/fastStore';

/** The endpoint and token for uploading a worker's positions. */
type Account = { url: string; token: string; worker: string };

/** The worker being tracked, and earlier workers who still have queued positions. */
type Accounts = { current?: Account; former: Account[] };

const KEY = 'TRACKER_ACCOUNTS';

const accounts = () => storedValue<Accounts>(fastStore.getString(KEY)) ?? { former: [] };

const save = (all: Accounts) => fastStore.set(KEY, JSON.stringify(all));

const allAccounts = ({ current, former }: Accounts) => (current ? [current, ...former] : former);

export const currentAccount = (): Account | undefined => accounts().current;

export const hasAccounts = (): boolean => allAccounts(accounts()).length > 0;

export const accountOf = (worker: string): Account | undefined =>
  allAccounts(accounts()).find((account) => account.worker === worker);

export const changeAccount = (account: Account): void =>
  save({
    current: account,
    former: allAccounts(accounts()).filter(({ worker }) => worker !== account.worker),
  });

export const leaveAccount = (): void => save({ former: allAccounts(accounts()) });

export const forgetFormerAccounts = (): void => save({ current: currentAccount(), former: [] });
