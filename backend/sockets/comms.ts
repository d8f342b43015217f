/*
 * Runs the chat channel of one worker on top of the world's shared message list. Joining the
 * worker's own topic triggers another delivery of messages still waiting for an acknowledgement. A
 * pushed chat event is checked, passed to the customer of the task and then stored, and an `ack`
 * marks a stored message so that later joins skip it.
 */
import { randomUUID } from 'node:crypto';
import { record, text, type Json } from '../http/values';
import { customerOf } from '../world/customer';
import type { Worker } from '../world/workers';
import { deliverMessage, type World } from '../world/world';
import { type ChannelHandlers, failed, ok, type Reply } from './phoenix';

/** Chat and replacement messages between the worker, the customer and the platform. */
export function commsChannels(world: World, worker: Worker): ChannelHandlers {
  const { userId } = worker.profile;

  function redeliver() {
    for (const message of world.messages) {
      // Messages from `quorviro` are skipped even when unacknowledged. The rest are sent again on
      // each join until an `ack` arrives.
      const isWaiting = !message.acknowledged && message.senderType !== 'quorviro';
      if (isWaiting && message.userId === userId) deliverMessage(world, userId, message);
    }
  }

  function receive(payload: Json): Reply | undefined {
    const refusal: Reply = { status: 'error', response: { ...payload, status: 'error' } };
    // The task must be held by this worker and the sender must be the worker too, or the event is
    // refused before it reaches a customer.
    const task = world.tasks.heldBy(userId).find(({ id }) => id === payload.questId);
    if (!task || text(payload.sender) !== userId) return refusal;

    const customer = customerOf(world, task.id);
    // Undefined makes the connection send no reply at all, so the client is left waiting. A
    // refusal is answered at once.
    if (customer.behavior.pushes === 'ignored') return undefined;
    if (customer.behavior.pushes === 'refused') return refusal;

    const conversationId = text(record(payload.data).conversationId);
    // Sending and closing require the customer's current conversation. Opening and resuming do
    // not, as they hand the id to the customer.
    const isOpen = conversationId !== '' && conversationId === customer.conversationId;
    const uuid = randomUUID();
    switch (payload.event) {
      case 'OPEN_FROM_APP':
      case 'RESUME_FROM_APP':
        customer.onOpen(conversationId);
        break;
      case 'SEND_FROM_APP':
        if (!isOpen) return refusal;
        customer.onMessage(uuid);
        break;
      case 'CLOSE_FROM_APP':
        if (!isOpen) return refusal;
        customer.end('finish conversation');
        break;
      default:
        return refusal;
    }
    // The spread comes first, so the server's uuid and timestamp, in seconds, replace any that the
    // client sent.
    const message = { ...payload, uuid, timestamp: Math.floor(Date.now() / 1000) };
    world.messages.push(message);
    return ok(message);
  }

  return {
    join(topic) {
      if (topic !== `users:${userId}`) return failed('unauthorized');
      // After the reply to the join.
      queueMicrotask(redeliver);
      return ok();
    },
    push(_topic, event, payload) {
      if (event === 'new_message') return receive(payload);
      if (event === 'ack') {
        // An unknown uuid changes nothing and is still answered with ok.
        const acknowledged = world.messages.find((message) => message.uuid === payload.uuid);
        if (acknowledged) acknowledged.acknowledged = true;
      }
      return ok();
    },
  };
}
