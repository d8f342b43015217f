import axios from 'axios';
import { files } from '@/platform/files/files';

/** When no response arrived, `hasResponse` is false and `status` is 0. */
export type PutFileResult = { status: number; text: string; hasResponse: boolean };

/**
 * Uploads a file with PUT, and aborts after `idleMs` without progress. Throws only if the file
 * cannot be read.
 */
export async function putFile(
  url: string,
  uri: string,
  fileType: string,
  idleMs: number,
): Promise<PutFileResult> {
  const body = await files.requestBody(uri);
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const keepAlive = () => {
    clearTimeout(timer);
    timer = setTimeout(() => abort.abort(), idleMs);
  };
  try {
    keepAlive();
    const { status, data } = await axios.put<string>(url, body, {
      headers: { 'Content-Type': fileType },
      transformRequest: (file: unknown) => file,
      transformResponse: (text: string) => text,
      responseType: 'text',
      maxBodyLength: Infinity,
      validateStatus: () => true,
      onUploadProgress: keepAlive,
      signal: abort.signal,
    });
    return { status, text: data, hasResponse: true };
  } catch (failure) {
    const text = failure instanceof Error ? failure.message : String(failure);
    return { status: 0, text, hasResponse: false };
  } finally {
    clearTimeout(timer);
  }
}
