/*
 * Keeps a worker's payout account and pays the balance out to it. Saving an account checks its
 * type and number, and replacing one starts a 24-hour hold, which the payout route enforces. A
 * payout passes every check before it posts anything to the ledger, so a refusal leaves both the
 * balance and the count of free withdrawals as they were.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { minimumAmounts } from '../../src/services/config/countries';
import { caller } from '../http/caller';
import { badRequest, forbidden, notFound } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { day } from '../world/time';
import type { World } from '../world/world';
import { toCents } from './ledger';
import { insufficientFunds, refused } from './refusals';

export const FREE_WITHDRAWALS = 1;
export const FEE_PERCENT = 2.5;

const banks = ['Banco del Valle', 'Banco Ahuehuete', 'Caja Mirador', 'Banco Tres Ríos'];

const minimums: Partial<Record<string, number>> = minimumAmounts;

/** With the weights 3, 7, 1, the digits of a valid CLABE add up to a multiple of ten. */
function isValidClabe(clabe: string): boolean {
  // For 646180110400000007 the weighted digits add up to 140, so it is valid.
  const weighted = [...clabe].map(
    (digit, index) => Number(digit) * (index === 17 ? 1 : ([3, 7, 1][index % 3] ?? 0)),
  );
  // The pattern has to come first: reduce has no initial value and would throw on a text without
  // characters.
  return /^\d{18}$/.test(clabe) && weighted.reduce((sum, value) => sum + value) % 10 === 0;
}

/**
 * Catches broken JSON, so that the save route can answer with its own invalid_account.
 */
function numberIn(accountJson: string): string {
  try {
    return text(record(JSON.parse(accountJson)).number);
  } catch {
    return '';
  }
}

/** The payout account, the fee terms and the payout itself. */
export function payoutRoutes(app: FastifyInstance, world: World) {
  const { ledger } = world;

  const callerWithPhone = (request: FastifyRequest, phone: unknown) => {
    const worker = caller(world, request);
    if (phone !== worker.profile.phone) throw forbidden('The phone belongs to another worker');
    return worker;
  };

  app.get(under('profile', paths.USER_BANK_ACCOUNT), (request) => {
    const { account } = ledger.of(caller(world, request));
    if (!account) throw notFound('account_not_found');
    return { accountRequest: { account: account.json } };
  });

  app.route({
    method: ['POST', 'PATCH'],
    url: under('profile', paths.SAVE_BANK_ACCOUNT),
    handler(request) {
      const worker = caller(world, request);
      const wallet = ledger.of(worker);
      const { account, type } = record(request.body);
      const { country } = worker.profile;
      const json = text(account);
      if (request.method === 'PATCH' && !wallet.account) throw notFound('account_not_found');
      // Mexican accounts are of type "CLABE", those of other countries carry the country code,
      // such as "CO".
      if (type !== (country === 'MX' ? 'CLABE' : country)) throw badRequest('invalid_type');
      if (!numberIn(json)) throw badRequest('invalid_account');
      if (country === 'MX' && !isValidClabe(numberIn(json))) throw badRequest('invalid_clabe');
      // Creating the same account again, after a lost response, changes nothing.
      if (request.method === 'PATCH' || json !== wallet.account?.json) {
        // A first account gets no changedAt and can be paid into at once. Replacing one sets the
        // time, and a PATCH does so even if the account is the same.
        wallet.account = { json, changedAt: wallet.account && Date.now() };
      }
      return { status: 'ok' };
    },
  });

  app.get<{ Params: { clabe: string } }>(
    under('profile', `${paths.CLABE_VALIDATION}/:clabe`),
    (request) => {
      caller(world, request);
      const { clabe } = request.params;
      if (!isValidClabe(clabe)) throw badRequest('invalid_clabe');
      // The first three digits pick the name: 646 % 4 is 2, which gives "Caja Mirador".
      return { bank: banks[Number(clabe.slice(0, 3)) % banks.length] };
    },
  );

  app.get<{ Querystring: { phone?: string } }>(under('api', paths.WALLET_FEE), (request) => ({
    maxFreeWithdrawal: FREE_WITHDRAWALS,
    usedFreeWithdrawal: ledger.of(callerWithPhone(request, request.query.phone))
      .usedFreeWithdrawals,
    fee: { amount: FEE_PERCENT },
  }));

  app.post(under('api', paths.DLOCAL_REDEEM), (request) => {
    const { phone, amount } = record(request.body);
    const worker = callerWithPhone(request, phone);
    const wallet = ledger.of(worker);
    // Whole units only, sent as a string: "250" passes, "250.50" and the number 250 don't.
    if (typeof amount !== 'string' || !/^\d+$/.test(amount)) throw badRequest('invalid_amount');
    if (!wallet.account) throw refused('There is no account to pay into');
    // Without changedAt the account counts as changed in 1970, far beyond the hold.
    if (Date.now() - (wallet.account.changedAt ?? 0) < day) {
      throw refused('The account was changed less than 24 hours ago');
    }
    if (Number(amount) < (minimums[worker.profile.country] ?? 0)) {
      throw refused('The amount is below the minimum');
    }
    const cents = toCents(Number(amount));
    const isFree = wallet.usedFreeWithdrawals < FREE_WITHDRAWALS;
    const feeCents = isFree ? 0 : Math.round((cents * FEE_PERCENT) / 100);
    // The fee comes on top of the amount. With 1,000.50 left and no free withdrawal, 1,000 would
    // need 1,025 and is refused, while 400 takes 410.
    if (cents + feeCents > toCents(worker.profile.balance)) throw insufficientFunds();

    // The payout and its fee are separate movements, and the app gets the id of the payout.
    const { id } = ledger.post(worker, { cents: -cents, reason: 'REDEMPTION', details: '' });
    if (isFree) wallet.usedFreeWithdrawals += 1;
    else ledger.post(worker, { cents: -feeCents, reason: 'ADVANCE_WITHDRAW', details: '' });
    return { id, status: 'pending' };
  });
}
