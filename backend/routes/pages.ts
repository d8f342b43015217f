/*
 * Serves a fixed support chat page and the /dev index, which lists the test workers, the orders to
 * try and the controls for steering the simulated world. Much of the index is help text exported
 * by the modules that own the controls, so a changed control is described next to its code. Only
 * the orders and the general controls are written out here.
 */
import type { FastifyInstance } from 'fastify';
import { devPage } from '../http/devPage';
import { walletHelp } from '../wallet/walletRoutes';
import { cashierPin } from '../world/checkout';
import { deliveriesHelp } from '../world/deliveries';
import { page } from '../world/pages';
import type { World } from '../world/world';
import { accountHelp } from './account';
import { noticesHelp } from './notices';
import { customersHelp } from './orders/customers';
import { referralsHelp } from './referrals';

/** Help pages, and the `/dev` index of test workers and controls. */
export function pageRoutes(app: FastifyInstance, world: World) {
  // Fastify sends a string as plain text unless a type is set, so each reply names this one.
  const html = 'text/html; charset=utf-8';

  // The page is the same for everyone, so it is built once at registration. The wildcard below
  // serves it for whatever path follows /pages/chat/.
  const chat = page('Chat de ayuda', '<p>Aquí contesta el equipo de soporte.</p>');
  app.get('/pages/chat/*', (_request, reply) => reply.type(html).send(chat));

  app.get('/dev', (_request, reply) => {
    // Read on each request, so workers added or changed since the start show up. Padding lines up
    // the columns: a phone number of 13 characters gets three spaces. Longer values are not cut,
    // and would run into the next column.
    const workers = [...world.workers.values()].map(
      ({ note, profile }) => `${profile.phone.padEnd(16)}${profile.name.padEnd(10)}${note}`,
    );
    // Spaces and line breaks in this template are part of the text, so its lines must stay
    // unindented and the columns aligned by hand. The cashier's PIN is inserted from the checkout
    // module, so the page follows any change to it.
    const help = `Workers to log in with

${workers.join('\n')}

${deliveriesHelp}
${customersHelp}
${noticesHelp}
${referralsHelp}
Orders to pick in Roma, with /dev/assign {questId}:
  2-order-541 scale and suggestions   2-order-542 picking only     2-order-543 Dastiro
  2-order-544 Perlanu, 8 to 21 h      2-order-551 batch of three   2-order-561 split batch

The cashier's PIN is ${cashierPin}. Orders to try at the checkout, with /dev/assign {questId}:
  2-order-571 PIN     2-order-572 PIN and cash register     2-order-573 fill rate
  2-order-574 pickup  2-order-575 checkout barcode          2-order-543 VTEX
  2-order-581 batch in Bellvo's app     2-order-583 carta porte, in the drawer once picked up

${walletHelp}
${accountHelp}
To look: GET
  /dev/code?phone=   the last one-time code        /dev/world      everything that changed
  /dev/sent?service= sent to outside services      /dev/asked?path= requests of the app
  /dev/positions?phone=

To play the other side: POST with JSON, {phone, ...}
  /dev/push {title, body, launchURL}               /dev/invite {questId, secondsLeft}
  /dev/assign {questId}                            /dev/event {event, payload}
  /dev/message {...}                               /dev/check-out
  /dev/worker {...members of the profile}          /dev/expire-token {refused, tracker}

To change the world: POST with JSON
  /dev/finish-task {questId, status}               /dev/soft-reject {questId}
  /dev/flag {name, treatment, countries}           /dev/version {status, checkinAction}
  /dev/level {phone, level}       GOLD, SILVER, BRONZE or BLOCKED; announced at the app's next start
  /dev/sell-out {storeId, date}   others take the free shifts of store 2 (Roma) or 9 (Narvarte)
  /dev/scale {kg} or {error}
  /dev/cancel-order {questId}     the retailer cancels; the app asks for 2-order-575
  /dev/vtex {questId, statuses}   refuses the next final orders, by default with each status in turn
  /dev/outage {path, method, answer, times}        /dev/sockets {down}
`;
    return reply.type(html).send(devPage(world, help));
  });
}
