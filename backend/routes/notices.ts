/*
 * Shows workers their notices and lets a developer add one by phone number. Both routes meet in
 * `world.notices`, a map by user id.
 */
import type { FastifyInstance } from 'fastify';
import { caller } from '../http/caller';
import { notFound } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { resendableIds } from '../world/defaultTasks';
import { addNotice } from '../world/notices';
import { workerByPhone, type World } from '../world/world';

/**
 * The ids are filled in when the module loads, so the text follows the list in the default tasks.
 */
export const noticesHelp = `Notices and courses, at Kiosco 24 in Doctores:
  ${resendableIds.join(', ')}   can be resent after /dev/soft-reject
  7-demo   locked until its brand's mandatory course is done
  POST /dev/notice {phone, type, message}
`;

export function noticeRoutes(app: FastifyInstance, world: World) {
  // A worker who has no entry gets an empty list, not an error.
  app.get(
    under('profile', paths.MESSAGES),
    (request) => world.notices.get(caller(world, request).profile.userId) ?? [],
  );

  app.post('/dev/notice', (request) => {
    const { phone, type, message } = record(request.body);
    const userId = workerByPhone(world, text(phone))?.profile.userId;
    if (!userId) throw notFound('No worker has this number');
    // A notice sent without a type counts as `SUCCESS`.
    addNotice(world, userId, text(type) || 'SUCCESS', text(message));
    return world.notices.get(userId);
  });
}
