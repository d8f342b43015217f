import { type BatchOrderChip, type OrdersBySlot } from '@/model/FormattedQuest';
import { SHOPPER_STATUS, TASK_STATUS } from '../actions';

/** Which parts of a card's header a status shows. */
type HeaderLayout = {
  /** Shows only the count and total of several tasks. */
  stack?: true;
  /** The count of rejected submissions and the time left for the next. */
  softRejects?: true;
  mark?: 'confirmed' | 'onTime';
  delayWarning?: true;
  /** Order ids, and when they are picked and delivered. */
  order?: true;
  cancelNote?: true;
  /** Who holds the order, instead of the cancel note. */
  holder?: true;
  id?: true;
  store?: true;
};

const inProgress: HeaderLayout = { softRejects: true, order: true };
const taken: HeaderLayout = { mark: 'onTime', delayWarning: true, order: true, cancelNote: true };

const layouts: Readonly<Record<string, HeaderLayout>> = {
  [TASK_STATUS.withCourses]: { stack: true },
  [SHOPPER_STATUS.InProgress]: inProgress,
  [SHOPPER_STATUS.Delivered]: inProgress,
  [SHOPPER_STATUS.Canceled]: inProgress,
  [SHOPPER_STATUS.ContinueBatch]: inProgress,
  [SHOPPER_STATUS.Open]: { order: true, cancelNote: true, holder: true },
  [SHOPPER_STATUS.Started]: taken,
  [TASK_STATUS.shopperReservedByMe]: taken,
  [TASK_STATUS.reserved]: { mark: 'confirmed', id: true },
  [TASK_STATUS.reservedByMe]: { softRejects: true, mark: 'confirmed', id: true, store: true },
};

const plain: HeaderLayout = { id: true };

export function headerLayout(status: string | undefined): HeaderLayout {
  if (status === undefined || !Object.hasOwn(layouts, status)) return plain;
  return layouts[status] ?? plain;
}

export const isBatchId = (orderId: string | undefined) => String(orderId ?? '').includes(',');

export type OrderIds =
  | { kind: 'slots'; shifts: OrdersBySlot }
  | { kind: 'one'; orderId: string }
  | { kind: 'chips'; orders: readonly BatchOrderChip[] };

/** How a card shows its orders: by delivery slot, as one id, or as a row of chips. */
export function orderIds(
  orderId: string | undefined,
  shifts?: OrdersBySlot | null,
): OrderIds | undefined {
  if (!orderId) return undefined;
  if (shifts && Object.keys(shifts).length > 1) return { kind: 'slots', shifts };
  if (!isBatchId(orderId)) return { kind: 'one', orderId: String(orderId) };
  const orders = shifts
    ? Object.values(shifts).flat()
    : orderId.split(',').map((id) => ({ orderId: id.trim() }));
  return { kind: 'chips', orders };
}
