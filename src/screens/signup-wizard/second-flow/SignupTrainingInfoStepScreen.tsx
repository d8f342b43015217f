/*
 * Shows the three parts of the training, each with a picture, and leads on to the course list. The
 * amounts in the title and the texts come from REWARDS, so they are changed there and not here.
 * Nothing is loaded first: a press on the footer button reports the stage and navigates at once.
 */
import { Fragment } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { FooterView } from './FooterView';
import { REWARDS } from './secondFlowRules';
import { StepFrame } from './StepFrame';

/** What the training consists of, and what it pays. */
export function SignupTrainingInfoStepScreen({
  navigation,
}: ScreenProps<'SignupTrainingInfoStepScreen'>) {
  const { step1, step2, step3 } = image.img.training;
  // Built while rendering, because two of the texts are functions that take an amount, 50 for an
  // online course and 100 in store. The text also serves as the key below, so the three must
  // differ.
  const steps = [
    { picture: step1, text: strings.signupTrainingStep1(REWARDS.onlineCourse) },
    { picture: step2, text: strings.signupTrainingStep2 },
    { picture: step3, text: strings.signupTrainingStep3(REWARDS.inStore) },
  ];

  const onPressStart = () => {
    // Not awaited, so a slow stage request does not hold up the next screen.
    void updateStageInERP(STAGES_ERP.BASIC_INFO);
    navigation.navigate('SignupTrainingStepScreen');
  };

  return (
    <StepFrame navigation={navigation} title={strings.signupHeaderTitle} needsProfile={false}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <Text size="title" fontFamily="bold" textAlign="center">
          {strings.signupTrainingInfoTitle(REWARDS.total)}
        </Text>
        {steps.map(({ picture, text }) => (
          <Fragment key={text}>
            <Image aria-hidden source={picture} resizeMode="contain" style={styles.picture} />
            <Text size="medium" textAlign="center">
              {text}
            </Text>
          </Fragment>
        ))}
      </ScrollView>
      <FooterView text={strings.signupInfoScreenCTA} buttonPressHandler={onPressStart} />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: rem(12), padding: rem(24) },
  picture: { width: rem(150), height: rem(150) },
});
