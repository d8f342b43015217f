import { useRef, useState } from 'react';

/** Nobody reads a page and answers it within this time. */
const UNREAD_MS = 400;

/**
 * Goes through a form's pages. The second tap of a double tap falls on the next page's button, which
 * would be gone before anybody has seen it: `isUnread` tells.
 */
export function usePagination() {
  const [number, setNumber] = useState(0);
  const turnedAt = useRef(0);
  return {
    number,
    isDoubleTap: () => Date.now() - turnedAt.current < UNREAD_MS,
    turn: () => {
      turnedAt.current = Date.now();
      setNumber(number + 1);
    },
  };
}
