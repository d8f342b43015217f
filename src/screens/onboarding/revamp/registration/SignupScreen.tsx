import { View } from 'react-native';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { FormArea } from '../../shared/fields';
import { StepOverlays } from '../../shared/StepOverlays';
import { optionsOf, useOnboardingData } from '../../shared/useOnboardingData';
import { Footer } from '../frame/Footer';
import { Header, headerStates } from '../frame/Header';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { useOnboardingFrame } from '../frame/useOnboardingFrame';
import { useRegistration } from './useRegistration';
import { UserRegistrationForm } from './UserRegistrationForm';

export function SignupScreen({ navigation }: ScreenProps<'SignupScreen'>) {
  const { country } = useSession();
  const exit = useOnboardingFrame(navigation, strings.onboardingRegisterTitle);
  const options = useOnboardingData(country, 'signup-answers');
  const { isBusy, onNextButtonPress, ...fields } = useRegistration(navigation);
  const isLoading = isBusy || options.isLoading;

  return (
    <View style={onboardingScreenStyles.root}>
      <Header step={headerStates.REGISTER} country={country} />
      <FormArea errorReports={fields.form.errorReports} onRetry={options.retry}>
        <UserRegistrationForm {...fields} typesOfCar={optionsOf(options.data?.vehicle_type)} />
      </FormArea>
      <Footer
        buttonPressHandler={onNextButtonPress}
        isLoading={isLoading}
        country={country}
        testID={testids.onboardingRevamp.registerScreen.nextButton}
      />
      <StepOverlays needsProfile isLoading={isLoading} exit={exit} />
    </View>
  );
}
