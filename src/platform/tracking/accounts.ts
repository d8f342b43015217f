import { fastStore } from '@/platform/fastStore';

/** Under whose token positions go out, and where to. */
export type Account = { url: string; token: string; worker: string };

const KEY = 'TRACKER_ACCOUNTS';

/** First the worker who is tracked now, then those of whom positions still wait. */
const accounts = () => JSON.parse(fastStore.getString(KEY) ?? '[]') as Account[];

const save = (all: readonly Account[]) => fastStore.set(KEY, JSON.stringify(all));

export const currentAccount = (): Account | undefined => accounts()[0];

export const accountOf = (worker: string): Account | undefined =>
  accounts().find((account) => account.worker === worker);

export const changeAccount = (account: Account): void =>
  save([account, ...accounts().filter(({ worker }) => worker !== account.worker)]);

export const forgetFormerAccounts = (): void => save(accounts().slice(0, 1));
