import axios, { type AxiosResponse } from 'axios';
import { k } from '@/services/config';
import { apiClient, postRequestApiClient, settle } from './clients';
import { type ApiError } from './result';

export * from './clients';
export { putImage, putImageToGCP } from './uploads';

type Id = string | number;

/** Scanned codes, ids of links and typed words stay one segment or value of an address. */
const part = (value: Id | null | undefined) => encodeURIComponent(String(value ?? ''));

/** The services of products and codes wrap their answer once more. */
const inner = <Data>(response: AxiosResponse<{ data: Data }>) => ({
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
    `${k.api.SEARCH}${k.api.GET_PRODUCT_PATH}${part(sku)}?brand_id=${part(brandId)}` +
    `&store_number=${part(storeNumber)}&order_id=${part(orderId)}&store_id=${part(storeId)}`;
  return settle(apiClient.get<{ data: Product }>(url).then(inner), 603);
};

export const searchProducts = <Product>(term: string, brandId: Id | null | undefined) => {
  const url = `${k.api.SEARCH}?brand_id=${part(brandId)}&term=${part(term)}`;
  return settle(apiClient.get<{ data: Product[] }>(url).then(inner), 603);
};

/** The cashier's PIN; a wrong one is refused with 400. */
export const validateToken = (taskId: Id, pin: number) => {
  const url = k.api.VALIDATE_TOKEN(taskId);
  return settle(
    apiClient.post<{ status?: unknown }>(url, { token: pin }, { credentialEndpoint: url }),
    603,
  );
};

type Settled<Data> =
  { data: Data; error: null; traceId: string } | { data: null; error: ApiError; traceId: string };

/** These services write no trace of a refusal, so its id would lead nowhere. */
async function untraced<Data>(request: Promise<AxiosResponse<Data>>): Promise<Settled<Data>> {
  const result = await settle(request, 603);
  return result.error ? { ...result, traceId: 'n/a' } : result;
}

export async function sendPickingEvents(events: object) {
  const request = apiClient.post<{ data: unknown }>(k.api.PICKING_EVENTS, events);
  const { data, ...result } = await untraced(request.then(inner));
  return { pickingEventsdata: data, ...result };
}

export type ReportReason = { id: Id; value: string };

/** Why a product may be reported. */
export const getOptionsReportProduct = () =>
  untraced(apiClient.get<ReportReason[]>(k.api.OPTIONS_REPORT_PRODUCT));

const delivery = (userId: Id, taskId: Id) => ({ key: { user_id: userId, quest_id: taskId } });

/** Issues the code that the customer tells the courier. */
export const generateCode = (userId: Id, taskId: Id) =>
  untraced(
    apiClient.post<{ data: unknown }>(k.api.GENERATE_CODE, delivery(userId, taskId)).then(inner),
  );

export const verifyCode = (userId: Id, taskId: Id, code: Id) =>
  untraced(
    apiClient
      .post<{ data: { valid?: boolean } }>(
        k.api.VERIFY_CODE,
        { ...delivery(userId, taskId), code },
        { credentialEndpoint: k.api.VERIFY_CODE },
      )
      .then(inner),
  );

export const resendCode = (userId: Id, taskId: Id) =>
  untraced(
    apiClient
      .post<{ data: { limit_reached?: boolean } }>(k.api.RESEND_CODE, delivery(userId, taskId))
      .then(inner),
  );

/** A worker's online courses; `group` says what the id names, such as "brands". */
export const getCourses = <Courses>(group: string, groupId: Id, userId: Id) => {
  const url =
    `${k.api.API_BASE_URL}training/${part(group)}/${part(groupId)}` +
    `/users/${part(userId)}/courses`;
  return settle(
    axios.get<Courses>(`${url}?token=${part(k.servicesKeys.EDUME_TOKEN)}`, {
      credentialEndpoint: url,
    }),
    603,
  );
};

/** What the training catalogue offers in a country. */
export const getTargets = <Targets>(country: string) =>
  settle(
    axios.get<Targets>(`${k.api.KELO_BASE_URL}/training/targets?country=${part(country)}`),
    603,
  );

/** How a brand's workers are taken on. */
export const getStoreConfig = <Config>(brandId: Id) =>
  settle(axios.get<Config>(`${k.api.KELO_BASE_URL}/onboarding-config/${part(brandId)}`), 603);

/** A push to one worker's own device, also when the app runs without its interface. */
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
    })
    .catch(() => {});
}

/** A message to the customer of an order. */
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
