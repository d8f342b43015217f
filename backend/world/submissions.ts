import type { Json } from '../http/values';
import { rewardFor } from '../wallet/ledger';
import type { Task } from './defaultTasks';
import { notifyReview } from './notices';
import type { World } from './world';

export type Submission = { submission: Json; schema: Json; at: number };

/** Approves a submission and credits the reward. */
export function approve(world: World, task: Task) {
  const worker = world.workers.get(task.reservation?.userId ?? '');
  if (worker && task.rewardAmount && task.status !== 'APPROVED')
    world.ledger.post(worker, rewardFor(task));
  world.tasks.finish(task.id, 'APPROVED');
  notifyReview(world, task);
}

/** Returns a submission to its worker, to be corrected and resubmitted. */
export function softReject(world: World, task: Task) {
  world.tasks.reopen(task.id);
  task.countSoftReject = (task.countSoftReject ?? 0) + 1;
  notifyReview(world, task);
}

/** Ids of photos and signatures in the answers that were never uploaded. */
export function missingFiles(world: World, answers: unknown): string[] {
  if (Array.isArray(answers)) return answers.flatMap((answer) => missingFiles(world, answer));
  if (typeof answers !== 'object' || answers === null) return [];
  if ('remote' in answers && 'local' in answers) {
    const id = String(answers.remote);
    return world.files.get(id)?.bytes ? [] : [id];
  }
  return Object.values(answers).flatMap((answer) => missingFiles(world, answer));
}
