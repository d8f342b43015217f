import { useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/** Counts the jobs behind the full-screen loader, so that none can hide it while another runs. */
export function useLoadingView() {
  const [jobs, setJobs] = useState(0);
  // The loader is a modal, and would also cover whichever screen has the focus instead.
  const isFocused = useIsFocused();

  const withLoading = useCallback(async <Result>(job: () => Promise<Result>) => {
    setJobs((count) => count + 1);
    try {
      return await job();
    } finally {
      setJobs((count) => count - 1);
    }
  }, []);

  return { isLoading: jobs > 0 && isFocused, withLoading };
}
