import { randomUUID } from 'node:crypto';
import type { Worker } from '../world/workers';
import type { World } from '../world/world';
import { type ChannelHandlers, failed, ok } from './phoenix';

/** Chat and replacement messages between the worker, the customer and the platform. */
export function commsChannels(world: World, worker: Worker): ChannelHandlers {
  const ownTopic = `users:${worker.profile.userId}`;
  return {
    join: (topic) => (topic === ownTopic ? ok() : failed('unauthorized')),
    push(_topic, event, payload) {
      if (event === 'new_message') {
        const message = {
          ...payload,
          uuid: randomUUID(),
          timestamp: Math.floor(Date.now() / 1000),
        };
        world.messages.push(message);
        return ok({ uuid: message.uuid });
      }
      if (event === 'ack') {
        const acknowledged = world.messages.find((message) => message.uuid === payload.uuid);
        if (acknowledged) acknowledged.acknowledged = true;
      }
      return ok();
    },
  };
}
