/** Undefined for anything but a web URL: all other schemes share the opaque origin "null". */
function parseWebUrl(text: string): URL | undefined {
  try {
    return /^https?:\/\//i.test(text) ? new URL(text) : undefined;
  } catch {
    return undefined;
  }
}

export function isSameOrigin(first: string, second: string): boolean {
  const origin = parseWebUrl(first)?.origin;
  return origin !== undefined && origin === parseWebUrl(second)?.origin;
}

/** Same origin and path; the query and fragment may differ. */
export const isSamePage = (first: string, second: string): boolean =>
  isSameOrigin(first, second) && new URL(first).pathname === new URL(second).pathname;
