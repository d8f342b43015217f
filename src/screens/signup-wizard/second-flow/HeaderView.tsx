/*
 * Shows the three stages of the second flow as a band and marks the current one, which it finds by
 * the position of the given step.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/locales';
import { StageBand } from '@/screens/onboarding/shared/StageBand';

export const headerStates = {
  DOCUMENTS: 'documents',
  PICTURES: 'pictures',
  TRAINING: 'training',
} as const;

/**
 * The order of headerStates has to match the labels below: 'pictures' has index 1 and so marks
 * signupPicturesTitle.
 */
const steps = Object.values(headerStates);

/** Goes first in a `FormArea`, whose top padding it takes over. */
export function HeaderView({ step }: { step: (typeof steps)[number] }) {
  const labels = [
    strings.signupIdentityTitle,
    strings.signupPicturesTitle,
    strings.signupTrainingTitle,
  ];
  return <StageBand labels={labels} current={steps.indexOf(step)} style={styles.band} />;
}

const styles = StyleSheet.create({
  band: { minHeight: 100, justifyContent: 'center', marginTop: -24, marginBottom: 24 },
});
