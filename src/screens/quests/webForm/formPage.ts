import { type Quest } from '@/model/Quest';
import { absoluteUrl } from '@/platform/network/absoluteUrl';

type FormInfo = NonNullable<Quest['formInfo']>;
type Given = { questId: string; phone: string };

/**
 * The page's address, filled in with the task and its worker. Nothing for a page that is not on the
 * web: what else an address may start is not the backend's to choose.
 */
export function formAddress(
  { url, questFieldKey, phoneNumberFieldKey }: FormInfo,
  { questId, phone }: Given,
  origin: string,
): string | null {
  const address = absoluteUrl(url ?? '', origin);
  if (!/^https?:\/\//i.test(address)) return null;
  const [page = '', ...anchor] = address.split('#');
  const given = [
    [questFieldKey, questId],
    [phoneNumberFieldKey, phone],
  ].map((pair) => pair.map((text) => encodeURIComponent(text ?? '')).join('='));
  const filled = page + (page.includes('?') ? '&' : '?') + given.join('&');
  return [filled, ...anchor].join('#');
}

/** The page sets its fields up after it has loaded. */
const LOCK_DELAY_MS = 250;

/** Keeps workers from changing what was filled in, and takes away the hints beside it. */
export function lockingScript({ questFieldKey, phoneNumberFieldKey }: FormInfo): string {
  const names = JSON.stringify([phoneNumberFieldKey, questFieldKey].filter(Boolean));
  return `setTimeout(function () {
  ${names}.forEach(function (name) {
    var field = document.getElementsByName(name)[0];
    if (!field) return;
    if (field.nextSibling) field.nextSibling.textContent = '';
    field.readOnly = true;
  });
}, ${LOCK_DELAY_MS});
true;`;
}
