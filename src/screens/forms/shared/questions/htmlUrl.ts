import { k } from '@/services/config';

/** Matches "." and "..", including their percent-encoded forms. */
const isDotSegment = (part: string) => /^(\.|%2e){1,2}$/i.test(part);

/**
 * URL of an HTML question. Dot segments are dropped so that the path cannot escape the base URL.
 */
export function htmlUrl(path: string): string {
  const parts = path.split(/[\\/]+/).filter((part) => part && !isDotSegment(part));
  return `${k.api.FILES_MANAGER.replace(/\/+$/, '')}/${parts.join('/')}`;
}
