import axios, {
  type AxiosResponse,
  type AxiosStatic,
  type InternalAxiosRequestConfig,
  isAxiosError,
} from 'axios';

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

const defaultAdapter = axios.defaults.adapter;

axios.defaults.adapter = async (config) => {
  const request = send(config);
  await request.catch(() => {});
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
