import { putFile, type PutFileResult } from '@/platform/files/putFile';
import { k } from '@/services/config';
import { apiClient } from './httpClients';
import { hasField, isHtmlPage, requireValidBody } from './responseChecks';
import { type ApiError, errorHandler } from './result';
import { settle } from './settle';

/** An upload that makes no progress for this long is aborted. */
const IDLE_TIMEOUT_MS = 60_000;

type Image = { uri: string; fileType: string; metadata: object };
type SignedUrl = { url: string; id: string };

async function requestSignedUrl(path: string, body: object, fallbackCode: number) {
  const request = apiClient.post<SignedUrl>(path, body, { credentialEndpoint: path });
  return requireValidBody(await settle(request, fallbackCode), hasField('url'));
}

const kindOf = ({ hasResponse }: PutFileResult) => (hasResponse ? 'Response' : 'Request');

const describeS3Failure = (failure: PutFileResult) => `${kindOf(failure)} S3 (${failure.status})`;

/** In the format of `errorHandler`. A response body is left out, as it may quote the signed URL. */
const describeFailure = (failure: PutFileResult) =>
  `${kindOf(failure)}: ${failure.hasResponse ? 'Upload rejected' : failure.text} (${failure.status})`;

/** Stands for a 2xx with a page from a gateway or captive portal: the storage did not respond. */
const htmlPage: PutFileResult = { status: 0, text: 'Unexpected HTML page', hasResponse: false };

/** Anyone with the signed URL can access the file, so it is kept out of errors. */
async function upload(
  signedUrl: string,
  { uri, fileType }: Image,
  fallbackCode: number,
  describe: (failure: PutFileResult) => string,
): Promise<ApiError | null> {
  try {
    const response = await putFile(signedUrl, uri, fileType, IDLE_TIMEOUT_MS);
    const isSuccess = response.hasResponse && response.status >= 200 && response.status < 300;
    if (isSuccess && !isHtmlPage(response.text)) return null;
    const result = isSuccess ? htmlPage : response;
    const { status, text, hasResponse } = result;
    return {
      statusCode: status,
      statusText: describe(result),
      raw: { message: text, type: hasResponse ? 'response' : 'request' },
    };
  } catch (failure) {
    return errorHandler(failure, fallbackCode);
  }
}

/** Uploads a photo or signature; `data` is the id of the file. */
export async function putImage(image: Image) {
  const { fileType, metadata } = image;
  const signed = await requestSignedUrl(
    k.api.PRE_SIGNED_URL,
    { fileSource: 'USER', fileType, metadata },
    601,
  );
  if (signed.error) return signed;
  const error = await upload(signed.data.url, image, 601, describeS3Failure);
  return error
    ? { data: null, error, traceId: 'n/a' }
    : { data: signed.data.id, error: null, traceId: 'n/a' };
}

const sizes = [
  { name: 'SMALL', height: 300, width: 300 },
  { name: 'MEDIUM', height: 500, width: 500 },
  { name: 'LARGE', height: 800, width: 800 },
];

/** Uploads an image that others open by URL, such as a photo in the customer chat. */
export async function putImageToGCP(image: Image & { fileSource: string }) {
  const { fileType, metadata, fileSource } = image;
  const signed = await requestSignedUrl(
    k.api.BULK_CSV_GET_SIGNED_URL,
    { fileSource, fileType, age: 30, metadata: { ...metadata, expiration_time: 3600, sizes } },
    701,
  );
  if (signed.error) return signed;
  const { url, id } = signed.data;

  const error = await upload(url, image, 702, describeFailure);
  if (error) return { data: null, error, traceId: 'n/a' };

  const path = k.api.BULK_CSV_GET_GET_URL(id);
  const download = await settle(apiClient.get<{ url: string }>(path), 703);
  if (download.error) return { ...download, traceId: 'n/a' };
  return { id, url: download.data.url, error: null, traceId: 'n/a' };
}
