import { errorReports } from './errorReports';

type Options = { beforeBreadcrumb: (breadcrumb: object) => object | null };
const mockInit = jest.fn<void, [Options]>();
jest.mock('@sentry/react-native', () => ({ init: (options: Options) => mockInit(options) }));

test('the address of a request, which may be that of a logout, is in no report', () => {
  errorReports.start({ dsn: '', environment: '', depth: 10 });
  const keeps = mockInit.mock.calls[0]?.[0].beforeBreadcrumb;
  const categories = ['xhr', 'fetch', 'http', 'navigation'];
  expect(categories.filter((category) => keeps?.({ category }))).toEqual(['navigation']);
});
