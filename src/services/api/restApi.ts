import axios, { type AxiosResponse } from 'axios';
import { k } from '@/services/config';
import { apiClient, postRequestApiClient, settle } from './clients';
import { rejectHtmlPage } from './responseChecks';
import { type ApiError } from './result';

export * from './clients';
export { putImage, putImageToGCP } from './uploads';

type Id = string | number;

/** For full URLs that take no user token. */
const publicClient = axios.create({ timeout: 20_000 });
publicClient.interceptors.response.use(rejectHtmlPage);

/** Keeps scanned codes, deep-link ids and search terms inside one URL segment or query value. */
const encode = (value: Id | null | undefined) => encodeURIComponent(String(value ?? ''));

/** The product and code services wrap their payload in a second `data`. */
const unwrapData = <Data>(response: AxiosResponse<{ data: Data }>) => ({
  ...response,
  data: response.data.data,
});

export const getProduct = <Product>(
  sku: Id,
  brandId: Id | null | undefined,
  storeNumber: Id | null | undefined,
  orderId: Id | null | undefined,
  storeId: Id | null | undefined,
) => {
  const url =
    `${k.api.SEARCH}${k.api.GET_PRODUCT_PATH}${encode(sku)}?brand_id=${encode(brandId)}` +
    `&store_number=${encode(storeNumber)}&order_id=${encode(orderId)}&store_id=${encode(storeId)}`;
  return settle(apiClient.get<{ data: Product }>(url).then(unwrapData), 603);
};

export const searchProducts = <Product>(term: string, brandId: Id | null | undefined) => {
  const url = `${k.api.SEARCH}?brand_id=${encode(brandId)}&term=${encode(term)}`;
  return settle(apiClient.get<{ data: Product[] }>(url).then(unwrapData), 603);
};

const SCALE_TIMEOUT_MS = 20_000;

/** The scale is a separate service and must not receive the worker's token. */
export const getScaleWeight = (params: Record<string, Id | null | undefined>) =>
  settle(
    axios.get<{ kg?: number; error?: string } | null>(k.api.SCALE, {
      params,
      timeout: SCALE_TIMEOUT_MS,
    }),
    603,
  );

/** Validates the cashier's PIN; a wrong one gets a 400. */
export const validateToken = (taskId: Id, pin: number) => {
  const url = k.api.VALIDATE_TOKEN(taskId);
  return settle(
    apiClient.post<{ status?: unknown }>(url, { token: pin }, { credentialEndpoint: url }),
    603,
  );
};

type Settled<Data> =
  { data: Data; error: null; traceId: string } | { data: null; error: ApiError; traceId: string };

/** These services do not trace failed requests, so the trace id would be useless. */
async function untraced<Data>(request: Promise<AxiosResponse<Data>>): Promise<Settled<Data>> {
  const result = await settle(request, 603);
  return result.error ? { ...result, traceId: 'n/a' } : result;
}

export async function sendPickingEvents(events: object) {
  const request = apiClient.post<{ data: unknown }>(k.api.PICKING_EVENTS, events);
  const { data, ...result } = await untraced(request.then(unwrapData));
  return { pickingEventsdata: data, ...result };
}

export type ReportReason = { id: Id; value: string };

/** The reasons for reporting a product. */
export const getOptionsReportProduct = () =>
  untraced(apiClient.get<ReportReason[]>(k.api.OPTIONS_REPORT_PRODUCT));

const delivery = (userId: Id, taskId: Id) => ({ key: { user_id: userId, quest_id: taskId } });

/** Generates the delivery code that the customer gives the courier. */
export const generateCode = (userId: Id, taskId: Id) =>
  untraced(
    apiClient
      .post<{ data: unknown }>(k.api.GENERATE_CODE, delivery(userId, taskId))
      .then(unwrapData),
  );

export const verifyCode = (userId: Id, taskId: Id, code: Id) =>
  untraced(
    apiClient
      .post<{ data: { valid?: boolean } }>(
        k.api.VERIFY_CODE,
        { ...delivery(userId, taskId), code },
        { credentialEndpoint: k.api.VERIFY_CODE },
      )
      .then(unwrapData),
  );

export const resendCode = (userId: Id, taskId: Id) =>
  untraced(
    apiClient
      .post<{ data: { limit_reached?: boolean } }>(k.api.RESEND_CODE, delivery(userId, taskId))
      .then(unwrapData),
  );

/** A worker's online courses; `group` is the kind of `groupId`, such as "brands". */
export const getCourses = <Courses>(group: string, groupId: Id, userId: Id) => {
  const url =
    `${k.api.API_BASE_URL}training/${encode(group)}/${encode(groupId)}` +
    `/users/${encode(userId)}/courses`;
  return settle(
    publicClient.get<Courses>(`${url}?token=${encode(k.servicesKeys.EDUME_TOKEN)}`, {
      credentialEndpoint: url,
    }),
    603,
  );
};

/** The training catalogue of a country. */
export const getTargets = <Targets>(country: string) =>
  settle(
    publicClient.get<Targets>(`${k.api.KELO_BASE_URL}/training/targets?country=${encode(country)}`),
    603,
  );

/** A brand's onboarding configuration. */
export const getStoreConfig = <Config>(brandId: Id) =>
  settle(
    publicClient.get<Config>(`${k.api.KELO_BASE_URL}/onboarding-config/${encode(brandId)}`),
    603,
  );

/** Short, because the restart after an automatic check-out waits for the notification. */
const NOTIFICATION_TIMEOUT_MS = 10_000;

/** Sends a push to the worker's own device. Also used from the headless task. */
export async function sendNotification(externalUserId: string, text: string): Promise<void> {
  const body = {
    app_id: k.servicesKeys.ONESIGNAL_APP_ID,
    contents: { en: text, es: text },
    channel_for_external_user_ids: 'push',
    include_external_user_ids: [externalUserId],
  };
  await axios
    .post(k.api.ONESIGNAL_NOTIFICATION, body, {
      headers: { Authorization: `Basic ${k.servicesKeys.ONESIGNAL}` },
      timeout: NOTIFICATION_TIMEOUT_MS,
    })
    .catch(() => {});
}

/** Sends a template message to an order's customer. */
export const sendOstrelNotification = (
  phoneNumber: string | null | undefined,
  conversationId: string,
  messageId: string,
  params: object,
  template: string,
) =>
  postRequestApiClient(k.api.OSTREL_SEND_NOTIFICATION(template), {
    phoneNumber,
    conversationId,
    messageId,
    params,
  });
