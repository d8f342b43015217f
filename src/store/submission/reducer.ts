import { isRecord } from '@/lib/isRecord';
import { type SubmissionRecord } from '@/model/Submission';
import { RESTORED } from '@/store/persistence';
import { type PerWorker } from '@/store/perWorker';
import { createSliceReducer } from '@/store/slice';
import { type QuestId, type SlicePayloads, type SubmissionPayloads } from './payloads';
import {
  completeRecord,
  createSubmissionRecord,
  initialSubmissionState,
  type SubmissionState,
} from './record';
import { currentTaskChanges, taskChanges } from './recordChanges';

const MINUTE_MS = 60 * 1000;
const DAY_MS = 24 * 60 * MINUTE_MS;
const DAYS_KEPT = 3;

type SliceChanges = {
  [Type in keyof SlicePayloads]: (
    state: SubmissionState,
    payload: SlicePayloads[Type],
  ) => SubmissionState;
};

const withRecord = (state: SubmissionState, id: string, record: SubmissionRecord) => ({
  ...state,
  quests: { ...state.quests, [id]: record },
});

/** Days are counted in local time, so that a daylight saving change does not shift the expiry. */
const toLocalTime = (time: number) => time - new Date(time).getTimezoneOffset() * MINUTE_MS;

/** When the task was submitted or cancelled. Earlier versions did not store the latter. */
const endOf = ({ submissionTimestamp, cancelledAt, cancelledReservation }: SubmissionRecord) =>
  submissionTimestamp || cancelledAt || Date.parse(`${cancelledReservation}Z`);

const isOutdated = (time: number, now: number) =>
  toLocalTime(now) - toLocalTime(time) >= DAYS_KEPT * DAY_MS;

function hasExpired(record: SubmissionRecord, now: number): boolean {
  const endedAt = endOf(record);
  return !!endedAt && isOutdated(endedAt, now);
}

/**
 * The platform may list a cancelled order for longer, and only its record tells that it was cancelled.
 * The list of a worker who is logged out is not known.
 */
function withoutExpired(state: SubmissionState, listedIds?: readonly string[]): SubmissionState {
  const now = Date.now();
  const records = Object.entries(state.quests);
  const isNeeded = (id: string, { cancelledReservation }: SubmissionRecord) =>
    cancelledReservation !== undefined && (!listedIds || listedIds.includes(id));
  const kept = records.filter(([id, record]) => !hasExpired(record, now) || isNeeded(id, record));
  return kept.length === records.length ? state : { ...state, quests: Object.fromEntries(kept) };
}

/** Neither submitted nor cancelled. An order that was begun has more than answers. */
const isOpenVisit = (record: SubmissionRecord) =>
  !record.localState &&
  !record.pickedOut &&
  !record.submissionTimestamp &&
  record.cancelledReservation === undefined;

/**
 * A visit that was cancelled or ran out can be offered again under its old id, and must not open with
 * outdated answers.
 */
function withoutAbandoned(state: SubmissionState, listedIds: readonly string[]): SubmissionState {
  const now = Date.now();
  const missing = Object.entries(state.quests).filter(
    ([id, record]) => !listedIds.includes(id) && isOpenVisit(record),
  );
  const quests = { ...state.quests };
  for (const [id, record] of missing) {
    // Earlier versions did not store when the task was opened.
    if (!record.updated) quests[id] = { ...record, updated: now };
    else if (isOutdated(record.updated, now)) delete quests[id];
  }
  return missing.length > 0 ? { ...state, quests } : state;
}

function withCompleteRecords(state: SubmissionState): SubmissionState {
  const records = Object.entries(state.quests).filter(([, record]) => isRecord(record));
  const complete = records.map(([id, record]) => [id, completeRecord(id, record)]);
  return { ...state, quests: Object.fromEntries(complete) };
}

/** Applies a change to the current worker's state and to those that are set aside. */
function forEachWorker(
  state: PerWorker<SubmissionState>,
  change: (own: SubmissionState, isCurrent: boolean) => SubmissionState,
): PerWorker<SubmissionState> {
  if (!state.otherWorkers) return change(state, true);
  const others = Object.entries(state.otherWorkers)
    .filter(([, theirs]) => isRecord(theirs?.quests))
    .map(([id, theirs]) => [id, change(theirs, false)]);
  return { ...change(state, true), otherWorkers: Object.fromEntries(others) };
}

const sliceChanges: SliceChanges = {
  SET_QUEST_ID: (state, questId) => ({
    ...(state.quests[questId]
      ? state
      : withRecord(state, questId, createSubmissionRecord(questId))),
    currentQuestId: questId,
  }),
  SET_INIT_QUEST: (state, { questId, sort, previousQuestId }) =>
    state.quests[questId]
      ? state
      : withRecord(state, questId, { ...createSubmissionRecord(questId), sort, previousQuestId }),
  SET_NEW_SUBMISSION: (state, record) => {
    const id = record.questId || state.currentQuestId;
    return withRecord(state, id, completeRecord(id, record));
  },
  SET_QUEST_BATCH_ID: (state, currentBatchId) => ({ ...state, currentBatchId }),
  ADD_HISTORY_SUBMISSION: (state, questId) => ({
    ...state,
    historySubmissions: [...state.historySubmissions, questId],
  }),
  REMOVE_HISTORY_SUBMISSION: (state, questId) => ({
    ...state,
    historySubmissions: state.historySubmissions.filter((id) => id !== questId),
  }),
  REMOVE_EXPIRED_SUBMISSIONS: (state, { listedIds }) =>
    forEachWorker(state, (own, isCurrent) =>
      withoutExpired(own, isCurrent ? listedIds : undefined),
    ),
  REMOVE_ABANDONED_VISITS: (state, { listedIds }) => withoutAbandoned(state, listedIds),
};

/** Does nothing for a task that has no record. */
function changeRecord(
  state: SubmissionState,
  questId: QuestId,
  change: (record: SubmissionRecord) => Partial<SubmissionRecord>,
): SubmissionState {
  const id = questId || state.currentQuestId;
  const record = state.quests[id];
  return record ? withRecord(state, id, { ...record, ...change(record) }) : state;
}

type RecordChanges<Payloads> = {
  [Type in keyof Payloads]: (
    record: SubmissionRecord,
    payload: Payloads[Type],
  ) => Partial<SubmissionRecord>;
};
type StateChanges<Payloads> = {
  [Type in keyof Payloads]: (state: SubmissionState, payload: Payloads[Type]) => SubmissionState;
};

/** Lifts record handlers to slice handlers. */
function onRecord<Payloads>(
  changes: RecordChanges<Payloads>,
  questIdOf: (payload: Payloads[keyof Payloads]) => QuestId,
): StateChanges<Payloads> {
  const types = Object.keys(changes) as (keyof Payloads)[];
  const lifted = types.map((type) => [
    type,
    (state: SubmissionState, payload: Payloads[typeof type]) =>
      changeRecord(state, questIdOf(payload), (record) => changes[type](record, payload)),
  ]);
  return Object.fromEntries(lifted) as StateChanges<Payloads>;
}

export const SubmissionReducer = createSliceReducer<
  SubmissionState,
  SubmissionPayloads & { [RESTORED]: unknown }
>(initialSubmissionState, {
  [RESTORED]: (state) => forEachWorker(state, withCompleteRecords),
  ...sliceChanges,
  ...onRecord(currentTaskChanges, () => undefined),
  ...onRecord(taskChanges, (payload) => payload.questId),
});
