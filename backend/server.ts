/*
 * Assembles an HTTP and WebSocket backend around one `World` object and starts it. Route modules
 * are handed that world where they need it, while the HTTP gate and the sockets share one
 * admission check chosen from the host. Parsers, gate, routes, sockets and shutdown hooks are
 * registered first, and only then does `listen` look for a usable port. The caller gets the final
 * address, the world for direct access, and a `close` that runs the hooks and so ends sockets,
 * customers and order offers.
 */
import { createServer } from 'node:net';
import Fastify, { type FastifyInstance } from 'fastify';
import { installGate } from './http/gate';
import { isFromThisMachine, isLoopback } from './http/loopback';
import { accountRoutes } from './routes/account';
import { actionRoutes } from './routes/actions';
import { authRoutes } from './routes/auth';
import { countryPageRoutes } from './routes/countryPages';
import { courseRoutes } from './routes/courses';
import { devRoutes } from './routes/dev';
import { fileRoutes } from './routes/files';
import { formRoutes } from './routes/forms';
import { graphqlRoutes } from './routes/graphql';
import { noticeRoutes } from './routes/notices';
import { onboardingRoutes } from './routes/onboarding';
import { addressRoutes } from './routes/orders/addresses';
import { checkoutRoutes } from './routes/orders/checkout';
import { clientAppRoutes } from './routes/orders/clientApp';
import { controlTowerRoutes } from './routes/orders/controlTower';
import { customerRoutes } from './routes/orders/customers';
import { orderRoutes } from './routes/orders/orders';
import { orderStatusRoutes } from './routes/orders/orderStatus';
import { productRoutes } from './routes/orders/products';
import { scoringRoutes } from './routes/orders/scoring';
import { transportDocumentRoutes } from './routes/orders/transportDocuments';
import { pageRoutes } from './routes/pages';
import { profileRoutes } from './routes/profile';
import { rankingRoutes } from './routes/ranking';
import { referralRoutes } from './routes/referrals';
import { shiftRoutes } from './routes/shifts';
import { simulationRoutes } from './routes/simulate';
import { storeSuggestionRoutes } from './routes/storeSuggestions';
import { trackerRoutes } from './routes/tracker';
import { flagRoutes } from './routes/vendors/flags';
import { navigationRoutes } from './routes/vendors/navigation';
import { pushRoutes } from './routes/vendors/push';
import { supportChatRoutes } from './routes/vendors/supportChat';
import { tileRoutes } from './routes/vendors/tiles';
import { vendorRoutes } from './routes/vendors/vendors';
import { serveSockets } from './sockets/server';
import { walletRoutes } from './wallet/walletRoutes';
import { offerOrders } from './world/orderStream';
import { createWorld, type World } from './world/world';

type BackendOptions = {
  /** 0 picks any free port. If the port is in use, the next one is tried. */
  port?: number;
  /**
   * Loopback by default, and then closed to the pages of other sites: `/dev` needs no login and
   * shows the workers' positions.
   */
  host?: string;
  /** Directory of the web build. Without it only the API is served. */
  dist?: string;
  /** Periodically invites checked-in workers to orders. */
  autoOfferOrders?: boolean;
  /** Suppresses logging, such as one-time codes. */
  quiet?: boolean;
};

export type Backend = {
  url: string;
  /**
   * The port really bound, which can be higher than the one asked for.
   */
  port: number;
  /**
   * The same object that the routes use, so a caller can inspect or change state without a
   * request.
   */
  world: World;
  close: () => Promise<void>;
};

const LOOPBACK = '127.0.0.1';
/**
 * Applied only together with `autoOfferOrders`. Otherwise the delay that the world came with stays
 * in force.
 */
const CUSTOMER_DELAY_MS = 2500;
const megabyte = 1024 * 1024;

export async function startBackend(options: BackendOptions = {}): Promise<Backend> {
  const { host = LOOPBACK } = options;
  // The check depends on the bound host: a loopback host admits only what `isFromThisMachine`
  // accepts, any other host admits every request. It goes to both the gate and the sockets,
  // because upgrade requests do not pass through Fastify's hooks.
  const admits = isLoopback(host) ? isFromThisMachine : () => true;
  const world = createWorld();
  // The body limit replaces Fastify's default of 1 MiB, which would refuse larger uploads with a
  // 413. Forced closing keeps idle keep-alive connections from delaying `close`.
  const app = Fastify({
    bodyLimit: 50 * megabyte,
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    // A batch reference lists all of its task ids.
    routerOptions: { maxParamLength: 2000 },
  });
  installBodyParsers(app);
  installGate(app, world, admits);
  // Quiet mode swaps in a function that does nothing, so the routes that log need no check of
  // their own.
  const log = options.quiet ? () => {} : console.log;
  authRoutes(app, world, log);
  profileRoutes(app, world);
  accountRoutes(app, world);
  onboardingRoutes(app, world);
  storeSuggestionRoutes(app, world);
  graphqlRoutes(app, world);
  actionRoutes(app, world);
  controlTowerRoutes(app, world);
  trackerRoutes(app, world);
  formRoutes(app, world);
  productRoutes(app, world);
  orderRoutes(app, world, log);
  addressRoutes(app, world);
  orderStatusRoutes(app, world);
  checkoutRoutes(app, world);
  clientAppRoutes(app, world);
  transportDocumentRoutes(app, world);
  fileRoutes(app, world);
  courseRoutes(app, world);
  noticeRoutes(app, world);
  referralRoutes(app, world);
  supportChatRoutes(app, world);
  pageRoutes(app, world);
  countryPageRoutes(app);
  rankingRoutes(app, world);
  shiftRoutes(app, world);
  walletRoutes(app, world);
  flagRoutes(app, world);
  tileRoutes(app);
  navigationRoutes(app);
  scoringRoutes(app, world);
  customerRoutes(app, world);
  vendorRoutes(app, world);
  pushRoutes(app, world);
  // The sockets attach to Fastify's underlying HTTP server, which exists before it listens. They
  // must be set up before the simulation routes, which receive `sockets.drop`.
  const sockets = serveSockets(app.server, world, admits);
  // Open sockets would block shutdown.
  app.addHook('preClose', async () => sockets.drop());
  devRoutes(app, world);
  simulationRoutes(app, world, sockets.drop);
  // Tied to closing the app, so customers do not keep acting on the world after the server has
  // gone.
  app.addHook('onClose', async () => world.customers.stop());
  if (options.autoOfferOrders) {
    world.customers.delayMs = CUSTOMER_DELAY_MS;
    // `offerOrders` returns its own stop function, which the hook calls so that the offers end
    // with the server.
    const stop = offerOrders(world);
    app.addHook('onClose', async () => stop());
  }
  if (options.dist) {
    // Imported lazily: unit tests need only the API.
    const { serveWebApp } = await import('./http/webApp');
    // The video routes are registered only along with the web build, so an API-only backend lacks
    // them.
    const { videoRoutes } = await import('./routes/vendors/videos');
    videoRoutes(app);
    serveWebApp(app, options.dist);
  }

  // This comes last because Fastify accepts no further routes or hooks once it is listening.
  const port = await listen(app, host, options.port ?? 0);
  const name = [LOOPBACK, '0.0.0.0', '::'].includes(host) ? 'localhost' : host;
  return { url: `http://${name}:${port}`, port, world, close: () => app.close() };
}

/** Parses JSON bodies, allowing empty ones. Every other content type becomes a Buffer. */
function installBodyParsers(app: FastifyInstance) {
  // Fastify's built-in text parser would otherwise take precedence over the catch-all below and
  // deliver plain text as a string instead of a Buffer.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, body, done) => {
    // Fastify's own JSON parser answers an empty body with an error. Here the handler sees an
    // undefined body instead.
    if (!body.length) return done(null, undefined);
    try {
      done(null, JSON.parse(body.toString()));
    } catch {
      // Fastify takes the response status from `statusCode`. Without it, malformed JSON would be
      // reported as a 500.
      done(Object.assign(new Error('The body is no JSON'), { statusCode: 400 }));
    }
  });
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));
}

const isPortTaken = (error: unknown) => (error as NodeJS.ErrnoException).code === 'EADDRINUSE';

/** A port that is free on IPv4 is no use if "localhost" resolves to another process on IPv6. */
const isTakenOnIpv6 = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer();
    // Only a port in use counts as taken. On a machine without IPv6 the probe fails with another
    // code, which gives false, and the port stays usable.
    probe.once('error', (error) => resolve(isPortTaken(error)));
    // Resolves only after the probe has closed, since its own hold on the port could otherwise
    // make the real `listen` fail.
    probe.listen(port, '::1', () => probe.close(() => resolve(false)));
  });

/**
 * Tries ports upwards from `firstPort` until one binds, and returns the one that did. With 4000 in
 * use and 4001 free, the result is 4001.
 */
async function listen(app: FastifyInstance, host: string, firstPort: number): Promise<number> {
  for (let port = firstPort; ; port += 1) {
    // Port 0 needs no probe, because the system picks the number during `listen`.
    if (port !== 0 && (await isTakenOnIpv6(port))) continue;
    try {
      await app.listen({ port, host });
      // The real port is read back from the server, as `port` is still 0 when the system chose it.
      // The type check is needed because `address()` can also give a string or null.
      const address = app.server.address();
      return typeof address === 'object' && address ? address.port : port;
    } catch (error) {
      // Errors other than a port in use are thrown at once. Starting from 4000, an in-use error on
      // port 4100 is thrown too instead of leading to another try.
      if (!isPortTaken(error) || port >= firstPort + 100) throw error;
    }
  }
}
