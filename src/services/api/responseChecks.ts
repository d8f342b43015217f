import { AxiosError, type AxiosResponse } from 'axios';
import { isRecord } from '@/lib/isRecord';
import { type ApiResult, errorHandler } from './result';

/**
 * What may precede the first tag: a byte order mark, which is whitespace unless the page was decoded
 * as Latin-1, the XML declaration and comments.
 */
const PROLOG = /^(\s|\u00EF\u00BB\u00BF|<\?[^>]*>|<!--[^]*?-->)+/;

/** The first tag of a page, which may leave out `html`. XML of a service has another. */
const FIRST_TAG = /^<(!doctype html|html|head|meta|title|script|body)\b/i;

export const isHtmlPage = (body: unknown): boolean =>
  typeof body === 'string' && FIRST_TAG.test(body.replace(PROLOG, ''));

/**
 * A gateway or captive portal may send its own page with a 2xx. Whether the service got the request
 * is then unknown, so this fails like a request that had no response.
 */
export function rejectHtmlPage<Data>(response: AxiosResponse<Data>): AxiosResponse<Data> {
  const { data, config } = response;
  if (!isHtmlPage(data)) return response;
  throw new AxiosError('Unexpected HTML page', AxiosError.ERR_BAD_RESPONSE, config, { status: 0 });
}

/** Turns a success whose body fails `isValid` into a failure. */
export function requireValidBody<Data>(
  result: ApiResult<Data>,
  isValid: (body: unknown) => boolean,
): ApiResult<Data> {
  if (result.error || isValid(result.data)) return result;
  const error = errorHandler(new Error('Unreadable response'), 0);
  return { data: null, error, traceId: result.traceId };
}

/** A check for `requireValidBody`: the body is an object in which this field is not empty. */
export const hasField = (field: string) => (body: unknown) => isRecord(body) && !!body[field];

/** A form may have no questions, but a response without any of the lists is not a form. */
export const isFormSchema = (body: unknown) =>
  isRecord(body) &&
  [body.header_questions, body.questions, body.footer_questions].some(Array.isArray);
