import axios, { type AxiosInstance, type AxiosResponse } from 'axios';
import { type ApiError } from './result';
import { settle } from './settle';

/** Stands in place of an `ApiError` when the service answered that the query is wrong. */
export type QueryError = { message?: string; statusText?: string; type: 'general' };

export type QueryResult<Data> =
  | { data: Data | null; error: null; traceId: string }
  | { data: null; error: ApiError | QueryError; traceId: string };

export type Query = {
  /** The field of the service that is asked, and the member of the reply that answers. */
  field: string;
  name?: string;
  /** GraphQL types of the arguments, which all travel as variables. */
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

type Reply = { data?: Record<string, unknown> | null; errors?: unknown };

/** Sends one query. It never throws: a failure is the result's `error`. */
export async function runQuery<Data>(
  client: AxiosInstance,
  path: string,
  query: Query,
  variables: object,
): Promise<QueryResult<Data>> {
  const body = {
    ...(query.name ? {} : { operationName: null }),
    query: textOf(query),
    variables,
  };
  const { data, error, traceId } = await settle(
    client.post<Reply>(path, body).then(requireAnswer),
    query.fallbackCode ?? 611,
  );
  if (error) return { data: null, error, traceId };
  if (data.errors) return { data: null, error: query.queryError ?? invalidQuery, traceId };
  return { data: (data.data?.[query.field] ?? null) as Data | null, error: null, traceId };
}

function requireAnswer(response: AxiosResponse<Reply>) {
  const { data, errors } = response.data ?? {};
  if (!data && !errors) throw new Error('The reply holds no data');
  return response;
}

function textOf({ field, name = '', types, selection }: Query): string {
  const names = Object.keys(types);
  const declared = names.map((argument) => `$${argument}: ${types[argument]}`).join(', ');
  const given = names.map((argument) => `${argument}: $${argument}`).join(', ');
  return `query ${name}(${declared}) { ${field}(${given}) ${selection} }`;
}
