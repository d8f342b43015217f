import type { Json } from '../http/values';
import type { Flag } from '../routes/flags';
import type { PhoenixConnection } from '../sockets/phoenix';
import { ControlTower } from './controlTower';
import { defaultTasks } from './defaultTasks';
import { OneTimeCodes } from './oneTimeCodes';
import { Sessions } from './sessions';
import type { Submission } from './submissions';
import { Tasks } from './tasks';
import { defaultWorkers, newWorker, type Worker } from './workers';

/** Something that the app sent to a service outside the platform. */
export type VendorRequest = { service: string; at: number; path: string; body: unknown };

/** A fault that a journey ordered: requests whose path holds the text fail so. */
export type Outage = {
  path: string;
  method?: string;
  /** A status to answer; "drop" cuts the connection, "hang" never answers, "late" answers late. */
  answer: number | 'drop' | 'hang' | 'late';
  body?: Json;
  /** How many requests fail, all until it is lifted when absent. */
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

/** Knows its worker by the phone number, as the push service does. */
export type PushListener = { phone: string; send: (notification: Json) => void };

export type StoredFile = {
  id: string;
  signature: string;
  userId: string;
  fileType: string;
  fileSource: string;
  metadata: Json;
  /** Nothing until the upload has come. */
  bytes?: Buffer;
};

export type Position = Json & { userId: string; at: number };

/** Everything that one running backend knows. A new one is made at each start. */
export type World = {
  workers: Map<string, Worker>;
  sessions: Sessions;
  codes: OneTimeCodes;
  /** What the version check answers: "UP_TO_DATE", "UPGRADE_RECOMMENDED" or "UPGRADE_REQUIRED". */
  versionStatus: string;
  /** Whether this version may check in: "none", "recommend" or "force". */
  checkinVersionAction: string;
  tasks: Tasks;
  /** Every milestone that workers reported, as it was sent. */
  progress: Progress[];
  controlTower: ControlTower;
  /** Chat and replacement messages, in the order in which they came. */
  messages: Json[];
  connections: Set<PhoenixConnection>;
  /** Browsers that wait for push notifications. */
  pushListeners: Set<PushListener>;
  /** While set, sockets are refused. */
  socketsDown: boolean;
  /** How far workers came in signing up, as the app told it. */
  stages: { userId: string; stage: string }[];
  pickingEvents: Json[];
  /** The code that a customer tells the courier, by task. */
  deliveryCodes: Map<string, { code: string; sent: number; wrong: number }>;
  /** What was handed in last, by task. */
  submissions: Map<string, Submission>;
  files: Map<string, StoredFile>;
  /** Whose positions a tracker's token brings. */
  trackerTokens: Map<string, string>;
  positions: Position[];
  /** Ids of finished courses, by worker. */
  coursesDone: Map<string, Set<string>>;
  flags: Map<string, Flag>;
  flagsChangedAt: number;
  sent: VendorRequest[];
  asked: LoggedRequest[];
  outages: Outage[];
};

export function createWorld(): World {
  return {
    workers: new Map(defaultWorkers().map((worker) => [worker.profile.userId, worker])),
    sessions: new Sessions(),
    codes: new OneTimeCodes(),
    versionStatus: 'UP_TO_DATE',
    checkinVersionAction: 'none',
    tasks: new Tasks(defaultTasks(Date.now())),
    progress: [],
    controlTower: new ControlTower(),
    messages: [],
    connections: new Set(),
    pushListeners: new Set(),
    socketsDown: false,
    stages: [],
    pickingEvents: [],
    deliveryCodes: new Map(),
    submissions: new Map(),
    files: new Map(),
    trackerTokens: new Map(),
    positions: [],
    coursesDone: new Map(),
    flags: new Map([
      ['bypass_mock_gps_check', { treatment: 'off' }],
      ['onboarding_revamp', { treatment: 'off' }],
      ['onboarding_revamp_phase_3', { treatment: 'off' }],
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

/** An event on the control tower's channel of one worker, if he is listening. */
export function emit(world: World, userId: string, event: string, payload: Json) {
  world.connections.forEach((connection) => connection.send(`user:${userId}`, event, payload));
}

/** A message that reaches the worker's chat, from a customer or from the platform. */
export function sendMessage(world: World, userId: string, message: Json) {
  world.messages.push(message);
  world.connections.forEach((connection) =>
    connection.send(`users:${userId}`, 'messages', message),
  );
}
