import { type ComponentType, type ReactElement, useEffect, useState } from 'react';

const RETRY_MS = 3000;

export type Absence = { hasFailed: boolean; tryAgain: () => void };

/** Loads ahead of time what would otherwise be loaded when it is first drawn. */
export type Preloadable = { preload?: () => void };

type Part<Props> = ComponentType<Props> & Preloadable;

const Nothing = () => null;

/**
 * A part of the app whose code arrives when it is first drawn. React's own `lazy` never forgets a
 * script that a bad network lost, which leaves the worker with a white page, and it holds back for
 * 0.3 s what is already there.
 */
export function onDemand<Props extends object>(
  load: () => Promise<Part<Props>>,
  WhileAbsent: (props: Absence) => ReactElement | null = Nothing,
) {
  let part: Part<Props> | undefined;
  let loading: Promise<void> | undefined;

  const fetchPart = () =>
    (loading ??= load().then(
      (loaded) => {
        part = loaded;
      },
      (error: unknown) => {
        loading = undefined;
        throw error;
      },
    ));

  function OnDemand(props: Props) {
    const [standing, setStanding] = useState(part ? 'there' : 'loading');
    useEffect(() => {
      if (standing === 'there') return;
      let isLeft = false;
      const settle = (next: string) => !isLeft && setStanding(next);
      const attempt = () =>
        void fetchPart().then(
          () => settle('there'),
          () => settle('failed'),
        );
      if (standing === 'loading') attempt();
      const retries = setInterval(attempt, RETRY_MS);
      return () => {
        isLeft = true;
        clearInterval(retries);
      };
    }, [standing]);

    const Part = part;
    if (Part) return <Part {...props} />;
    return (
      <WhileAbsent hasFailed={standing === 'failed'} tryAgain={() => setStanding('loading')} />
    );
  }

  const preload = () =>
    void fetchPart().then(
      () => part?.preload?.(),
      () => {},
    );
  return Object.assign(OnDemand, { preload });
}
