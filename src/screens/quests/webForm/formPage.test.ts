/*
 * Checks the address that `formUrl` builds and the script that `lockFieldsScript` returns. The
 * script is not compared as text but run in a separate Node context against a small fake page, so
 * the tests see its effect on the fields.
 */
import { runInNewContext } from 'node:vm';
import { type FormInfo } from '@/model/Quest';
import { formUrl, lockFieldsScript } from './formPage';

const keys = { questFieldKey: 'quest', phoneNumberFieldKey: 'phone' };
const prefill = { questId: '1-web', phone: '+525510000001' };
const filled = 'quest=1-web&phone=%2B525510000001';

test.each<[string, string | null]>([
  ['https://forms.test/a', `https://forms.test/a?${filled}`],
  ['https://forms.test/a?usp=1', `https://forms.test/a?usp=1&${filled}`],
  ['https://forms.test/a#page', `https://forms.test/a?${filled}#page`],
  ['/web-form', `https://app.test/web-form?${filled}`],
  ['javascript:alert(1)//https://x', null],
  ['intent://scan', null],
  ['', null],
])('the form at "%s"', (url, address) => {
  expect(formUrl({ url, ...keys } as FormInfo, prefill, 'https://app.test')).toBe(address);
});

test('escapes keys and values in the URL', () => {
  const info = { url: 'https://forms.test', questFieldKey: 'a&b', phoneNumberFieldKey: 'p' };
  const address = formUrl(info as FormInfo, { questId: 'x=1&admin=1', phone: '' }, '');
  expect(address).toBe('https://forms.test?a%26b=x%3D1%26admin%3D1&p=');
});

// The odd name closes a quoted string and then assigns to `stolen`. If the script pasted it in
// unescaped, `page.stolen` would become 1.
test('locks both fields, whatever they are called', () => {
  const odd = `'"];stolen = 1;//`;
  const field = () => ({ readOnly: false, nextSibling: { textContent: '(hint)' } });
  const fields: Record<string, ReturnType<typeof field>> = { [odd]: field(), answer: field() };
  const page = {
    stolen: 0,
    // Runs the callback at once, so the script's delay needs no waiting.
    setTimeout: (run: () => void) => run(),
    document: { getElementsByName: (name: string) => [fields[name]] },
  };
  const script = lockFieldsScript({
    questFieldKey: odd,
    phoneNumberFieldKey: 'absent',
  } as FormInfo);
  runInNewContext(script, page);
  expect(fields[odd]).toEqual({ readOnly: true, nextSibling: { textContent: '' } });
  expect(fields.answer?.readOnly).toBe(false);
  expect(page.stolen).toBe(0);
});
