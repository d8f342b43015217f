/*
 * Signs workers in and out: a phone number gets a one-time code, the code gets a session, and a
 * refresh token gets new tokens. Every route first requires the app credential instead of a
 * worker's session. The first route returns the `user_id` that the second one needs along with the
 * code, so they are called in that order. Codes and sessions are kept in the shared world.
 */
import type { FastifyInstance } from 'fastify';
import { appCredential, oauthClient } from '../credentials';
import { requireCredential } from '../http/caller';
import { badRequest, notFound, Refusal } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { signUp, workerByPhone, type World } from '../world/world';

/** One-time code login, token refresh, logout and account deletion. */
export function authRoutes(app: FastifyInstance, world: World, log: (line: string) => void) {
  app.post(under('api', paths.REQUEST_VERIFICATION_CODE), (request) => {
    requireCredential(request, appCredential);
    const body = record(request.body);
    const phone = text(body.mobile_number);
    // A plus sign followed by 8 to 15 digits: `+12345678` passes, while `12345678` or a number
    // with spaces is refused.
    if (!/^\+\d{8,15}$/.test(phone)) throw badRequest('invalid_phone_number');
    // An unknown number is signed up on the spot, with MX when no country is sent, so one request
    // serves new and returning workers.
    const worker =
      workerByPhone(world, phone) ??
      signUp(world, phone, text(body.mobile_country_iso_code) || 'MX');
    const code = world.codes.issue(worker.profile.userId);
    // The response leaves the code out, so whoever runs the server reads it here.
    log(`One-time code for ${phone}: ${code}`);
    return { user_id: worker.profile.userId };
  });

  app.post(under('api', paths.REQUEST_TOKEN), (request) => {
    requireCredential(request, appCredential);
    const body = record(request.body);
    const worker = world.workers.get(text(body.user_id));
    // An unknown user is reported as `incorrect_code`, not as a missing user.
    if (!worker) throw badRequest('incorrect_code');
    const result = world.codes.check(worker.profile.userId, text(body.verification_code));
    // A result other than `ok` is itself the error code that the app receives.
    if (result !== 'ok') throw badRequest(result);
    return world.sessions.logIn(worker, text(body.device_id));
  });

  app.post(under('api', paths.API_OAUTH), (request) => {
    requireCredential(request, appCredential);
    const body = record(request.body);
    if (body.grant_type !== 'refresh_token') throw badRequest('unsupported_grant_type');
    if (body.client_id !== oauthClient.id || body.client_secret !== oauthClient.secret) {
      throw new Refusal(401, { error: 'invalid_client', message: 'invalid_client' });
    }
    const tokens = world.sessions.refresh(text(body.refresh_token));
    // A token that can't be refreshed gives 400, which keeps it apart from the 401 for wrong
    // client credentials.
    if (!tokens) throw new Refusal(400, { error: 'invalid_grant', message: 'invalid_grant' });
    return tokens;
  });

  app.delete<{ Params: { token: string } }>(under('api', `${paths.LOGOUT}/:token`), (request) => {
    requireCredential(request, appCredential);
    return { revoked: world.sessions.logOut(request.params.token) };
  });

  app.post(under('api', paths.BLOCK_USER), (request) => {
    requireCredential(request, appCredential);
    const worker = workerByPhone(world, text(record(request.body).mobile_number));
    if (!worker) throw notFound('user_not_found');
    // The worker stays in the world and is only marked as blocked.
    worker.profile.status = 'blocked';
    return { status: 'blocked' };
  });
}
