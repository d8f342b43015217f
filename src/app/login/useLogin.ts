/*
 * Holds the state of the login form and turns a typed number into a request for a verification
 * code. Pressing start checks the terms, then the number, and only then sends the request, whose
 * user id is handed to the verification screen together with the number, country and push token.
 * The chosen country drives the language, the calling code, the length check and the links.
 */
import { useEffect, useState } from 'react';
import { strings } from '@/locales';
import { countryLinks } from '@/locales/countryLinks';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { settings } from '@/platform/settings';
import { analyticsTrack } from '@/services/analytics';
import { requestVerificationCode } from '@/services/api/clients';
import { k } from '@/services/config';
import { getNotificationsToken } from '@/services/device/push';
import { errorTrack } from '@/services/errors';
import { splitio } from '@/services/flags';
import {
  countries,
  forCountry,
  getCountryLocale,
  getCountryMetaData,
} from '@/services/format/countries';
import { withTraceId } from '@/services/format/formatters';
import { openFromPage } from '@/services/navigation/navigation';
import { kvstorage } from '@/services/storage/storage';
import { applyLocale } from '../language';
import { nationalNumber } from './phoneRules';

/**
 * A press on the terms leads from both 'initial' and 'error' to 'checked'. 'error' is set only by
 * pressing start without having accepted them.
 */
type Terms = 'initial' | 'checked' | 'error';

/**
 * The country fields that login needs. The picker lists many more countries than the app supports.
 */
type LoginCountry = { cca2: string; callingCode: readonly string[]; name: string };

export function useLogin() {
  // The function is passed, not called, so React runs it on the first render only and later
  // renders keep the user's choice.
  const [country, setCountry] = useState<LoginCountry>(getCountryMetaData);
  const [phoneNumber, setPhoneNumber] = useState('');
  const [phoneNumberError, setPhoneNumberError] = useState('');
  const [terms, setTerms] = useState<Terms>('initial');
  const [isLoading, setLoading] = useState(false);

  useEffect(() => analyticsTrack('enter_onboarding_screen'), []);

  const onCountrySelected = (chosen: LoginCountry) => {
    analyticsTrack('change_country_code', { country: chosen.name });
    // Changes the language on screen without storing it. The locale is saved only when a code is
    // requested, so a country that was merely tried out is not remembered.
    applyLocale(getCountryLocale(chosen.cca2));
    setPhoneNumberError('');
    setCountry(chosen);
  };

  const onChangePhoneNumber = (text: string) => {
    setPhoneNumber(text);
    setPhoneNumberError('');
  };

  // Expects a complete international number and the loading flag already set by onPressStart.
  async function requestCode(mobile: string) {
    // Before anything is awaited, so that the whole page renders in the new language at once.
    const locale = getCountryLocale(country.cca2);
    kvstorage.set(k.storageKeys.QUORVI_LOCALE, locale);
    applyLocale(locale);
    const body = {
      device_platform: k.device.PLATFORM,
      device_token: (await getNotificationsToken()) ?? '',
      mobile_country_iso_code: country.cca2,
      mobile_number: mobile,
    };
    // The same body is reported with a failure, and its device token is reused for the next
    // screen, so the token is fetched once.
    const { data, error, traceId } = await requestVerificationCode(body);
    // Cleared before the error check, so the form is usable again after both outcomes.
    setLoading(false);
    if (error) {
      showAlert('', withTraceId(strings.networkError, traceId));
      errorTrack(new Error('request-verification-code'), { error, request: body, traceId });
      return;
    }
    analyticsTrack('enter_onboarding_screen_next', { terms_checked: true });
    openFromPage('PhoneVerificationScreen', {
      userId: data.user_id,
      phoneNumber: mobile,
      countryCode: country.cca2,
      deviceToken: body.device_token,
    });
  }

  const onPressStart = () => {
    if (terms !== 'checked') return setTerms('error');
    // An empty string means that nothing but zeros or punctuation was typed, and undefined that
    // there are too many digits; each has its own message. A number that is too short passes here
    // and is left to the backend.
    const number = nationalNumber(phoneNumber, country.cca2);
    if (!number) {
      return setPhoneNumberError(number === '' ? strings.enterPhone : strings.wrongPhoneMessage);
    }
    // For Mexico, 5512345678 becomes +525512345678. Only the first calling code is used, the same
    // one that nationalNumber strips.
    const mobile = `+${country.callingCode[0]}${number}`;
    setLoading(true);
    // The flags identity is the full number with its calling code, set before the request starts.
    splitio.setIdentity(mobile);
    void requestCode(mobile);
  };

  return {
    country,
    /** The language can be another country's. */
    links: countryLinks((forCountry(countries, country.cca2) ?? countries.MX).cca2),
    phoneNumber,
    phoneNumberError,
    terms,
    isLoading,
    onCountrySelected,
    onChangePhoneNumber,
    onPressTerms: () => setTerms(terms === 'checked' ? 'initial' : 'checked'),
    onPressStart,
    /** Opens the environment switch in development builds. */
    onLongPressStart: () => {
      if (settings.devTools) void links.open(k.device.APP_DEEP_LINK_YAF);
    },
  };
}
