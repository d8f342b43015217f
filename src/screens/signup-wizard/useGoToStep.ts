import { useIsMounted } from '@/lib/useIsMounted';
import { type Navigate } from '@/services/navigation/screen.types';

/**
 * Navigation for after a save. The worker may have gone back or logged out in the meantime, and the
 * next step would then open over the login screen, waiting for a profile that never comes.
 */
export function useGoToStep(navigation: { navigate: Navigate }): Navigate {
  const isMounted = useIsMounted();
  return (route, ...params) => {
    if (isMounted.current) navigation.navigate(route, ...params);
  };
}
