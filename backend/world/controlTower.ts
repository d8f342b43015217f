import { randomUUID } from 'node:crypto';
import type { Json } from '../http/values';
import { placeOf } from './city';
import { minute, utc } from './time';

export type Checkin = {
  checkinId: string;
  userId: string;
  /** Either `storeId` or `clusterId` is set. */
  storeId?: number;
  clusterId?: number;
  at: number;
  presence: 'ready' | 'busy' | 'back_to_store';
};

type Invitation = {
  userId: string;
  /** A task's id, or a batch reference. */
  questId: string;
  injecting: boolean;
  updatedAt: number;
  state: 'offered' | 'accepted' | 'rejected' | 'ignored';
  metadata?: Json;
};

export type CheckinPlace = { storeId?: number; clusterId?: number };

const INVITATION_TTL_MS = 3 * minute;

/** An ignored invitation stops counting against the worker after this long. */
const IGNORE_PENALTY_MS = 15 * minute;

/** Who is checked in where, and which orders they were offered. */
export class ControlTower {
  readonly checkins = new Map<string, Checkin>();
  readonly invitations: Invitation[] = [];

  checkIn(userId: string, place: CheckinPlace): Checkin {
    const existing = this.checkinAt(userId, place);
    if (existing) return existing;
    const checkinId = randomUUID();
    const checkin: Checkin = { checkinId, userId, ...place, at: Date.now(), presence: 'ready' };
    this.checkins.set(userId, checkin);
    return checkin;
  }

  /** A cluster check-in also matches the cluster's stores, and vice versa. */
  checkinAt(userId: string, { storeId, clusterId }: CheckinPlace): Checkin | undefined {
    const checkin = this.checkins.get(userId);
    if (!checkin) return undefined;
    if (storeId && checkin.storeId) return storeId === checkin.storeId ? checkin : undefined;
    const requestedCluster = clusterId ?? clusterOf(storeId);
    return requestedCluster === (checkin.clusterId ?? clusterOf(checkin.storeId))
      ? checkin
      : undefined;
  }

  /** Whether this check-in receives the store's orders. */
  covers(checkin: Checkin, storeId: number): boolean {
    return (
      storeId === checkin.storeId ||
      (!!checkin.clusterId && clusterOf(storeId) === checkin.clusterId)
    );
  }

  invite(userId: string, questId: string, secondsLeft: number, injecting = false): Invitation {
    const updatedAt = Date.now() - INVITATION_TTL_MS + secondsLeft * 1000;
    const invitation: Invitation = { userId, questId, injecting, updatedAt, state: 'offered' };
    this.invitations.push(invitation);
    return invitation;
  }

  /** Pending invitations, in the API's response shape. */
  active(userId: string) {
    this.expireInvitations();
    return this.invitations
      .filter((invitation) => invitation.userId === userId && invitation.state === 'offered')
      .map(({ questId, injecting, updatedAt }) => ({
        quest_id: questId,
        injecting,
        updated_at: utc(updatedAt),
      }));
  }

  /** Responds to the task's latest invitation. An expired one can only be reported as ignored. */
  respond(
    userId: string,
    questId: string,
    state: 'accepted' | 'rejected' | 'ignored',
    metadata: Json,
  ): Invitation | undefined {
    this.expireInvitations();
    const invitation = this.invitations.findLast(
      (candidate) => candidate.userId === userId && isFor(candidate, questId),
    );
    const open = state === 'ignored' ? ['offered', 'ignored'] : ['offered'];
    if (!invitation || !open.includes(invitation.state)) return undefined;
    Object.assign(invitation, { state, metadata });
    return invitation;
  }

  ignoredInARow(userId: string): number {
    this.expireInvitations();
    const since = Date.now() - IGNORE_PENALTY_MS;
    const states = this.invitations
      .filter((invitation) => invitation.userId === userId && invitation.state !== 'offered')
      .filter(({ updatedAt }) => updatedAt > since)
      .map((invitation) => invitation.state);
    return states.length - 1 - states.findLastIndex((state) => state !== 'ignored');
  }

  private expireInvitations() {
    for (const invitation of this.invitations) {
      const isExpired = invitation.updatedAt + INVITATION_TTL_MS < Date.now();
      if (isExpired && invitation.state === 'offered') invitation.state = 'ignored';
    }
  }
}

const clusterOf = (storeId: number | undefined) =>
  (storeId && placeOf(storeId)?.store.clusterId) || undefined;

/** For a batch of one the app responds with the task's id, without the batch id. */
function isFor({ questId }: Invitation, reference: string): boolean {
  return questId === reference || questId.split(',').slice(1).join(',') === reference;
}
