import type { Json } from '../http/values';
import type { Flag } from '../routes/vendors/flags';
import type { PhoenixConnection } from '../sockets/phoenix';
import { defaultLedger } from '../wallet/defaultLedger';
import type { Ledger } from '../wallet/ledger';
import { OneTimeCodes } from './accounts/oneTimeCodes';
import { defaultRankings, rankedWorkers, type Ranking } from './accounts/ranking';
import { type Campaign, referralWorkers } from './accounts/referrals';
import { Sessions } from './accounts/sessions';
import { createCatalogue, type CatalogueProduct } from './catalogue';
import { Checkout } from './checkout';
import { defaultClientOrders } from './clientOrders';
import { ControlTower } from './controlTower';
import { Customers } from './customers';
import { defaultTasks } from './defaultTasks';
import { defaultDeliveries } from './deliveries';
import { defaultNotices, type Notice } from './notices';
import { createOnboarding, type Onboarding, onboardingWorkers } from './onboarding/onboarding';
import { Picking } from './picking';
import { defaultShifts } from './shifts';
import type { Submission } from './submissions';
import type { Conversation } from './supportChat';
import { Tasks } from './tasks';
import { defaultWorkers, newWorker, type Worker } from './workers';

/** A request that the app sent to a third-party service. */
export type VendorRequest = { service: string; at: number; path: string; body: unknown };

/** An injected fault: requests whose URL contains `path` fail as described. */
export type Outage = {
  path: string;
  method?: string;
  /**
   * An HTTP status, or: "drop" cuts the connection, "hang" never responds, "late" responds after a
   * delay, "lost" carries the request out and then responds 504, "empty" carries it out and
   * responds 200 without a body.
   */
  answer: number | 'drop' | 'hang' | 'late' | 'lost' | 'empty';
  body?: unknown;
  /** How many requests fail. If absent, all do until the outage is cleared. */
  times?: number;
};

export type LoggedRequest = {
  at: number;
  method: string;
  path: string;
  status: number;
  userId?: string;
};

export type Progress = Json & { questId: string; at: number };

/** A push subscriber, identified by phone number as in the real push service. */
export type PushListener = { phone: string; send: (notification: Json) => void };

export type StoredFile = {
  id: string;
  signature: string;
  userId: string;
  fileType: string;
  fileSource: string;
  metadata: Json;
  /** Undefined until uploaded. */
  bytes?: Buffer;
};

export type Position = Json & { userId: string; at: number };

/** The whole state of one running backend, created fresh at each start. */
export type World = {
  workers: Map<string, Worker>;
  sessions: Sessions;
  codes: OneTimeCodes;
  /** Response of the version check: "UP_TO_DATE", "UPGRADE_RECOMMENDED" or "UPGRADE_REQUIRED". */
  versionStatus: string;
  /** Whether this version may check in: "none", "recommend" or "force". */
  checkinVersionAction: string;
  tasks: Tasks;
  /** By worker. A worker without an entry is at bronze. */
  rankings: Map<string, Ranking>;
  /** Every in-progress status update, as the app sent it. */
  progress: Progress[];
  /** How many arrivals were flagged as too fast, by worker. */
  fastTrackAlerts: Map<string, number>;
  controlTower: ControlTower;
  /** Chat and replacement messages, in arrival order. */
  messages: Json[];
  customers: Customers;
  connections: Set<PhoenixConnection>;
  pushListeners: Set<PushListener>;
  /** While true, socket connections are rejected. */
  socketsDown: boolean;
  /** Sign-up stages reported by the app. */
  stages: { userId: string; stage: string; store?: number }[];
  onboarding: Onboarding;
  /** By SKU. */
  catalogue: Map<string, CatalogueProduct>;
  /** What the store's scale reports. */
  scale: { kg: number } | { error: string };
  picking: Picking;
  pickingEvents: Json[];
  checkout: Checkout;
  /** The bodies of accepted ABORT and CANCEL_DELIVERY actions. */
  cancellations: Json[];
  /** The code that the customer gives the courier, by task id. */
  deliveryCodes: Map<string, { code: string; resends: number; wrong: number; expiresAt: number }>;
  /** Accepted address corrections, as the app sent them. */
  addressSuggestions: Json[];
  /** The latest submission, by task id. */
  submissions: Map<string, Submission>;
  ledger: Ledger;
  files: Map<string, StoredFile>;
  /** User id by tracker token. */
  trackerTokens: Map<string, string>;
  positions: Position[];
  /** Ids of finished courses, by worker. */
  coursesDone: Map<string, Set<string>>;
  /** By worker, newest first. */
  notices: Map<string, Notice[]>;
  referralCampaign: Campaign;
  /** Support chats, by conversation token. */
  conversations: Map<string, Conversation>;
  flags: Map<string, Flag>;
  flagsChangedAt: number;
  sent: VendorRequest[];
  asked: LoggedRequest[];
  outages: Outage[];
};

export function createWorld(): World {
  const workers = defaultWorkers();
  return {
    workers: new Map(
      [...workers, ...rankedWorkers(), ...referralWorkers(), ...onboardingWorkers()].map(
        (worker) => [worker.profile.userId, worker],
      ),
    ),
    sessions: new Sessions(),
    codes: new OneTimeCodes(),
    versionStatus: 'UP_TO_DATE',
    checkinVersionAction: 'none',
    tasks: new Tasks([
      ...defaultTasks(Date.now()),
      ...defaultClientOrders(Date.now()),
      ...defaultShifts(Date.now()),
      ...defaultDeliveries(Date.now()),
    ]),
    rankings: defaultRankings(),
    progress: [],
    fastTrackAlerts: new Map(),
    controlTower: new ControlTower(),
    messages: [],
    customers: new Customers(),
    connections: new Set(),
    pushListeners: new Set(),
    socketsDown: false,
    stages: [],
    catalogue: createCatalogue(),
    scale: { kg: 1.536 },
    onboarding: createOnboarding(),
    picking: new Picking(),
    pickingEvents: [],
    checkout: new Checkout(),
    cancellations: [],
    deliveryCodes: new Map(),
    addressSuggestions: [],
    submissions: new Map(),
    ledger: defaultLedger(workers, Date.now()),
    files: new Map(),
    trackerTokens: new Map(),
    positions: [],
    coursesDone: new Map(),
    notices: defaultNotices(Date.now()),
    referralCampaign: 'active',
    conversations: new Map(),
    flags: new Map([
      ['bypass_mock_gps_check', { treatment: 'off' }],
      ['onboarding_revamp', { treatment: 'on', countries: ['CO', 'PE', 'CR'] }],
      ['onboarding_revamp_phase_3', { treatment: 'on', countries: ['CO', 'PE'] }],
      ['camara_gps_method', { treatment: 'default' }],
    ]),
    flagsChangedAt: Date.now(),
    sent: [],
    asked: [],
    outages: [],
  };
}

export function workerByPhone(world: World, phone: string): Worker | undefined {
  return [...world.workers.values()].find((worker) => worker.profile.phone === phone);
}

export function signUp(world: World, phone: string, country: string): Worker {
  const userId = String(1001 + world.workers.size);
  const worker = newWorker(userId, phone, country);
  world.workers.set(userId, worker);
  return worker;
}

/** Emits an event on the worker's control tower channel, if joined. */
export function emit(world: World, userId: string, event: string, payload: Json) {
  world.connections.forEach((connection) => connection.send(`user:${userId}`, event, payload));
}

/** Stores a message from a customer or the platform, and delivers it if the worker is online. */
export function sendMessage(world: World, userId: string, message: Json) {
  world.messages.push(message);
  deliverMessage(world, userId, message);
}

export function deliverMessage(world: World, userId: string, message: Json) {
  world.connections.forEach((connection) =>
    connection.send(`users:${userId}`, 'messages', message),
  );
}
