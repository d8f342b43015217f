import axios, {
  type AxiosResponse,
  type AxiosStatic,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';
import { pause } from '@/lib/pause';

// A Jest setup file: an axios client copies the default adapter when it is created, and the app
// creates its clients and their addresses at import time, before any backend has a port.

let backendUrl: string | undefined;

/** Sends all axios requests to this backend, whatever host they name. */
export function routeRequestsTo(url: string | undefined): void {
  backendUrl = url;
}

let areResponsesDropped = false;

/**
 * Call at the end of a test file. The app does not wait for every request, and a response that arrives
 * while the worker runs the next file would fail that one.
 */
export function dropResponses(): void {
  areResponsesDropped = true;
}

const running = new Set<Promise<unknown>>();

/** Enough for what the app does between two requests, such as reading from storage. */
const QUIET_TURNS = 10;
/** Then the test has told the backend to leave a request unanswered. */
const STUCK_TURNS = 300;

/**
 * Waits for the running requests, and for those that the app sends after their responses. It needs real
 * timers, and counts turns of the event loop: a time limit would depend on the machine.
 */
export async function requestsSettled(): Promise<void> {
  let [quietTurns, stuckTurns] = [0, 0];
  while (quietTurns < QUIET_TURNS && stuckTurns < STUCK_TURNS) {
    const requests = [...running];
    await Promise.race([...requests, pause(requests.length ? 10 : 0)]);
    const areStuck = requests.length > 0 && requests.every((request) => running.has(request));
    quietTurns = requests.length ? 0 : quietTurns + 1;
    stuckTurns = areStuck ? stuckTurns + 1 : 0;
  }
}

const defaultAdapter = axios.defaults.adapter;

axios.defaults.adapter = async (config) => {
  const request = send(config);
  const settled: Promise<unknown> = request.catch(() => {});
  running.add(settled);
  await settled;
  running.delete(settled);
  return areResponsesDropped ? new Promise(() => {}) : request;
};

async function send(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  if (!backendUrl) return axios.getAdapter(defaultAdapter)(config);
  // The build that React Native resolves has no adapter that works in Node.js.
  const adapter = jest.requireActual<AxiosStatic>('axios/dist/node/axios.cjs').getAdapter('http');
  const url = axios.getUri(config).replace(/^https?:\/\/[^/]+/, backendUrl);
  try {
    const response = await adapter({ ...config, url, baseURL: '', params: null, proxy: false });
    return { ...response, config };
  } catch (error) {
    // Interceptors retry with the config of the error.
    if (isAxiosError(error)) error.config = config;
    throw error;
  }
}
