/*
 * Turns the current step into a position on a `StageBand` of three labels, the last of which
 * depends on the country's flag.
 */
import { memo } from 'react';
import { strings } from '@/locales';
import { StageBand } from '../../shared/StageBand';
import { usePhase3Flag } from './usePhase3Flag';

export const headerStates = {
  REGISTER: 'register',
  UTG_SELECTION: 'utg_selection',
  FINISH: 'finish',
} as const;

type Step = (typeof headerStates)[keyof typeof headerStates];

/**
 * The order here is the order of the labels below. `undefined` is admitted so that a missing step
 * can be looked up, which gives -1.
 */
const steps: readonly (Step | undefined)[] = Object.values(headerStates);

/** The onboarding's three stages, and how far the worker has come. */
export const Header = memo(function Header({ step, country }: { step?: Step; country?: string }) {
  // Undefined while the flags load, so the last label starts as `strings.finish`.
  const hasTraining = usePhase3Flag(country, step);
  const current = steps.indexOf(step);
  const labels = [
    strings.register,
    strings.chooseYourUserType,
    hasTraining ? strings.training : strings.finish,
  ];

  return <StageBand labels={labels} current={current} />;
});
