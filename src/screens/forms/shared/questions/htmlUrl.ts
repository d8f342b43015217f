import { k } from '@/services/config';

/** Matches "." and "..", including their percent-encoded forms. */
const isDotSegment = (part: string) => /^(\.|%2e){1,2}$/i.test(part);

/** URL of an HTML question, which never leaves the files folder. */
export function htmlUrl(path: string): string {
  const folder = `${k.api.FILES_MANAGER.replace(/\/+$/, '')}/`;
  const parts = path.split(/[\\/]+/).filter((part) => part && !isDotSegment(part));
  const url = folder + parts.join('/');
  // URL parsing drops tabs, newlines and trailing blanks, which can form new dot segments.
  return new URL(url).href.startsWith(new URL(folder).href) ? url : folder;
}
