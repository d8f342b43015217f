/*
 * Lists reasons for reporting a product, stores picking events and handles the three-digit code
 * that confirms a delivery. Codes live in world.deliveryCodes, one per quest, together with the
 * number of resends, the wrong guesses and the expiry time. A code has to be generated or resent
 * before it can be verified, and each new one replaces the last.
 */
import { randomInt } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { caller, callerMatching } from '../../http/caller';
import { badRequest } from '../../http/refusal';
import { record, text } from '../../http/values';
import { paths, under } from '../../paths';
import { hour } from '../../world/time';
import type { World } from '../../world/world';

const MAX_ATTEMPTS = 3;
const MAX_RESENDS = 2;
const CODE_LIFETIME_MS = hour;

/** Keys of the app's string tables. */
const reasons = [
  'the_price_is_not_correct',
  'the_image_is_not_correct',
  'incorrect_description',
  'the_barcode_is_incorrect',
  'the_aisle_is_not_correct',
];

/** Picking and delivery endpoints: problem reports, the customer's code. */
export function orderRoutes(app: FastifyInstance, world: World, log: (line: string) => void) {
  app.get(under('api', paths.OPTIONS_REPORT_PRODUCT), (request) => {
    caller(world, request);
    return reasons.map((value, index) => ({ id: index + 1, value }));
  });

  app.post(under('api', paths.PICKING_EVENTS), (request) => {
    const { userId } = caller(world, request).profile;
    // receivedFrom comes after the spread, so a member of that name in the body cannot replace the
    // real sender.
    world.pickingEvents.push({ ...record(request.body), receivedFrom: userId });
    return { data: { received: true } };
  });

  // Checks that the key's user is the caller, then returns the id of an existing task. Unknown
  // quests throw here, so no code is stored for them.
  const key = (request: FastifyRequest) => {
    const codeKey = record(record(request.body).key);
    callerMatching(world, request, codeKey.user_id);
    return world.tasks.getOrThrow(text(codeKey.quest_id)).id;
  };

  const resendsOf = (questId: string) => world.deliveryCodes.get(questId)?.resends ?? 0;

  // Storing a whole new record also clears the wrong guesses and restarts the hour. The code is
  // padded because randomInt can return small numbers: 7 becomes "007".
  const issue = (questId: string, resends: number) => {
    const code = String(randomInt(1000)).padStart(3, '0');
    const expiresAt = Date.now() + CODE_LIFETIME_MS;
    world.deliveryCodes.set(questId, { code, resends, wrong: 0, expiresAt });
    log(`Delivery PIN for ${questId}: ${code}`);
    return { data: { limit_reached: resends >= MAX_RESENDS } };
  };

  app.post(under('api', paths.GENERATE_CODE), (request) => {
    const questId = key(request);
    // The resend count is carried over, so generating a code again does not win back used resends.
    return issue(questId, resendsOf(questId));
  });

  app.post(under('api', paths.RESEND_CODE), (request) => {
    const questId = key(request);
    // The first resend raises the count to 1, and the second to 2 with limit_reached true. A third
    // is refused.
    if (resendsOf(questId) >= MAX_RESENDS) throw badRequest('limit_reached');
    return issue(questId, resendsOf(questId) + 1);
  });

  app.post(under('api', paths.VERIFY_CODE), (request) => {
    const stored = world.deliveryCodes.get(key(request));
    if (!stored || stored.expiresAt <= Date.now()) throw badRequest('code_does_not_exist');
    // This comes before the comparison, so after three wrong guesses even the right code is
    // refused until a new one is issued.
    if (stored.wrong >= MAX_ATTEMPTS) throw badRequest('attempts_exceeded');
    if (stored.code !== text(record(request.body).code)) {
      stored.wrong += 1;
      throw badRequest('incorrect_code');
    }
    return { data: { valid: true } };
  });

  /** Templated messages that the app has the platform send to customers. */
  app.post<{ Params: { template: string } }>(
    under('api', 'ostrel/messages/:template/notifications'),
    (request) => {
      caller(world, request);
      const { template } = request.params;
      world.sent.push({ service: 'messages', at: Date.now(), path: template, body: request.body });
      return { status: 'sent' };
    },
  );
}
