import { type Cluster, type Quest, type QuestMeta, type StoreListing } from '@/model/Quest';
import { type UserTypeData } from '@/model/User';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { graphqlClient, type Query, type QueryResult, runQuery } from './graphqlClient';
import { saveReservations } from './reservations';
import * as selections from './selections';

const { GRAPHQL_USERNAME, GRAPHQL_PASSWORD } = k.servicesKeys;

const questGraphqlClient = graphqlClient(k.api.GRAPHQL_BASE_URL, {
  Authorization: `Basic ${btoa(`${GRAPHQL_USERNAME}:${GRAPHQL_PASSWORD}`)}`,
});
const keloGraphqlClient = graphqlClient(k.api.KELO_BASE_URL);

const askQuests = <Data>(query: Query, variables: object) =>
  runQuery<Data>(questGraphqlClient, k.api.QUEST_GRAPHQL, query, variables);

const askKelo = <Data>(query: Query, variables: object) =>
  runQuery<Data>(keloGraphqlClient, k.api.KELO_GRAPHQL, query, variables);

export type StoresQuery = {
  latitude: number;
  longitude: number;
  /** Kilometres. */
  distance: number;
  userId: string;
  questTypes: string[];
  userTypeId?: number[];
  country: string;
};

export const getStores = (variables: StoresQuery) =>
  askQuests<StoreListing[]>(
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

export type StoreQuestsQuery = { id: number; userId: string; userTypeId: number };

const storeQuestsTypes = { id: 'Int!', userId: 'String!', userTypeId: 'Int!' };

export const getQuestsByStore = (variables: StoreQuestsQuery) =>
  askQuests<Quest[]>(
    {
      field: 'getQuestsByStore',
      name: 'GetQuestsByStore',
      types: storeQuestsTypes,
      selection: selections.quest,
    },
    variables,
  );

export const getEligibleQuestsByStore = (variables: StoreQuestsQuery) =>
  askQuests<Quest[]>(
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
  askQuests<Quest[]>(
    {
      field: 'getReservationsByStoreByDate',
      name: 'GetReservationsByStoreByDate',
      types: { storeId: 'Int!', date: 'String!', userTypeId: 'Int!' },
      selection: selections.reservationQuest,
    },
    variables,
  );

export const getReservationsByUser = (variables: { userId: string }) =>
  askQuests<Quest[]>(
    {
      field: 'getReservationsByUser',
      name: 'GetReservationsByUser',
      types: { userId: 'String!' },
      selection: selections.reservationQuest,
    },
    variables,
  );

/**
 * The one refresh of the worker's own task list: besides answering, it brings the list in the store
 * and the orders sent with every position up to date. The short form asks for less, for callers
 * that only want to know how far the tasks are.
 */
export async function getQuestsByUser(
  { userId }: { userId: string },
  isShort = false,
): Promise<QueryResult<Quest[]>> {
  const result = await askQuests<Quest[]>(
    {
      field: 'getQuestsByUser',
      types: { userId: 'String!' },
      selection: isShort ? selections.shortQuest : selections.quest,
    },
    { userId: String(userId) },
  );
  await saveReservations(userId, result, isShort);
  return result;
}

const storedUserId = async () => (await storage.get(k.storageKeys.USER_ID)) ?? '';

export const getQuestById = async ({ questId }: { questId: string }, vehicleType = 'na') =>
  askQuests<Quest>(
    {
      field: 'getQuest',
      types: { id: 'String!', userId: 'String!', vehicleType: 'String' },
      selection: selections.quest,
    },
    { id: String(questId), userId: await storedUserId(), vehicleType },
  );

export const getMetaByStore = (storeId: number, userType: number) =>
  askQuests<{ id: number; meta?: QuestMeta | null }>(
    {
      field: 'getMetaByStore',
      types: { storeId: 'Int!', userType: 'Int!' },
      selection: '{ id meta }',
    },
    { storeId: Number(storeId), userType: Number(userType) },
  );

const askPending = async (field: string, storeId: number, userTypeId: number) =>
  askQuests<{ id: string }[]>(
    {
      field,
      types: { storeId: 'Int!', userId: 'String!', userTypeId: 'Int!' },
      selection: '{ id }',
    },
    { storeId: Number(storeId), userId: await storedUserId(), userTypeId: Number(userTypeId) },
  );

/** The worker's tasks at the store that are left for today. */
export const getPendingQuestsByStoreUser = (storeId: number, userTypeId: number) =>
  askPending('getPendingQuestsByStoreUser', storeId, userTypeId);

export const getPendingQuestsNextSlotByStoreUser = (storeId: number, userTypeId: number) =>
  askPending('getPendingQuestsNextSlotByStoreUser', storeId, userTypeId);

export const getCluster = (id: number) =>
  askKelo<Cluster>(
    { field: 'cluster', types: { id: 'Int!' }, selection: selections.cluster },
    { id: Number(id) },
  );

export const getUserType = (id: number) =>
  askKelo<UserTypeData[]>(
    { field: 'usersTypes', types: { id: 'Int!' }, selection: selections.userType },
    { id: Number(id) },
  );

/** Whether this version of the app may check in at the store. */
export const getCheckinAllowed = (storeId: number | string) =>
  askKelo<{ action?: string | null; link?: string | null }>(
    {
      field: 'versionCheck',
      types: { version: 'String!', platform: 'String!', store_id: 'String!' },
      selection: '{ action link }',
      fallbackCode: 650,
      queryError: { statusText: 'Invalid graphql query', type: 'general' },
    },
    { version: k.device.APP_VERSION, platform: k.device.PLATFORM, store_id: String(storeId) },
  );
