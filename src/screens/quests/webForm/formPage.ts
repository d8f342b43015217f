import { type Quest } from '@/model/Quest';
import { absoluteUrl } from '@/platform/network/absoluteUrl';

type FormInfo = NonNullable<Quest['formInfo']>;
type Prefill = { questId: string; phone: string };

/**
 * The form's URL, prefilled with the task id and phone number. Returns null unless it is http(s):
 * the backend must not be able to launch other schemes.
 */
export function formUrl(
  { url, questFieldKey, phoneNumberFieldKey }: FormInfo,
  { questId, phone }: Prefill,
  origin: string,
): string | null {
  const fullUrl = absoluteUrl(url ?? '', origin);
  if (!/^https?:\/\//i.test(fullUrl)) return null;
  const [page = '', ...anchor] = fullUrl.split('#');
  const query = [
    [questFieldKey, questId],
    [phoneNumberFieldKey, phone],
  ].map((pair) => pair.map((text) => encodeURIComponent(text ?? '')).join('='));
  const filled = page + (page.includes('?') ? '&' : '?') + query.join('&');
  return [filled, ...anchor].join('#');
}

/** The page creates its fields after it has loaded. */
const LOCK_DELAY_MS = 250;

/** A script that makes the prefilled fields read-only and clears their hints. */
export function lockFieldsScript({ questFieldKey, phoneNumberFieldKey }: FormInfo): string {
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
