/*
 * Keeps each user's notices in `world.notices`, newest first. `addNotice` is the way in for new
 * ones, and `notifyReview` uses it to turn a task's current status into a message. The task
 * therefore has to be updated before `notifyReview` is called.
 */
import type { Task } from './defaultTasks';
import { day, hour } from './time';
import type { World } from './world';

export type Notice = { type: string; message: string; date: string };

const notice = (type: string, message: string, at = Date.now()): Notice => ({
  type,
  message,
  date: new Date(at).toISOString(),
});

export function addNotice(world: World, userId: string, type: string, message: string) {
  // Stores a new array with the new notice in front; a user without notices gets a list of one.
  world.notices.set(userId, [notice(type, message), ...(world.notices.get(userId) ?? [])]);
}

/**
 * Tells the task's worker about its new review status. The app parses these messages: the words
 * "recibida", "aprobada" and "rechazada", and the start of a soft rejection.
 */
export function notifyReview(world: World, task: Task) {
  const userId = task.reservation?.userId;
  // A task without a reservation has nobody to tell, so call this before a reservation is cleared.
  if (!userId) return;
  const add = (type: string, message: string) => addNotice(world, userId, type, message);
  const name = `tarea de ${task.brand?.name} en ${task.store?.name}`;
  const { status, countSoftReject: count } = task;

  if (status === 'REVIEWING') add('SUCCESS', `Tu ${name} fue recibida y la estamos revisando.`);
  if (status === 'APPROVED') add('SUCCESS', `Tu ${name} fue aprobada. ¡Buen trabajo!`);
  if (status === 'REJECTED') add('ERROR', `Tu ${name} fue rechazada: faltan evidencias.`);
  // This status alone counts as a soft rejection, even with a count of 0, so don't call this when
  // a worker merely starts a task. With a first rejection and the default limit the text starts
  // "SR: 1-audit 1" and ends "(1/3)".
  if (status === 'IN_PROGRESS') {
    const attempts = `${count}/${task.meta?.brand?.maxSoftReject}`;
    add('WARNING', `SR: ${task.id} ${count} Corrige tu ${name} y envíala de nuevo (${attempts}).`);
  }
}

/** Only Ana starts with notices. */
export const defaultNotices = (now: number) =>
  new Map([
    [
      '1001',
      [
        notice('REFERRAL', 'Invita a tus amigos y gana un bono por cada uno.', now - 5 * hour),
        notice('SUCCESS', 'Tu tarea de Café Nublar fue aprobada. ¡Buen trabajo!', now - day),
        notice(
          'RAFFLE_DRAW',
          'Ya participas en el sorteo del mes. Bases: https://example.com/sorteo',
          now - 2 * day,
        ),
        notice('ERROR', 'Tu tarea de Jabones Espuma fue rechazada: foto borrosa.', now - 4 * day),
      ],
    ],
  ]);
