/*
 * Answers one worker's control tower channel: a join is checked against the worker's identity, and
 * `get_user_info` reports how many offers in a row were ignored, while other events get an empty
 * ok.
 */
import { randomBytes } from 'node:crypto';
import { text } from '../http/values';
import type { Worker } from '../world/workers';
import type { World } from '../world/world';
import { type ChannelHandlers, failed, ok } from './phoenix';

/** The worker's `user:<id>` channel on the control tower socket. */
export function controlTowerChannels(world: World, worker: Worker): ChannelHandlers {
  const { userId } = worker.profile;
  return {
    join: (topic, payload) => {
      // The topic and the payload must both name this worker, and the next line also requires a
      // store or a cluster.
      const isOwn = topic === `user:${userId}` && text(payload.userId) === userId;
      return isOwn && (payload.storeId || payload.clusterId) ? ok() : failed('unauthorized');
    },
    push: (_topic, event) => {
      if (event !== 'get_user_info') return ok();
      return ok({
        phx_ref: randomBytes(6).toString('hex').toUpperCase(),
        reject_count: world.controlTower.ignoredInARow(userId),
      });
    },
  };
}
