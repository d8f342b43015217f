/*
 * Registers new workers: it gives the options of a country, tells whether a document or plate is
 * taken, saves the profile and signs the worker up for invoicing. Every route needs a signed-in
 * caller. What must outlast a request is kept in `world.onboarding`, such as which user registered
 * on which device.
 */
import type { FastifyInstance } from 'fastify';
import { caller } from '../http/caller';
import { badRequest, forbidden, notFound, Refusal } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { onboardingOptions } from '../world/onboarding/onboardingOptions';
import type { Worker } from '../world/workers';
import type { World } from '../world/world';
import { saveProfile } from './profile';

type Query = { Querystring: Record<string, string | undefined> };

const refusal = (msg: string) => new Refusal(400, { msg });

/** Registration of new workers. */
export function onboardingRoutes(app: FastifyInstance, world: World) {
  const { registeredDevices, refusedCodes, invoicing } = world.onboarding;
  // Leaves the caller out by object identity, so their own referral code, document or plate never
  // counts as somebody else's.
  const othersThan = (worker: Worker) =>
    [...world.workers.values()].filter((other) => other !== worker).map(({ profile }) => profile);

  app.get<Query>(under('profile', paths.ONBOARDING_DATA), (request) => {
    caller(world, request);
    const options = onboardingOptions[request.query.country ?? ''];
    if (!options) throw notFound('Unknown country');
    return options;
  });

  app.post(under('profile', paths.ONBOARDING), (request) => {
    const worker = caller(world, request);
    const { userId } = worker.profile;
    const body = record(request.body);
    const deviceId = world.sessions.deviceOf(userId) ?? '';
    // One device registers one user. A device without an entry falls back to the caller's id and
    // passes, and the same user may send the form again.
    if ((registeredDevices.get(deviceId) ?? userId) !== userId) {
      throw refusal('user_already_registered');
    }

    const code = text(body.referralCode);
    const friend = code && othersThan(worker).find(({ referralCode }) => referralCode === code);
    if (code && !friend) throw refusal('referral_not_found');
    // A code can belong to another worker and still be refused. An unknown code was already
    // reported as not found.
    const reason = refusedCodes.get(code);
    if (reason) throw refusal(reason);

    // Without a code `friend` is an empty string, and spreading that adds nothing. `referredBy`
    // comes after the body, so the friend found here wins over a value that was sent.
    saveProfile(world, worker, { ...body, ...(friend && { referredBy: friend.userId }) });
    // Recorded after saving, so a save that throws doesn't tie the device to the user.
    registeredDevices.set(deviceId, userId);
    return worker.profile;
  });

  app.get<Query>(under('profile', paths.USER_EXISTS_V2), (request) => {
    const { documentNumber, plateNumber, countryCode } = request.query;
    const compatriots = othersThan(caller(world, request))
      .filter(({ country }) => country === countryCode)
      .map(({ shopperDetails }) => shopperDetails);
    // Without the `!!value` test, an omitted parameter would equal a field that a worker never
    // filled in and be reported as taken.
    const exists = (part: string, field: string, value?: string) =>
      !!value && compatriots.some((details) => record(details[part])[field] === value);
    return {
      documentNumberExist: exists('document', 'documentNumber', documentNumber),
      plateNumberExist: exists('vehicle', 'licensePlateNumber', plateNumber),
    };
  });

  app.post(under('api', paths.USER_INVOICING), (request) => {
    const { phone, country } = caller(world, request).profile;
    if (record(request.body).phone_number !== phone) throw forbidden();
    if (country !== 'MX') throw badRequest('Invoicing is only available in Mexico');
    invoicing.add(phone);
    return { status: 'registered' };
  });
}
