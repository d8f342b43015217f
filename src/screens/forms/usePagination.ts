import { useRef, useState } from 'react';
import { isRecent } from '@/lib/isRecent';

/** A submit this soon after a page change is the second tap of a double tap. */
const DOUBLE_TAP_MS = 400;

/**
 * Tracks the current page of a form. `isDoubleTap` keeps the second tap of a double tap from
 * submitting the next page unseen.
 */
export function usePagination() {
  const [pageIndex, setPageIndex] = useState(0);
  const changedAt = useRef(0);
  return {
    pageIndex,
    isDoubleTap: () => isRecent(changedAt.current, DOUBLE_TAP_MS),
    nextPage: () => {
      changedAt.current = Date.now();
      setPageIndex(pageIndex + 1);
    },
  };
}
