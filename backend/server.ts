import { networkInterfaces } from 'node:os';
import Fastify, { type FastifyInstance } from 'fastify';
import { installGate } from './http/gate';
import { actionRoutes } from './routes/actions';
import { authRoutes } from './routes/auth';
import { controlTowerRoutes } from './routes/controlTower';
import { countryPageRoutes } from './routes/countryPages';
import { courseRoutes } from './routes/courses';
import { devRoutes } from './routes/dev';
import { fileRoutes } from './routes/files';
import { flagRoutes } from './routes/flags';
import { formRoutes } from './routes/forms';
import { graphqlRoutes } from './routes/graphql';
import { orderRoutes } from './routes/orders';
import { pageRoutes } from './routes/pages';
import { profileRoutes } from './routes/profile';
import { pushRoutes } from './routes/push';
import { rankingRoutes } from './routes/ranking';
import { simulationRoutes } from './routes/simulate';
import { tileRoutes } from './routes/tiles';
import { trackerRoutes } from './routes/tracker';
import { vendorRoutes } from './routes/vendors';
import { serveSockets } from './sockets/server';
import { offerOrders } from './world/orderStream';
import { createWorld, type World } from './world/world';

export type BackendOptions = {
  /** 0 takes any free port; a taken one moves on to the next. */
  port?: number;
  /** Folder of the exported browser app; without it only the backend is served. */
  dist?: string;
  /** Orders are offered without being asked for, as in a shop on a busy day. */
  autoOfferOrders?: boolean;
  /** Without it, one-time codes and the like are printed in the terminal. */
  quiet?: boolean;
};

export type Backend = {
  url: string;
  port: number;
  world: World;
  close: () => Promise<void>;
};

const megabyte = 1024 * 1024;

export async function startBackend(options: BackendOptions = {}): Promise<Backend> {
  const world = createWorld();
  const app = Fastify({
    bodyLimit: 50 * megabyte,
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    // The reference of a batch names all of its tasks.
    routerOptions: { maxParamLength: 2000 },
  });
  installBodyParsers(app);
  installGate(app, world);
  authRoutes(app, world, options.quiet ? () => {} : console.log);
  profileRoutes(app, world);
  graphqlRoutes(app, world);
  actionRoutes(app, world);
  controlTowerRoutes(app, world);
  trackerRoutes(app, world);
  formRoutes(app, world);
  orderRoutes(app, world);
  fileRoutes(app, world);
  courseRoutes(app, world);
  pageRoutes(app, world);
  countryPageRoutes(app);
  rankingRoutes(app, world);
  flagRoutes(app, world);
  tileRoutes(app);
  vendorRoutes(app, world);
  pushRoutes(app, world);
  const sockets = serveSockets(app.server, world);
  // An open socket would hold the goodbye up.
  app.addHook('preClose', async () => sockets.drop());
  devRoutes(app, world);
  simulationRoutes(app, world, sockets.drop);
  if (options.autoOfferOrders) {
    const stop = offerOrders(world);
    app.addHook('onClose', async () => stop());
  }
  if (options.dist) {
    // Loaded when asked for: unit tests want the backend alone.
    const { serveWebApp } = await import('./http/webApp');
    const { videoRoutes } = await import('./routes/videos');
    videoRoutes(app);
    serveWebApp(app, options.dist);
  }

  const port = await listen(app, options.port ?? 0);
  return { url: `http://localhost:${port}`, port, world, close: () => app.close() };
}

/** JSON where the caller says so, also without a body; everything else as bytes. */
function installBodyParsers(app: FastifyInstance) {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, body, done) => {
    if (!body.length) return done(null, undefined);
    try {
      done(null, JSON.parse(body.toString()));
    } catch {
      done(Object.assign(new Error('The body is no JSON'), { statusCode: 400 }));
    }
  });
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));
}

/** On IPv4 alone the port may look free while "localhost" leads a browser to another program. */
const hasIpv6 = Object.values(networkInterfaces()).some((addresses) =>
  addresses?.some(({ family }) => family === 'IPv6'),
);

async function listen(app: FastifyInstance, firstPort: number): Promise<number> {
  for (let port = firstPort; ; port += 1) {
    try {
      await app.listen({ port, host: hasIpv6 ? '::' : '0.0.0.0' });
      const address = app.server.address();
      return typeof address === 'object' && address ? address.port : port;
    } catch (error) {
      const taken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
      if (!taken || port >= firstPort + 100) throw error;
    }
  }
}
