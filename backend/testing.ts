/*
 * Gives the tests a small HTTP client and a login built on it. `sendRequest` resolves with
 * whatever status the server gives, so tests can assert refusals, and rejects when the request
 * itself fails. `logIn` makes two such requests and returns the ready-made authorization header
 * that later calls pass as `auth`.
 */
import { request, type IncomingHttpHeaders, type OutgoingHttpHeaders } from 'node:http';
import { appCredential } from './credentials';
import type { Backend } from './server';

type TestResponse<T = Record<string, unknown>> = {
  status: number;
  headers: IncomingHttpHeaders;
  body: T;
};
type Options = { body?: unknown; auth?: string; headers?: OutgoingHttpHeaders };

/**
 * Sends a real HTTP request and parses the JSON response. Avoids `fetch`: jest-expo replaces it.
 */
export function sendRequest<T = Record<string, unknown>>(
  backend: Backend,
  method: string,
  path: string,
  { body, auth, headers: extra }: Options = {},
): Promise<TestResponse<T>> {
  // The extra headers come last, so they override the defaults, and a test can even set its own
  // Host.
  const headers = {
    'content-type': 'application/json',
    ...(auth ? { authorization: auth } : {}),
    ...extra,
  };
  return new Promise((resolve, reject) => {
    const outgoing = request(backend.url + path, { method, headers }, async (response) => {
      let text = '';
      // The response is collected in full before parsing. An empty one becomes null, as
      // `JSON.parse` would throw on it.
      for await (const part of response) text += String(part);
      resolve({
        status: response.statusCode ?? 0,
        headers: response.headers,
        body: JSON.parse(text || 'null') as T,
      });
    });
    outgoing.on('error', reject);
    // Undefined sends no body, whereas an explicit null is sent as JSON.
    outgoing.end(body === undefined ? undefined : JSON.stringify(body));
  });
}

export type LoggedIn = { userId: string; auth: string; refreshToken: string };

/** Logs in through the same endpoints as the app. */
export async function logIn(backend: Backend, phone: string, deviceId = 'test'): Promise<LoggedIn> {
  // The first request makes the backend issue a code and returns the user id that the second one
  // needs.
  const codeResponse = await sendRequest<{ user_id: string }>(
    backend,
    'POST',
    '/api/auth/verification-code',
    {
      auth: appCredential,
      body: { mobile_number: phone, mobile_country_iso_code: 'MX' },
    },
  );
  const userId = codeResponse.body.user_id;
  // The code is read straight from the world, in place of the message a real user would receive.
  // It must be read after the request that creates it.
  const code = backend.world.codes.last(userId);
  const token = await sendRequest<{ access_token: string; refresh_token: string }>(
    backend,
    'POST',
    '/api/auth/token',
    {
      auth: appCredential,
      body: { user_id: userId, verification_code: code, device_id: deviceId },
    },
  );
  const { access_token, refresh_token: refreshToken } = token.body;
  return { userId, auth: `Bearer ${access_token}`, refreshToken };
}
