/*
 * Registers all the wallet's routes, and adds two development routes that change a worker's wallet
 * directly. These find the worker by the phone number in the body and ask for no login. The help
 * text takes its numbers from the constants that the routes themselves use, so the two can't drift
 * apart.
 */
import type { FastifyInstance } from 'fastify';
import { TransactionReasonType } from '../../src/model/Wallet';
import { badRequest, notFound } from '../http/refusal';
import { number, record, text } from '../http/values';
import { workerByPhone, type World } from '../world/world';
import { SAMPLE_CLABE } from './defaultLedger';
import { toCents } from './ledger';
import { logoRoutes } from './logos';
import { FEE_PERCENT, FREE_WITHDRAWALS, payoutRoutes } from './payoutRoutes';
import { BILL_DIGITS } from './redemptionCatalogue';
import { redemptionRoutes } from './redemptionRoutes';
import { transactionRoutes } from './transactionRoutes';

export const walletHelp = `Wallet: Ana has months of movements and an RFC, Diego an RFC and an account, Renata neither.
  A valid CLABE is ${SAMPLE_CLABE}. ${FREE_WITHDRAWALS} withdrawal is free, later ones cost ${FEE_PERCENT}%.
  A bill number has ${BILL_DIGITS.min} to ${BILL_DIGITS.max} digits, of which the last five are the cents due. If it ends
  in 0 it is unknown, in 1 the worker types the amount, in 2 it is already being paid.
  POST /dev/movement {phone, amount, reason, details}
  POST /dev/reset-payouts {phone}   restores the free withdrawal, lifts the hold on a changed account
`;

export function walletRoutes(app: FastifyInstance, world: World) {
  transactionRoutes(app, world);
  payoutRoutes(app, world);
  redemptionRoutes(app, world);
  logoRoutes(app);

  const workerIn = (body: unknown) => {
    const worker = workerByPhone(world, text(record(body).phone));
    if (!worker) throw notFound('No worker has this number');
    return worker;
  };

  app.post('/dev/movement', (request) => {
    const body = record(request.body);
    const reasons = Object.values(TransactionReasonType);
    // Without a reason it is a bonus. An unknown one finds nothing and is refused with the list of
    // valid reasons.
    const reason = reasons.find((each) => each === (body.reason ?? 'BONUS'));
    // In currency units, so 12.5 becomes 1250 cents. A negative amount lowers the balance, and
    // zero is refused.
    const cents = toCents(number(body.amount));
    if (!reason || !cents) throw badRequest(`Needs an amount and one of ${reasons.join(', ')}`);
    return world.ledger.post(workerIn(body), { cents, reason, details: text(body.details) });
  });

  app.post('/dev/reset-payouts', (request) => {
    const wallet = world.ledger.of(workerIn(request.body));
    wallet.usedFreeWithdrawals = 0;
    // The account itself stays. Without changedAt the payout route sees no recent change, and if
    // there is no account nothing happens.
    delete wallet.account?.changedAt;
    return {};
  });
}
