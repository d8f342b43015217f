/*
 * Declares a small GraphQL schema and the root object that answers it. Each key of the root
 * matches a Query field, and nested fields are read from the returned objects by property name.
 */
import { buildSchema } from 'graphql';
import { userTypes } from '../world/accounts/userTypes';
import { clusters } from '../world/city';
import type { World } from '../world/world';

/** GraphQL schema of the Kelo service. */
export const keloSchema = buildSchema(`
  type Query {
    cluster(id: Int!): Cluster
    usersTypes(id: Int!): [UserType!]!
    versionCheck(version: String!, platform: String!, store_id: String!): VersionCheck
  }
  type Cluster {
    id: Int!, name: String, latitude: Float, longitude: Float, radius: Float, stores: [Store!]!
  }
  type Store { id: Int!, name: String, address: String }
  type UserType { id: Int!, name: String, meta: UserTypeMeta }
  type UserTypeMeta { operationMode: String, operationAttributes: OperationAttributes }
  type OperationAttributes { isSwat: Boolean }
  type VersionCheck { action: String, link: String }
`);

/**
 * The world is read at query time, so a changed checkinVersionAction shows in the next
 * versionCheck, whatever version or platform is sent.
 */
export function keloRoot(world: World) {
  return {
    cluster: ({ id }: { id: number }) => clusters.find((cluster) => cluster.id === id) ?? null,
    // Gives a list even for one id, and an empty one for an unknown id, since the schema does not
    // allow null here.
    usersTypes: ({ id }: { id: number }) => userTypes.filter((userType) => userType.id === id),
    versionCheck: () => ({ action: world.checkinVersionAction, link: '/' }),
  };
}
