/*
 * Describes GraphQL queries as data, namely a field, its variable types and a selection, and
 * leaves sending and error handling to `runQuery`. Quest queries go through a client with a Basic
 * credential, the others through Kelo's client. Values travel as variables beside the query text,
 * so the keys in `types` have to match those of the variables object. Most functions just read;
 * `getQuestsByUser` also saves what it fetched.
 */
import { type Cluster, type Quest, type QuestMeta, type StoreListing } from '@/model/Quest';
import { type UserTypeData } from '@/model/User';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { graphqlClient, type Query, type QueryResult, runQuery } from './graphqlClient';
import { saveReservations } from './reservations';
import * as selections from './selections';

const { GRAPHQL_USERNAME, GRAPHQL_PASSWORD } = k.servicesKeys;

/**
 * Built once when the module loads, so the address and credentials must already be in the
 * configuration by then.
 */
const questGraphqlClient = graphqlClient(k.api.GRAPHQL_BASE_URL, {
  Authorization: `Basic ${btoa(`${GRAPHQL_USERNAME}:${GRAPHQL_PASSWORD}`)}`,
});
const keloGraphqlClient = graphqlClient(k.api.KELO_BASE_URL);

/**
 * The compiler cannot link `Data` to the selection, so whoever removes a field from a selection
 * has to check the type as well.
 */
const queryQuests = <Data>(query: Query, variables: object) =>
  runQuery<Data>(questGraphqlClient, k.api.QUEST_GRAPHQL, query, variables);

const queryKelo = <Data>(query: Query, variables: object) =>
  runQuery<Data>(keloGraphqlClient, k.api.KELO_GRAPHQL, query, variables);

export type StoresQuery = {
  latitude: number;
  longitude: number;
  /** Kilometres. */
  distance: number;
  userId: string;
  questTypes: string[];
  /**
   * May be left out, because the query declares it as `[Int]` without an exclamation mark.
   */
  userTypeId?: number[];
  country: string;
};

/**
 * The variables are passed on unchanged, so a key added to `StoresQuery` also needs an entry in
 * `types`.
 */
export const getStores = (variables: StoresQuery) =>
  queryQuests<StoreListing[]>(
    {
      field: 'getStores',
      name: 'GetStores',
      types: {
        latitude: 'Float!',
        longitude: 'Float!',
        distance: 'Float!',
        userId: 'String!',
        questTypes: '[String]',
        userTypeId: '[Int]',
        country: 'String!',
      },
      selection: selections.storeListing,
      fallbackCode: 610,
    },
    variables,
  );

/**
 * `id` is the store's id, not a task's.
 */
export type StoreQuestsQuery = { id: number; userId: string; userTypeId: number };

/**
 * Shared by the two queries that take a `StoreQuestsQuery`, so a change here affects both.
 */
const storeQuestsTypes = { id: 'Int!', userId: 'String!', userTypeId: 'Int!' };

export const getQuestsByStore = (variables: StoreQuestsQuery) =>
  queryQuests<Quest[]>(
    {
      field: 'getQuestsByStore',
      name: 'GetQuestsByStore',
      types: storeQuestsTypes,
      selection: selections.quest,
    },
    variables,
  );

export const getEligibleQuestsByStore = (variables: StoreQuestsQuery) =>
  queryQuests<Quest[]>(
    {
      // The service spells this one field with a capital letter.
      field: 'GetEligibleQuestsByStore',
      name: 'GetEligibleQuestsByStore',
      types: storeQuestsTypes,
      selection: selections.eligibleQuest,
    },
    variables,
  );

/** `date` is a day as "YYYY-MM-DD". */
export const getReservationsByStoreByDate = (variables: {
  storeId: number;
  date: string;
  userTypeId: number;
}) =>
  queryQuests<Quest[]>(
    {
      field: 'getReservationsByStoreByDate',
      name: 'GetReservationsByStoreByDate',
      types: { storeId: 'Int!', date: 'String!', userTypeId: 'Int!' },
      selection: selections.reservationQuest,
    },
    variables,
  );

/**
 * Unlike `getQuestsByUser`, this saves nothing.
 */
export const getReservationsByUser = (variables: { userId: string }) =>
  queryQuests<Quest[]>(
    {
      field: 'getReservationsByUser',
      name: 'GetReservationsByUser',
      types: { userId: 'String!' },
      selection: selections.reservationQuest,
    },
    variables,
  );

/**
 * Fetches the worker's tasks, and as a side effect updates the Redux store and the orders attached
 * to GPS uploads. `isShort` selects fewer fields, for callers that only need statuses.
 */
export async function getQuestsByUser(
  { userId }: { userId: string },
  isShort = false,
): Promise<QueryResult<Quest[]>> {
  // The complete result is kept, error included, because both `saveReservations` and the caller
  // receive it.
  const result = await queryQuests<Quest[]>(
    {
      field: 'getQuestsByUser',
      types: { userId: 'String!' },
      selection: isShort ? selections.shortQuest : selections.quest,
    },
    { userId: String(userId) },
  );
  // Awaited, so the save has finished when the caller continues; if it rejects, the caller gets
  // that rejection and no result. `isShort` tells it that the tasks hold only some of their
  // fields.
  await saveReservations(userId, result, isShort);
  return result;
}

/**
 * Falls back to an empty string because the queries declare `userId` as `String!`, which does not
 * accept null.
 */
const storedUserId = async () => (await storage.get(k.storageKeys.USER_ID)) ?? '';

/**
 * The worker's id is read again on each call, so it follows a change of login.
 */
export const getQuestById = async ({ questId }: { questId: string }, vehicleType = 'na') =>
  queryQuests<Quest>(
    {
      field: 'getQuest',
      types: { id: 'String!', userId: 'String!', vehicleType: 'String' },
      selection: selections.quest,
    },
    { id: String(questId), userId: await storedUserId(), vehicleType },
  );

/**
 * An id that arrives as text at run time, such as '12', becomes the number 12 here, since
 * GraphQL's `Int` does not accept strings.
 */
export const getMetaByStore = (storeId: number, userType: number) =>
  queryQuests<{ id: number; meta?: QuestMeta | null }>(
    {
      field: 'getMetaByStore',
      types: { storeId: 'Int!', userType: 'Int!' },
      selection: '{ id meta }',
    },
    { storeId: Number(storeId), userType: Number(userType) },
  );

/**
 * The field name is a parameter because the two pending queries differ in nothing else. They
 * return only ids, enough to count or match tasks but not to show them.
 */
const queryPending = async (field: string, storeId: number, userTypeId: number) =>
  queryQuests<{ id: string }[]>(
    {
      field,
      types: { storeId: 'Int!', userId: 'String!', userTypeId: 'Int!' },
      selection: '{ id }',
    },
    { storeId: Number(storeId), userId: await storedUserId(), userTypeId: Number(userTypeId) },
  );

/** The worker's remaining tasks at the store today. */
export const getPendingQuestsByStoreUser = (storeId: number, userTypeId: number) =>
  queryPending('getPendingQuestsByStoreUser', storeId, userTypeId);

export const getPendingQuestsNextSlotByStoreUser = (storeId: number, userTypeId: number) =>
  queryPending('getPendingQuestsNextSlotByStoreUser', storeId, userTypeId);

/**
 * An id that is not numeric ends as an error result, because NaN cannot be sent as an `Int!`.
 */
export const getCluster = (id: number) =>
  queryKelo<Cluster>(
    { field: 'cluster', types: { id: 'Int!' }, selection: selections.cluster },
    { id: Number(id) },
  );

/**
 * Returns a list even though it asks for a single id, so the caller has to pick the entry.
 */
export const getUserType = (id: number) =>
  queryKelo<UserTypeData[]>(
    { field: 'usersTypes', types: { id: 'Int!' }, selection: selections.userType },
    { id: Number(id) },
  );

/** Whether this version of the app may check in at the store. */
export const getCheckinAllowed = (storeId: number | string) =>
  queryKelo<{ action?: string | null; link?: string | null }>(
    {
      field: 'versionCheck',
      types: { version: 'String!', platform: 'String!', store_id: 'String!' },
      selection: '{ action link }',
      fallbackCode: 650,
      queryError: { statusText: 'Invalid graphql query', type: 'general' },
    },
    { version: k.device.APP_VERSION, platform: k.device.PLATFORM, store_id: String(storeId) },
  );
