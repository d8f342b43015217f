import { Fragment, memo } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { usePhase3Flag } from './usePhase3Flag';

export const headerStates = {
  REGISTER: 'register',
  UTG_SELECTION: 'utg_selection',
  FINISH: 'finish',
} as const;

type Step = (typeof headerStates)[keyof typeof headerStates];

const steps: readonly (Step | undefined)[] = Object.values(headerStates);

/** The onboarding's three stages, and how far the worker has come. */
export const Header = memo(function Header({ step, country }: { step?: Step; country?: string }) {
  const hasTraining = usePhase3Flag(country, step);
  const current = steps.indexOf(step);
  const { check, activeStep, inactiveStep } = image.img.signup;
  const labels = [
    strings.register,
    strings.chooseYourUserType,
    hasTraining ? strings.training : strings.finish,
  ];

  return (
    <View style={styles.band}>
      <View aria-hidden style={styles.pictures}>
        {steps.map((name, index) => (
          <Fragment key={name}>
            {index > 0 ? <View style={styles.separator} /> : null}
            <Image
              source={index < current ? check : index === current ? activeStep : inactiveStep}
              style={styles.picture}
            />
          </Fragment>
        ))}
      </View>
      <View style={styles.labels}>
        {labels.map((label, index) => (
          <View key={steps[index]} style={styles.label}>
            <Text textAlign="center" textStyle={styles.labelText}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  band: { paddingVertical: 18, backgroundColor: color.neutral.x100 },
  pictures: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: rem(10),
  },
  picture: { width: rem(25), height: rem(25) },
  separator: {
    width: rem(95),
    borderTopWidth: rem(1),
    borderColor: color.neutral.x400,
    // iOS cannot dash a single side of a border.
    borderStyle: Platform.OS === 'ios' ? 'solid' : 'dashed',
  },
  labels: { flexDirection: 'row', justifyContent: 'space-around' },
  label: { width: rem(85) },
  // "Entrenamiento" is a little wider than its box, and must not break in the middle.
  labelText: { marginHorizontal: -rem(16) },
});
