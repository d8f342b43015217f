import { useEffect, useState } from 'react';

/** Tells whether a request is still the latest one, and its component still mounted. */
export type IsLatest = () => boolean;

/**
 * Drops stale responses. The returned object is stable.
 *
 *     const isLatest = requests.begin();
 *     const response = await search(text);
 *     if (!isLatest()) return;
 */
export function useLatestRequest() {
  const [requests] = useState(() => {
    let latestId = 0;
    return {
      /** Starts a request, which makes all earlier ones stale. */
      begin(): IsLatest {
        const id = ++latestId;
        return () => id === latestId;
      },
      /** Makes the running request stale without starting another. */
      cancel: () => void ++latestId,
    };
  });
  useEffect(() => requests.cancel, [requests]);
  return requests;
}
