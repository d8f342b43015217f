/*
 * Asks for the worker's state, city and source, plus a few inputs that depend on the country or on
 * earlier answers. usePlaceStep supplies the form, the option lists and the handlers. An answer
 * already in `known` is shown as plain text in place of its input.
 */
import { useRef } from 'react';
import { type ScrollView } from 'react-native';
import { strings } from '@/locales';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { isMexicoCountry } from '@/services/format/countries';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { bind, ListField, ReadOnlyField, RfcField, TextField } from '../fields';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';
import { usePlaceStep } from './usePlaceStep';

/** Where the worker lives, and how they heard of the platform. */
export function SignupStep2Screen({ navigation, route }: ScreenProps<'SignupStep2Screen'>) {
  // Decides the extra inputs: `BR` adds the zip code and Mexico adds the RFC number.
  const { country } = useSession();
  // Created here because two sides share it: FormArea attaches the scroll view and usePlaceStep
  // receives the same ref. It holds null until the area has mounted.
  const scrollView = useRef<ScrollView>(null);
  const { form, known, ...step } = usePlaceStep(navigation, scrollView);
  const ids = testids.registerScreen;

  // In the state list, onChange must stay after the `bind` spread. The later prop wins, so
  // onSelectState replaces the plain form change; with the spread last, the hook would no longer
  // hear of a new state. The button's isDisabled changes only its look, so a press on an
  // incomplete form still reaches onNextButtonPress.
  return (
    <StepFrame navigation={navigation} isEntry={route.params?.resetNav} isLoading={step.isBusy}>
      <FormArea ref={scrollView} onRetry={step.retryOptions}>
        {known.state ? (
          <ReadOnlyField title={strings.signupPickState} value={known.state} />
        ) : (
          <ListField
            {...bind(form, 'state')}
            title={strings.signupPickState}
            options={step.states}
            onChange={step.onSelectState}
            testId={ids.pickState}
          />
        )}
        {known.municipality ? (
          <ReadOnlyField title={strings.signupPickYourCity} value={known.municipality} />
        ) : (
          <ListField
            {...bind(form, 'municipality')}
            title={strings.signupPickYourCity}
            options={step.cities}
            onOpen={step.onOpenCities}
            testId={ids.pickCity}
          />
        )}
        {country === 'BR' ? (
          <TextField
            {...bind(form, 'zipCode')}
            title={strings.cep}
            placeholder={strings.CEPPlaceholder}
            autoCapitalize="none"
            maxLength={9}
            testId={ids.pickZipCode}
          />
        ) : null}
        {known.source ? (
          <ReadOnlyField title={strings.signupHowFoundOut} value={known.source} />
        ) : (
          <ListField
            {...bind(form, 'source')}
            title={strings.signupHowFoundOut}
            options={step.sources}
          />
        )}
        {step.asksForCode ? (
          <TextField
            {...bind(form, 'referralCode')}
            title={strings.signupFriendPhone}
            placeholder={strings.signupFriendCodePlaceholder}
            autoCapitalize="characters"
            maxLength={8}
          />
        ) : null}
        {isMexicoCountry(country) ? <RfcField {...bind(form, 'rfcNumber')} /> : null}
      </FormArea>
      <FooterView
        buttonPressHandler={step.onNextButtonPress}
        isLoading={step.isBusy}
        isDisabled={step.isIncomplete}
        testID={ids.next2Button}
      />
    </StepFrame>
  );
}
