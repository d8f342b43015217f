import type { TransactionQuestDetail, TransactionReasonType } from '../../src/model/Wallet';
import type { Task } from '../world/defaultTasks';
import type { Worker } from '../world/workers';

export type Movement = {
  id: number;
  at: number;
  cents: number;
  reason: TransactionReasonType;
  details: string;
  /** The task or order behind the movement, which gives it a detail card. */
  quest?: { id: string; detail: TransactionQuestDetail };
};

export type NewMovement = Omit<Movement, 'id' | 'at'> & { at?: number };

type Wallet = {
  /** Oldest first. */
  movements: Movement[];
  usedFreeWithdrawals: number;
  /** `json` is the account as the app sent it. */
  account?: { json: string; changedAt?: number };
};

export const toCents = (amount: number) => Math.round(amount * 100);

export const decimalOf = (cents: number) => (cents / 100).toFixed(2);

/** Every worker's movements and payout account. The balance itself is part of the profile. */
export class Ledger {
  /** Where a day begins and ends. The default suits a browser on the same machine. */
  timeZone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  /** Bills whose payment is under way, as "company/number". */
  readonly billsInProgress = new Set<string>();
  private readonly wallets = new Map<string, Wallet>();
  private lastId = 0;

  of({ profile }: Worker): Wallet {
    const wallet = this.wallets.get(profile.userId) ?? { movements: [], usedFreeWithdrawals: 0 };
    this.wallets.set(profile.userId, wallet);
    return wallet;
  }

  /** Records a movement and changes the balance by it. */
  post(worker: Worker, movement: NewMovement): Movement {
    const posted = { at: Date.now(), ...movement, id: ++this.lastId };
    this.of(worker).movements.push(posted);
    worker.profile.balance = (toCents(worker.profile.balance) + posted.cents) / 100;
    return posted;
  }
}

export function rewardFor(task: Task, at = Date.now()): NewMovement {
  const cents = toCents(task.rewardAmount ?? 0);
  const order = task.pickingAndDelivery;
  const description = order?.externalOrderId ?? task.description;
  const detail: TransactionQuestDetail = {
    description,
    rewardAmount: decimalOf(cents),
    completion: { autoPayment: Boolean(order) },
    brand: { name: task.brand?.name },
    store: { address: task.store?.address, retailer: { logoUrl: task.store?.retailer?.logoUrl } },
    ...(order && {
      deliveryDistance: task.deliveryDistance,
      pickingAndDelivery: {
        pickingOnly: task.type === 'PICKING_SHOPPER',
        deliveryWindowEndTime: new Date(at).toISOString(),
        orderInfo: { totalLineItems: order.orderInfo?.totalLineItems },
      },
    }),
  };
  const details = [task.brand?.name, task.store?.name].filter(Boolean).join(' - ');
  return { at, cents, reason: 'REWARD', details, quest: { id: task.id, detail } };
}
