/*
 * Sets up the shared axios clients, which differ in base URL, timeout and the interceptors
 * attached to them. Token and language are read per request, so a new login or language applies
 * without rebuilding a client. The order of registration matters: the refresh gate goes on after
 * the token interceptor, and the HTML check goes on last.
 */
import axios, { type AxiosInstance } from 'axios';
import { getLanguage, tableCodeOf } from '@/locales/language';
import { k } from '@/services/config';
import { getAccessToken } from '@/services/storage/storage';
import { addRefreshGate } from './refreshGate';
import { rejectHtmlPage } from './responseChecks';
import { refreshToken } from './tokenRefresh';

const json = 'application/json';

/** The language that the backend should localise its responses in. */
export const languageCode = () => tableCodeOf(getLanguage());

function addToken(client: AxiosInstance): void {
  client.interceptors.request.use((config) => {
    config.headers.set('Authorization', `Bearer ${getAccessToken()}`);
    return config;
  });
}

function addLanguage(client: AxiosInstance): void {
  client.interceptors.request.use((config) => {
    config.headers.set('Language-Code', languageCode());
    return config;
  });
}

/** The worker's profile, settings, sign-up and bank account. */
export const baseClient = axios.create({
  baseURL: k.api.BASE_URL,
  timeout: 30_000,
  headers: { Accept: json, 'Content-Type': json },
});
addLanguage(baseClient);
addToken(baseClient);
// If this came before `addToken`, a request held back by a refresh would already carry the old
// token.
addRefreshGate(baseClient, refreshToken);

/** Tasks, orders and payments. */
export const apiClient = axios.create({
  baseURL: k.api.API_BASE_URL,
  timeout: 20_000,
  headers: { 'Content-Type': json },
});
addToken(apiClient);
addRefreshGate(apiClient, refreshToken);

/** The in-house Kelo service; it takes no user token. */
export const keloClient = axios.create({
  baseURL: k.api.KELO_BASE_URL,
  timeout: 10_000,
  headers: { 'Content-Type': json },
});
addLanguage(keloClient);

// Response interceptors run in the order they were added, so the gate handles a 401 before this
// check sees the retried response.
for (const client of [baseClient, apiClient, keloClient]) {
  client.interceptors.response.use(rejectHtmlPage);
}
