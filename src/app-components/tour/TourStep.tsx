import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import {
  type HeaderButton,
  mountedSteps,
  mountedTargets,
  type StepContent,
  type TourEntry,
  type ViewRef,
} from './tour';

function useRegistration<Value>(registry: Set<TourEntry<Value>>, latest: Value, isActive = true) {
  const navigation = use(NavigationContext);
  const value = useLatest(latest);
  useEffect(() => {
    if (!isActive) return;
    const entry = { value, isOnScreen: () => navigation?.isFocused() ?? true };
    registry.add(entry);
    return () => void registry.delete(entry);
  }, [isActive, navigation, registry, value]);
}

type Props = StepContent & {
  active?: boolean;
  /** Points at a header button or at another view. The step then renders nothing itself. */
  target?: HeaderButton | ViewRef;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** One step of its screen's tour, around the view that it explains. Start it with `useTour`. */
export function TourStep({ active = true, target, style, children, ...content }: Props) {
  const view = useRef<View>(null);
  useRegistration(mountedSteps, { ...content, target: target ?? view }, active);
  if (target) return null;
  return (
    // Android drops layout-only views, which then cannot be measured.
    <View ref={view} collapsable={false} pointerEvents="box-none" style={style}>
      {children}
    </View>
  );
}

/** Lets the steps of a screen point at a button of its header, which the navigator renders. */
export function useTourTarget(name: HeaderButton): ViewRef {
  const view = useRef<View>(null);
  useRegistration(mountedTargets, { name, view });
  return view;
}
