import { putFile } from '@/platform/files/putFile';
import { k } from '@/services/config';
import { apiClient } from './httpClients';
import { type ApiError, errorHandler } from './result';
import { settle } from './settle';

/** An upload on which nothing moves for this long is given up: the worker has to go on. */
const IDLE_MS = 60_000;

type Image = { uri: string; fileType: string; metadata: object };
type SignedAddress = { url: string; id: string };

const askAddress = (path: string, body: object, fallbackCode: number) =>
  settle(apiClient.post<SignedAddress>(path, body, { credentialEndpoint: path }), fallbackCode);

/** The signed address opens the file to everybody, so no error names it. */
async function upload(
  address: string,
  { uri, fileType }: Image,
  fallbackCode: number,
): Promise<ApiError | null> {
  try {
    const { status, text, hasResponse } = await putFile(address, uri, fileType, IDLE_MS);
    if (hasResponse && status >= 200 && status < 300) return null;
    const kind = hasResponse ? 'Response' : 'Request';
    return {
      statusCode: status,
      statusText: `${kind} S3 (${status})`,
      raw: { message: text, type: hasResponse ? 'response' : 'request' },
    };
  } catch (failure) {
    return errorHandler(failure, fallbackCode);
  }
}

/** Uploads a photo or signature; `data` is the id of the file. */
export async function putImage(image: Image) {
  const { fileType, metadata } = image;
  const asked = await askAddress(
    k.api.PRE_SIGNED_URL,
    { fileSource: 'USER', fileType, metadata },
    601,
  );
  if (asked.error) return asked;
  const error = await upload(asked.data.url, image, 601);
  return error
    ? { data: null, error, traceId: 'n/a' }
    : { data: asked.data.id, error: null, traceId: 'n/a' };
}

const sizes = [
  { name: 'SMALL', height: 300, width: 300 },
  { name: 'MEDIUM', height: 500, width: 500 },
  { name: 'LARGE', height: 800, width: 800 },
];

/** Uploads a picture that others will open by its address, such as one of the customer chat. */
export async function putImageToGCP(image: Image & { fileSource: string }) {
  const { fileType, metadata, fileSource } = image;
  const asked = await askAddress(
    k.api.BULK_CSV_GET_SIGNED_URL,
    { fileSource, fileType, age: 30, metadata: { ...metadata, expiration_time: 3600, sizes } },
    701,
  );
  if (asked.error) return asked;
  const { url, id } = asked.data;

  const error = await upload(url, image, 702);
  if (error) return { data: null, error, traceId: 'n/a' };

  const path = k.api.BULK_CSV_GET_GET_URL(id);
  const found = await settle(apiClient.get<{ url: string }>(path), 703);
  if (found.error) return { ...found, traceId: 'n/a' };
  return { id, url: found.data.url, error: null, traceId: 'n/a' };
}
