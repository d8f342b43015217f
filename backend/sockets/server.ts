/*
 * Accepts WebSocket upgrades on the backend's HTTP server and ties each connection to a worker.
 * The path selects a set of channel handlers and the query identifies the worker. An accepted
 * client joins `world.connections`, through which other code can reach it, and leaves that set
 * when its socket closes.
 */
import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import type { Admission } from '../http/gate';
import { bases, paths } from '../paths';
import type { Worker } from '../world/workers';
import type { World } from '../world/world';
import { commsChannels } from './comms';
import { controlTowerChannels } from './controlTower';
import { type ChannelHandlers, PhoenixConnection } from './phoenix';

/**
 * Maps each path to a factory, since handlers are made anew for the worker of each connection.
 */
const endpoints: Record<string, (world: World, worker: Worker) => ChannelHandlers> = {
  [`${bases.api}/${paths.CONTROL_TOWER_WS}/websocket`]: controlTowerChannels,
  '/comms/socket/websocket': commsChannels,
};

/** Both sockets authenticate with the worker's token in the query string. */
export function serveSockets(server: Server, world: World, admits: Admission) {
  // With `noServer` the library waits for `handleUpgrade`, which leaves room for the checks below.
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request: IncomingMessage, connection: Duplex, head: Buffer) => {
    // `request.url` holds only a path and query, so `URL` needs a base. Its host plays no part
    // here.
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost');
    const channels = endpoints[pathname];
    const worker = world.sessions.workerOf(searchParams.get('token') ?? '');
    // Either spelling of the parameter is accepted, and it must match the owner of the token.
    const userId = searchParams.get('userId') ?? searchParams.get('user_id');
    // Admission is checked first, so a refused page gets a 403 whether or not the path exists.
    if (!admits(request.headers)) return rejectUpgrade(connection, '403 Forbidden');
    if (!channels) return rejectUpgrade(connection, '404 Not Found');
    if (!worker || worker.profile.userId !== userId)
      return rejectUpgrade(connection, '403 Forbidden');
    if (world.socketsDown) return rejectUpgrade(connection, '503 Service Unavailable');
    sockets.handleUpgrade(request, connection, head, (socket) => {
      const client = new PhoenixConnection(socket, channels(world, worker));
      world.connections.add(client);
      socket.on('close', () => world.connections.delete(client));
    });
  });
  return {
    /** Terminates every connection, simulating network loss. */
    drop: () => sockets.clients.forEach((socket) => socket.terminate()),
  };
}

function rejectUpgrade(connection: Duplex, status: string) {
  // An upgrade event comes with a raw stream and no response object, so the HTTP answer is written
  // by hand, ending in the blank line that closes the headers.
  connection.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
}
