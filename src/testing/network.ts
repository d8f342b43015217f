import axios, { type AxiosStatic, isAxiosError } from 'axios';

// A Jest setup file: an axios client copies the default adapter when it is created, and the app
// creates its clients and their addresses at import time, before any backend has a port.

let backendUrl: string | undefined;

/** Sends all axios requests to this backend, whatever host they name. */
export function routeRequestsTo(url: string | undefined): void {
  backendUrl = url;
}

const defaultAdapter = axios.defaults.adapter;

axios.defaults.adapter = async (config) => {
  if (!backendUrl) return axios.getAdapter(defaultAdapter)(config);
  // The build that React Native resolves has no adapter that works in Node.js.
  const send = jest.requireActual<AxiosStatic>('axios/dist/node/axios.cjs').getAdapter('http');
  const url = axios.getUri(config).replace(/^https?:\/\/[^/]+/, backendUrl);
  try {
    const response = await send({ ...config, url, baseURL: '', params: null, proxy: false });
    return { ...response, config };
  } catch (error) {
    // Interceptors retry with the config of the error.
    if (isAxiosError(error)) error.config = config;
    throw error;
  }
};
