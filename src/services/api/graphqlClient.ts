/*
 * Builds a GraphQL query from a plain description, posts it through a given axios client and folds
 * the outcomes into one result. A reply passes the HTML check, then the body check, and `settle`
 * turns the chain into data or an error. Transport errors are looked at first, then GraphQL
 * `errors`, and only then is the root field read.
 */
import axios, { type AxiosInstance, type AxiosResponse } from 'axios';
import { rejectHtmlPage } from './responseChecks';
import { type ApiError } from './result';
import { settle } from './settle';

/** Returned instead of an `ApiError` when the response has GraphQL `errors`. */
export type QueryError = { message?: string; statusText?: string; type: 'general' };

export type QueryResult<Data> =
  | { data: Data | null; error: null; traceId: string }
  | { data: null; error: ApiError | QueryError; traceId: string };

export type Query = {
  /** The root field to query, and the key of the result in the response. */
  field: string;
  name?: string;
  /** GraphQL types of the arguments, which are all sent as variables. */
  types: Record<string, string>;
  selection: string;
  fallbackCode?: number;
  queryError?: QueryError;
};

const invalidQuery: QueryError = { message: 'Invalid graphql query', type: 'general' };

export const graphqlClient = (baseURL: string, headers: Record<string, string> = {}) =>
  axios.create({
    baseURL,
    timeout: 30_000,
    headers: { Accept: 'application/json', 'Content-Type': 'application/json', ...headers },
  });

type GraphqlResponse = { data?: Record<string, unknown> | null; errors?: unknown };

/** Never throws: check the result's `error`. */
export async function runQuery<Data>(
  client: AxiosInstance,
  path: string,
  query: Query,
  variables: object,
): Promise<QueryResult<Data>> {
  const body = {
    ...(query.name ? {} : { operationName: null }),
    query: buildQuery(query),
    variables,
  };
  const { data, error, traceId } = await settle(
    client.post<GraphqlResponse>(path, body).then(rejectHtmlPage).then(requireBody),
    query.fallbackCode ?? 611,
  );
  if (error) return { data: null, error, traceId };
  // Any truthy `errors` fails the call, even an empty array or one that comes with partial data,
  // which is dropped.
  if (data.errors) return { data: null, error: query.queryError ?? invalidQuery, traceId };
  // A root field that is null or absent is a success with null data, so callers must handle null
  // even without an error.
  return { data: (data.data?.[query.field] ?? null) as Data | null, error: null, traceId };
}

function requireBody(response: AxiosResponse<GraphqlResponse>) {
  const { data, errors } = response.data ?? {};
  // `{ data: null }` without `errors` ends here too. Throwing inside the chain lets `settle`
  // report it like other failures.
  if (!data && !errors) throw new Error('The reply holds no data');
  return response;
}

function buildQuery({ field, name = '', types, selection }: Query): string {
  // With field `orders`, types `{ id: 'ID!' }`, selection `{ total }` and no name, this gives
  // `query ($id: ID!) { orders(id: $id) { total } }`. Both lists come from the same keys, so each
  // declared variable is also passed.
  const names = Object.keys(types);
  const declared = names.map((argument) => `$${argument}: ${types[argument]}`).join(', ');
  const args = names.map((argument) => `${argument}: $${argument}`).join(', ');
  return `query ${name}(${declared}) { ${field}(${args}) ${selection} }`;
}
