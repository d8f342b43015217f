/** The browser may still be reading the blob after `click()` returns. */
const REVOKE_DELAY_MS = 60_000;

/** Saves a blob URL as a file, and then releases it. */
export function download(blobUrl: string, fileName: string) {
  const link = document.createElement('a');
  link.href = blobUrl;
  link.download = fileName;
  link.click();
  setTimeout(() => URL.revokeObjectURL(blobUrl), REVOKE_DELAY_MS);
}
