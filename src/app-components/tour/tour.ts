import { type RefObject } from 'react';
import { type View } from 'react-native';
import { createLiveState } from '@/lib/liveState';

/** The buttons of a task step's header. "call" is the chat button where the chat is on. */
export type HeaderButton = 'call' | 'support' | 'menu';

export type ViewRef = RefObject<View | null>;

export type StepContent = {
  name: string;
  /** Steps are shown in ascending order. */
  order: number;
  title?: string;
  text: string;
  /** The shape of the cut-out. */
  shape?: 'rectangle' | 'circle';
};

export type ShownStep = StepContent & { view: ViewRef };

export type TourEntry<Value> = { isOnScreen: () => boolean; value: Readonly<RefObject<Value>> };

export const mountedSteps = new Set<TourEntry<StepContent & { target: ViewRef | HeaderButton }>>();
export const mountedTargets = new Set<TourEntry<{ name: HeaderButton; view: ViewRef }>>();

/** Screens further down the stack stay mounted, and so do their steps. */
const onScreen = <Value>(entries: Set<TourEntry<Value>>) =>
  [...entries].filter((entry) => entry.isOnScreen()).map(({ value }) => value.current);

/** The steps of the focused screen that have something to point at. */
export function getVisibleSteps(): ShownStep[] {
  const targets = onScreen(mountedTargets);
  return onScreen(mountedSteps)
    .flatMap(({ target, ...content }) => {
      const view =
        typeof target === 'string' ? targets.find(({ name }) => name === target)?.view : target;
      return view?.current ? [{ ...content, view }] : [];
    })
    .sort((a, b) => a.order - b.order);
}

export type RunningTour = { steps: ShownStep[]; onFinish: () => void };

/** What `TourProvider` shows. A running tour stays hidden while `isHeld`. */
export const tourState = createLiveState<{ running: RunningTour | null; isHeld: boolean }>({
  running: null,
  isHeld: false,
});
