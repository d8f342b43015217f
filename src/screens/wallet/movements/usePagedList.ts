import { useRef, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type ApiResult } from '@/services/api/clients';
import { useReportFailure } from './transactionsApi';

type FetchPage<Row> = (page: number) => Promise<ApiResult<Row[]>>;

export type ListStatus = 'loading' | 'loaded' | 'failed';

type Options<Row> = {
  keyOf: (row: Row) => string;
  /** By default the old rows stay when a reload fails. */
  clearsOnFailure?: boolean;
};

/** A list that loads one page at a time. A failed page is the next one requested. */
export function usePagedList<Row>({ keyOf, clearsOnFailure = false }: Options<Row>) {
  const [rows, setRows] = useState<Row[]>([]);
  const [status, setStatus] = useState<ListStatus>('loading');
  /** Stays true while later pages load. */
  const [hasFirstPage, setHasFirstPage] = useState(false);
  /** The next page to request; null while one is in flight, and after the last. */
  const next = useRef<{ fetchPage: FetchPage<Row>; page: number } | null>(null);
  const requests = useLatestRequest();
  const reportFailure = useReportFailure();

  /** Returns whether it succeeded. */
  async function load(fetchPage: FetchPage<Row>, page: number, endsIfEmpty: boolean) {
    const isLatest = requests.begin();
    next.current = null;
    setStatus('loading');
    setHasFirstPage(page > 1);
    const result = await fetchPage(page);
    if (!isLatest()) return false;

    if (result.error) {
      next.current = { fetchPage, page };
      if (page === 1 && clearsOnFailure) setRows([]);
      setStatus('failed');
      reportFailure(result);
      return false;
    }
    const isEnd = endsIfEmpty && result.data.length === 0;
    next.current = isEnd ? null : { fetchPage, page: page + 1 };
    setRows((loaded) => {
      if (page === 1) return result.data;
      // A new movement shifts all pages, which repeats the previous page's last row.
      const known = new Set(loaded.map(keyOf));
      return [...loaded, ...result.data.filter((row) => !known.has(keyOf(row)))];
    });
    setStatus('loaded');
    setHasFirstPage(true);
    return true;
  }

  const actions = useStable({
    /** Starts again from page 1; later pages use the same `fetchPage`. */
    reload: (fetchPage: FetchPage<Row>, endsIfEmpty: boolean = false) =>
      load(fetchPage, 1, endsIfEmpty),
    loadMore: () => {
      if (next.current) void load(next.current.fetchPage, next.current.page, next.current.page > 1);
    },
    clear: () => setRows([]),
  });

  return { rows, status, hasFirstPage, ...actions };
}
