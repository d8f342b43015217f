/*
 * Builds the ledger that the test workers start with. One worker gets a long history, worked out
 * backwards from the balance already in the profile and then posted forwards, so that the
 * movements add up to that same balance. The others get a single opening movement if their balance
 * isn't zero. The profile's balance must be read before openWith resets it to zero, because
 * posting builds it up again.
 */
import type { TransactionReasonType } from '../../src/model/Wallet';
import { merge } from '../http/values';
import { defaultTasks } from '../world/defaultTasks';
import { day, hour } from '../world/time';
import type { Worker } from '../world/workers';
import { Ledger, type NewMovement, rewardFor, toCents } from './ledger';

const HISTORY_DAYS = 120;

/** Valid, at a made-up bank. */
export const SAMPLE_CLABE = '646180110400000007';

/** Enough to withdraw, where the usual balance is below the country's minimum. */
const balances: Record<string, number | undefined> = { CO: 185_000, CR: 42_500, CL: 96_000 };

/** Every how many days each kind of movement occurs, besides rewards. */
const recurring: [everyDays: number, TransactionReasonType, amount: number, details: string][] = [
  [3, 'BONUS', 35, 'Bono por hora pico'],
  [11, 'BILLQ7', -100, 'Recarga Ondatel'],
  [13, 'REIMBURSEMENT', 42, 'Estacionamiento -'],
  [17, 'REFERRAL_BONUS', 150, 'Tu referida completó 10 tareas'],
  [19, 'CORRECTION', 12.5, 'Ajuste de distancia'],
  [23, 'SUPERVISOR_PAYMENT', 90, 'Supervisión de turno'],
  [29, 'COORDINATOR_PAYMENT', 120, 'Coordinación de tienda'],
  [30, 'TAX_RETENTION', -86.4, 'Retención de ISR'],
  [31, 'VAT_RETURN', 64.8, 'Devolución de IVA'],
  [37, 'REFUND', 100, 'Recarga no aplicada'],
  [41, 'OTHER', 25, 'Encuesta de satisfacción'],
  [14, 'ADVANCE_WITHDRAW', -12.5, ''],
];

/** Months of work with a withdrawal every week, which ends at the worker's current balance. */
function postHistory(ledger: Ledger, worker: Worker, now: number) {
  // Read now, since openWith clears the balance before anything is posted. Whole cents keep the
  // long sum exact.
  const finalCents = toCents(worker.profile.balance);
  const paid = defaultTasks(now).filter((task) => task.rewardAmount);
  const days = Array.from({ length: HISTORY_DAYS }, (_, daysAgo) => {
    // The extra hour keeps even today's movements in the past. Rewards fall one and two hours
    // back, the recurring kinds three and a withdrawal four, so each day's list is already newest
    // first.
    const at = now - daysAgo * day - hour;
    const rewards = [0, 1].flatMap((nth) => {
      const task = paid[(daysAgo * 7 + nth * 3) % paid.length];
      // The same task pays out on many days, so each reward gets its own id, by which its detail
      // card is found.
      return task ? [rewardFor({ ...task, id: `past-${daysAgo}-${nth}` }, at - nth * hour)] : [];
    });
    // Adding one keeps today from matching every interval: the kind that occurs every 3 days falls
    // on daysAgo 2, 5, 8 and so on.
    const others = recurring
      .filter(([everyDays]) => (daysAgo + 1) % everyDays === 0)
      .map(([, reason, amount, details]): NewMovement => {
        const detail = { provider_fields: { account: '525510000001' } };
        const quest = reason === 'BILLQ7' ? { id: `past-order-${daysAgo}`, detail } : undefined;
        return { at: at - 2 * hour, cents: toCents(amount), reason, details, quest };
      });
    return [...rewards, ...others];
  });

  // Going back in time, each withdrawal is what brings the balance down to a small remainder.
  const newestFirst: NewMovement[] = [];
  let cents = finalCents;
  days.forEach((movements, daysAgo) => {
    newestFirst.push(...movements);
    // Undoes the day, leaving the balance as it stood before these movements.
    cents -= movements.reduce((sum, movement) => sum + movement.cents, 0);
    if (cents > 30_000) return;
    const withdrawn = 150_000;
    const at = now - daysAgo * day - 4 * hour;
    newestFirst.push({ at, cents: -withdrawn, reason: 'REDEMPTION', details: '' });
    // Before the withdrawal the balance was higher: with 25,000 cents left after it, there were
    // 175,000 before, and the walk back goes on from there.
    cents += withdrawn;
  });
  // What remains after the oldest day is the opening balance, dated before all other movements.
  openWith(ledger, worker, cents, now - (HISTORY_DAYS + 1) * day);
  newestFirst.reverse().forEach((movement) => ledger.post(worker, movement));
}

function openWith(ledger: Ledger, worker: Worker, cents: number, at: number) {
  worker.profile.balance = 0;
  if (cents) ledger.post(worker, { at, cents, reason: 'OTHER', details: 'Saldo inicial' });
}

/** Gives the test workers their movements, tax ids and accounts. */
export function defaultLedger(workers: Worker[], now: number): Ledger {
  const ledger = new Ledger();
  for (const worker of workers) {
    const { name, firstSurname, country, balance } = worker.profile;
    const addDetails = (shopperDetails: object) => {
      worker.profile = merge(worker.profile, { shopperDetails });
    };
    if (name === 'Ana') postHistory(ledger, worker, now);
    else if (balance) openWith(ledger, worker, toCents(balances[country] ?? balance), now - hour);

    if (name === 'Ana') addDetails({ document: { rfcNumber: 'ROBA940517AB1' } });
    if (name === 'Clara') addDetails({ rut: '12345678-5' });
    if (name === 'Diego') {
      addDetails({ document: { rfcNumber: 'LARD940517CD2' } });
      const accountHolder = { names: name, lastName: firstSurname };
      const account = { number: SAMPLE_CLABE, accountHolder, address: 'Colima 120, Roma Norte' };
      // Without changedAt the account counts as long established, so a payout is possible at once.
      ledger.of(worker).account = { json: JSON.stringify(account) };
    }
  }
  return ledger;
}
