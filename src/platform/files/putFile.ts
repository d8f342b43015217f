import axios from 'axios';
import { files } from '@/platform/files/files';

/** What came back; `hasAnswered` is false when nothing did, and the status then mostly 0. */
export type Answer = { status: number; text: string; hasAnswered: boolean };

/**
 * Sends a file's bytes to an address, and gives up when nothing moves any more. Only a file that
 * cannot be read makes it throw.
 */
export async function putFile(
  url: string,
  uri: string,
  fileType: string,
  idleMs: number,
): Promise<Answer> {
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
    return { status, text: data, hasAnswered: true };
  } catch (failure) {
    const text = failure instanceof Error ? failure.message : String(failure);
    return { status: 0, text, hasAnswered: false };
  } finally {
    clearTimeout(timer);
  }
}
