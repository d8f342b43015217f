import { type ComponentType, type ReactElement, useEffect, useState } from 'react';

const RETRY_MS = 3000;

export type FallbackProps = { hasFailed: boolean; retry: () => void };

/** Loads the component before its first render. */
export type Preloadable = { preload?: () => void };

type Loadable<Props> = ComponentType<Props> & Preloadable;

const Nothing = () => null;

/**
 * A lazily loaded component. Unlike `React.lazy` it retries a chunk that failed to download, and it
 * has no Suspense throttle, which delays a loaded component by 300 ms.
 */
export function onDemand<Props extends object>(
  load: () => Promise<Loadable<Props>>,
  Fallback: (props: FallbackProps) => ReactElement | null = Nothing,
) {
  let component: Loadable<Props> | undefined;
  let loading: Promise<void> | undefined;

  const loadOnce = () =>
    (loading ??= load().then(
      (loaded) => {
        component = loaded;
      },
      (error: unknown) => {
        loading = undefined;
        throw error;
      },
    ));

  function OnDemand(props: Props) {
    const [status, setStatus] = useState(component ? 'loaded' : 'loading');
    useEffect(() => {
      if (status === 'loaded') return;
      let isCancelled = false;
      const settle = (next: string) => !isCancelled && setStatus(next);
      const attempt = () =>
        void loadOnce().then(
          () => settle('loaded'),
          () => settle('failed'),
        );
      if (status === 'loading') attempt();
      const retries = setInterval(attempt, RETRY_MS);
      return () => {
        isCancelled = true;
        clearInterval(retries);
      };
    }, [status]);

    const Component = component;
    if (Component) return <Component {...props} />;
    return <Fallback hasFailed={status === 'failed'} retry={() => setStatus('loading')} />;
  }

  const preload = () =>
    void loadOnce().then(
      () => component?.preload?.(),
      () => {},
    );
  return Object.assign(OnDemand, { preload });
}
