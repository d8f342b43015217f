/*
 * Checks the reminders, the completion rule and the choice of client for media addresses. The
 * first two call the pure rules with small brand objects; the last replaces `get` on both HTTP
 * clients and records which one was used, so no request leaves the test.
 */
import axios from 'axios';
import { strings } from '@/locales';
import { apiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { formatCourse } from '../../shared/courses';
import { getMediaAddress } from './storeApi';
import { isTrainingComplete, remindersOf } from './storeRules';

const brand = (print_credential: boolean) => ({
  acquisition_bonus: 0,
  task_bonus: 0,
  print_credential,
});

test('reminders start with the credential, and link only entries with text and URL', () => {
  const extra = [
    { description: 'Guide', url: 'https://example.com' },
    { description: 'Shoes', url: '' },
    { description: '', url: 'https://example.com' },
  ];
  const reminders = remindersOf({ ...brand(true), audiovisual: { extra } });
  // In order: the credential, the fixed line about the lead, "Guide" with its link, "Shoes"
  // without a URL, and the entry without text. An empty string stands for a reminder without a
  // link.
  expect(reminders.map(({ link }) => link?.kind ?? '')).toEqual(['credential', '', 'url', '', '']);
  expect(remindersOf(brand(false))).toEqual([{ text: strings.youHaveYourLeadOnWpp }]);
});

test.each([
  ['no courses', [], false, false, true],
  ['a pending optional course', ['optional pending'], false, false, true],
  ['a started course', ['mandatory completed', 'mandatory started'], false, false, false],
  ['an unopened credential', ['mandatory completed'], true, false, false],
  ['an opened credential', ['mandatory completed'], true, true, true],
])('completion with %s', (_, list, needsCredential, hasOpened, expected) => {
  // Each word pair is a requirement type and a status. Going through `formatCourse` tests the real
  // mapping from status to `completed`, not a hand-made flag.
  const courses = list.map((course) => {
    const [requirement_type = '', status = ''] = course.split(' ');
    return formatCourse({ name: '', provider_module_id: 1, requirement_type, status });
  });
  expect(isTrainingComplete(courses, brand(needsCredential), hasOpened)).toBe(expected);
});

test.each([
  ['media/1', 'with'],
  [`${k.api.API_BASE_URL}media/1`, 'with'],
  ['https://cdn.example/media/1', 'without'],
  ['//cdn.example/media/1', 'without'],
  [`${new URL(k.api.API_BASE_URL).origin}@cdn.example/`, 'without'],
  ['file:///etc/hosts', 'never'],
])('the media URL %s is requested %s the token', async (url, expected) => {
  // Stays "never" if neither client is called, which is what the `file:` row expects. That row
  // also needs `getMediaAddress` to resolve in spite of the thrown error.
  let sent = 'never';
  const client = (kind: string) => async () => {
    sent = kind;
    return { data: {}, headers: {} };
  };
  // Set again for each row, because `client` closes over that row's own `sent`.
  jest.spyOn(apiClient, 'get').mockImplementation(client('with'));
  jest.spyOn(axios, 'get').mockImplementation(client('without'));
  await getMediaAddress(url);
  expect(sent).toBe(expected);
});
