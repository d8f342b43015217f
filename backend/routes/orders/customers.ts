/*
 * Answers the app's telephony requests and lets a developer act as the customer of an order. A
 * call request has its credential, its two phone numbers and its XML document checked in turn,
 * then is stored in world.customers.calls and reported as queued. The /dev/customer control finds
 * the customer by quest id, updates how they behave, and then runs at most one action.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { telephonyAccount, telephonyCredential } from '../../credentials';
import { badRequest } from '../../http/refusal';
import { record, text } from '../../http/values';
import { customerOf } from '../../world/customer';
import type { World } from '../../world/world';

/** Text or an attribute value in which every XML sign is escaped. */
const VALUE = String.raw`((?:[^<>&"]|&(?:#\d+|amp|lt|gt|quot|apos);)*)`;

/** The one document shape that the app sends. */
const TWIML = new RegExp(
  String.raw`^<\?xml version="1\.0" encoding="UTF-8"\?><Response><Pause length="\d+"/>` +
    `<Say voice="alice" language="[\\w-]+">${VALUE}</Say>` +
    `<Dial callReason="${VALUE}" record="[\\w-]+" timeLimit="\\d+" timeout="\\d+" callerId="${VALUE}">` +
    `<Number>${VALUE}</Number></Dial></Response>$`,
);

/**
 * Decodes decimal references, so &#233; becomes é. fromCodePoint also handles signs beyond 16
 * bits, such as emoji, which fromCharCode would garble.
 */
const unescape = (value: string) =>
  value.replace(/&#(\d+);/g, (_, code: string) => String.fromCodePoint(Number(code)));

export const customersHelp = `To play an order's customer: POST /dev/customer {questId, ...}
  {action: "write", text}   {action: "photo" | "place" | "more" | "join"}   {action: "end", reason}
  {action: "answer", response, late}   {action: "time-out"}   for the suggested replacements
  {chat: "answers" | "away" | "unreachable" | "invalid_number"}
  {suggestions: "accepts" | "rejects" | "late" | "silent"}   {pushes: "accepted" | "refused" | "ignored"}
  Chat is open all day for 2-order-541, batch 551 and the deliveries; 2-order-542 has none.
`;

/** The telephony service, and the controls for playing a customer. */
export function customerRoutes(app: FastifyInstance, world: World) {
  const calls = `/outside/telephony/2010-04-01/Accounts/${telephonyAccount}/Calls.json`;
  app.post(calls, (request, reply) => {
    if (request.headers.authorization !== telephonyCredential) {
      return reply.code(401).send({ code: 20003, message: 'Authenticate' });
    }
    // The body is form-encoded text, not JSON, so its fields are read as URL parameters.
    const fields = new URLSearchParams(String(request.body));
    const [to, from] = [fields.get('To') ?? '', fields.get('From') ?? ''];
    // A missing number has become an empty string by now, and fails this test like a malformed
    // one. Only a plus sign followed by digits passes.
    if (![to, from].every((number) => /^\+\d+$/.test(number))) {
      return reply.code(400).send({ code: 21211, message: 'Invalid phone number' });
    }
    // exec returns null for a document of any other shape, and the optional chaining turns that
    // into the parse failure below. Otherwise index 0 is the whole document, and the four groups
    // follow in the order in which TWIML names them.
    const values = TWIML.exec(fields.get('Twiml') ?? '')?.map(unescape);
    if (!values) return reply.code(400).send({ code: 12100, message: 'Document parse failure' });

    // The customer's number is not checked: it is dialled only once the worker has picked up.
    const [, greeting = '', reason = '', callerId = '', customerNumber = ''] = values;
    // Sixteen random bytes give 32 hexadecimal digits after the prefix.
    const sid = `CA${randomBytes(16).toString('hex')}`;
    world.customers.calls.push({ sid, to, from, greeting, reason, callerId, customerNumber });
    return reply.code(201).send({ sid, status: 'queued' });
  });

  app.post('/dev/customer', (request) => {
    const body = record(request.body);
    const customer = customerOf(world, text(body.questId));
    // Only names that the behaviour already has are taken from the body. A missing or falsy value
    // leaves the present setting alone.
    for (const name of Object.keys(customer.behavior)) {
      if (body[name]) Object.assign(customer.behavior, { [name]: body[name] });
    }
    // The undefined entry lets a request change the behaviour without any action. A Map, unlike a
    // plain object, has no inherited keys, so an action such as "constructor" is unknown.
    const actions = new Map<unknown, () => void>([
      [undefined, () => {}],
      ['join', () => customer.join()],
      ['write', () => customer.write(text(body.text))],
      ['photo', () => customer.sendPhoto()],
      ['place', () => customer.sendPlace()],
      ['more', () => customer.askForMore()],
      ['end', () => customer.end(text(body.reason) || undefined)],
      ['answer', () => customer.answer(text(body.response) || undefined, body.late === true)],
      ['time-out', () => customer.timeOut()],
    ]);
    const action = actions.get(body.action);
    if (!action) throw badRequest('unknown_action');
    action();
    return customer.behavior;
  });
}
