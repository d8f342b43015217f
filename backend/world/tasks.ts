import type { Quest } from '../../src/model/Quest';
import { conflict, notFound, Refusal } from '../http/refusal';
import { countryOf } from './countries';
import type { Task } from './defaultTasks';
import { hour, utc } from './time';
import type { Worker } from './workers';

const orderTypes = [
  'SHOPPER',
  'BELLVO_SHOPPER',
  'DASTIRO_SHOPPER',
  'PERLANU_SHOPPER',
  'PICKING_DELIVERY_SHOPPER',
  'DELIVERY_SHOPPER',
  'PICKING_SHOPPER',
  'DELIVERY_TEMPORAL',
];

const endedStatuses = ['REVIEWING', 'APPROVED', 'REJECTED', 'CANCELLED'];

/** An ended task keeps its status when the rest of its batch is cancelled or given back. */
const isLive = ({ status }: Task) => !endedStatuses.includes(status);

export const isOrder = (task: Task) => orderTypes.includes(task.type);

/** All tasks, and their reservation and status transitions. */
export class Tasks {
  constructor(private readonly list: Task[]) {}

  all(): readonly Task[] {
    return this.list;
  }

  add(...tasks: Task[]) {
    this.list.push(...tasks);
  }

  find(id: string): Task | undefined {
    return this.list.find((task) => task.id === id);
  }

  getOrThrow(id: string): Task {
    const task = this.find(id);
    if (!task) {
      const errors = { errorCode: 'QUEST_NOT_FOUND', detail: 'The task does not exist' };
      throw new Refusal(404, { errors });
    }
    return task;
  }

  /** A reference is a task id, or "BTCH…" followed by a batch's task ids. */
  byReference(reference: string): Task[] {
    if (!reference.startsWith('BTCH')) return this.withBatch(this.getOrThrow(reference));
    const batchId = reference.split(',')[0] as string;
    const members = this.list.filter((task) => batchOf(task).split(',')[0] === batchId);
    if (!members.length) throw notFound('The batch does not exist');
    if (reference !== batchId && batchOf(members[0] as Task) !== reference) {
      throw new Refusal(409, { errors: 'batch_id_mismatch' });
    }
    return members;
  }

  /** An order of a batch is only offered together with the rest of it. */
  offerReference(id: string): string {
    return this.find(id)?.batching?.batchId || id;
  }

  heldBy(userId: string): Task[] {
    return this.list.filter(
      (task) =>
        task.reservation?.userId === userId && ['RESERVED', 'IN_PROGRESS'].includes(task.status),
    );
  }

  preassignedTo(userId: string): Task[] {
    return this.list.filter((task) => task.preassignedTo === userId && task.status === 'OPEN');
  }

  /** `limit` is that of the worker's level, and applies to shifts and to other tasks separately. */
  reserve(reference: string, userId: string, limit = Infinity) {
    const tasks = this.byReference(reference);
    if (tasks.some((task) => task.status !== 'OPEN')) throw alreadyReserved();
    const isShift = tasks.some(({ type }) => type === 'RESERVATION');
    const reserved = this.heldBy(userId).filter(
      (task) => task.status === 'RESERVED' && (task.type === 'RESERVATION') === isShift,
    );
    if (reserved.length >= limit) {
      throw conflict('RESERVE_LIMIT_REACHED', 'You hold as many tasks as you may reserve');
    }
    tasks.forEach((task) => this.assignTo(task, userId));
  }

  start(reference: string, userId: string) {
    const tasks = this.byReference(reference);
    if (tasks.some((task) => task.status !== 'OPEN' && task.reservation?.userId !== userId)) {
      throw alreadyReserved();
    }
    if (tasks.some((task) => task.status === 'IN_PROGRESS')) {
      throw conflict('QUEST_ALREADY_IN_PROGRESS', 'You have started this task already');
    }
    if (this.heldBy(userId).some((task) => task.status === 'IN_PROGRESS')) {
      throw conflict('IN_PROGRESS_LIMIT_REACHED', 'You have another task in progress');
    }
    for (const task of tasks) {
      if (!task.reservation) this.assignTo(task, userId);
      update(task, { status: 'IN_PROGRESS' });
    }
  }

  /** Makes the task available to everyone again, be it held or only preassigned. */
  release(reference: string, userId: string) {
    const declined = this.preassignedTo(userId).find(({ id }) => id === reference);
    if (declined) return update(declined, { preassignedTo: undefined });
    this.requireOwned(reference, userId)
      .filter(isLive)
      .forEach((task) => update(task, { status: 'OPEN', reservation: null, inProgressStatus: '' }));
  }

  cancel(reference: string, userId: string) {
    this.requireOwned(reference, userId)
      .filter(isLive)
      .forEach((task) => update(task, { status: 'CANCELLED' }));
  }

  /** Cancels one order, leaving the rest of its batch as it is. */
  cancelAlone(id: string, userId: string) {
    const task = this.getOrThrow(id);
    if (task.reservation?.userId !== userId) throw notOwned();
    update(task, { status: 'CANCELLED' });
  }

  progress(id: string, userId: string, inProgressStatus: string) {
    const task = this.getOrThrow(id);
    if (task.reservation?.userId !== userId) throw notOwned();
    if (endedStatuses.includes(task.status)) throw conflict('QUEST_ENDED', 'The task has ended');
    update(task, { status: 'IN_PROGRESS', inProgressStatus });
  }

  /** Gives a submitted task back to its worker. */
  reopen(id: string) {
    const task = this.getOrThrow(id);
    if (!task.reservation) throw notOwned();
    update(task, { status: 'IN_PROGRESS', inProgressStatus: '' });
  }

  /** The task was submitted, or ended by the platform. */
  finish(id: string, status: 'REVIEWING' | 'APPROVED' | 'REJECTED' | 'CANCELLED') {
    update(this.getOrThrow(id), { status });
  }

  assignTo(task: Task, userId: string) {
    const now = Date.now();
    const reservation = { userId, date: utc(now), expirationDate: utc(now + 6 * hour) };
    update(task, { status: 'RESERVED', reservation });
  }

  private requireOwned(reference: string, userId: string): Task[] {
    const tasks = this.byReference(reference);
    if (tasks.some((task) => task.reservation?.userId !== userId)) throw notOwned();
    return tasks;
  }

  private withBatch(task: Task): Task[] {
    const batchId = batchOf(task);
    return batchId ? this.list.filter((other) => batchOf(other) === batchId) : [task];
  }
}

const batchOf = (task: Task) => task.batching?.batchId ?? '';

const alreadyReserved = () =>
  conflict('QUEST_ALREADY_RESERVED', 'Another worker has taken this task');

const notOwned = () =>
  new Refusal(403, {
    errors: { errorCode: 'QUEST_NOT_OWNED', detail: 'You do not hold this task' },
  });

function update(task: Task, changes: Partial<Task>) {
  Object.assign(task, changes, { updatedAt: utc(Date.now()) });
}

/** The task as the API returns it to this worker. */
export function questFor(worker: Worker | undefined, task: Task, holder?: Worker): Quest {
  const { byInvitation: _, preassignedTo: __, form: ___, needsCourses: ____, ...quest } = task;
  const { code, name, currencySymbol } = countryOf(worker?.profile.country ?? 'MX');
  const userId = task.reservation?.userId;
  const reservationType = userId === worker?.profile.userId ? 'user' : 'other';
  return {
    ...quest,
    country: { code, name, currencySymbol },
    reservationType: userId ? reservationType : '',
    user: holder && {
      id: holder.profile.userId,
      firstName: holder.profile.name,
      lastName: holder.profile.firstSurname,
      phoneNumber: holder.profile.phone,
    },
  };
}
