import { errorReports } from './errorReports';

type Breadcrumb = { category: string };
type Options = {
  enableNetworkBreadcrumbs: boolean;
  beforeBreadcrumb: (breadcrumb: Breadcrumb) => Breadcrumb | null;
  beforeSend: (event: { breadcrumbs: Breadcrumb[] }) => { breadcrumbs: Breadcrumb[] };
};
const mockInit = jest.fn<void, [Options]>();
jest.mock('@sentry/react-native', () => ({ init: (options: Options) => mockInit(options) }));

test('strips network breadcrumbs, whose URLs may contain tokens', () => {
  errorReports.start({ dsn: '', environment: '', depth: 10 });
  const options = mockInit.mock.calls[0]?.[0];
  const breadcrumbs = ['xhr', 'fetch', 'http', 'navigation'].map((category) => ({ category }));
  const kept = [{ category: 'navigation' }];
  expect(breadcrumbs.filter((breadcrumb) => options?.beforeBreadcrumb(breadcrumb))).toEqual(kept);
  expect(options?.beforeSend({ breadcrumbs })).toEqual({ breadcrumbs: kept });
  expect(options?.enableNetworkBreadcrumbs).toBe(false);
});
