import { useAppSelector } from '@/store/hooks';

/** How many delivery attempts the open task's brand allows; undefined if it has no such setting. */
export const useAttemptsPerDay = (): number | undefined =>
  useAppSelector(
    ({ domain }) => (domain.brand.reattemptSettings || {}).attemptsPerDay ?? undefined,
  );
