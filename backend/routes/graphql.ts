/*
 * Answers GraphQL queries on two endpoints, each with its own schema, through the one `execute`
 * helper. The root objects are built once, when the routes are registered, so all requests work on
 * the same world.
 */
import type { FastifyInstance } from 'fastify';
import { graphql, type GraphQLSchema } from 'graphql';
import { questsCredential } from '../credentials';
import { keloRoot, keloSchema } from '../graphql/kelo';
import { questsRoot } from '../graphql/quests';
import { questsSchema } from '../graphql/questsSchema';
import { requireCredential } from '../http/caller';
import { record, text } from '../http/values';
import { KELO_GRAPHQL, paths, under } from '../paths';
import type { World } from '../world/world';

export function graphqlRoutes(app: FastifyInstance, world: World) {
  const execute = (schema: GraphQLSchema, rootValue: object, rawBody: unknown) => {
    const body = record(rawBody);
    // Errors in a query come back in the `errors` of the result and don't reject the promise. An
    // empty operation name has to become undefined, because GraphQL would otherwise search for an
    // operation with that name.
    return graphql({
      schema,
      rootValue,
      source: text(body.query),
      variableValues: record(body.variables),
      operationName: text(body.operationName) || undefined,
    });
  };

  const quests = questsRoot(world);
  app.post(under('quests', paths.QUEST_GRAPHQL), (request) => {
    requireCredential(request, questsCredential);
    return execute(questsSchema, quests, request.body);
  });

  const kelo = keloRoot(world);
  app.post(under('kelo', KELO_GRAPHQL), (request) => execute(keloSchema, kelo, request.body));
}
