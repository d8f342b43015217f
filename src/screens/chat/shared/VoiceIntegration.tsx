import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { CountryPicker } from '@/components/country/CountryPicker';
import { BackButton } from '@/components/header/BackButton';
import { Input } from '@/components/inputs/Input';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { AppModal } from '@/platform/dialogs/appModal';
import { KeyboardInset } from '@/platform/keyboard/keyboardInset';
import { type UserData } from '@/services/session/userData';
import { color } from '@/theme/color';
import { isPhoneNumberValid, makeTwilioCall } from '@/utils';

const MAX_DIGITS = 12;

/** Keeps the loading view up until the worker's phone rings. */
const CLOSE_DELAY_MS = 3000;

type Props = {
  toggleModal: () => void;
  userData: Pick<UserData, 'phone' | 'name' | 'country'>;
  task: Quest;
};

/** Places a masked call to a number that the worker reads off the order sheet. */
export function VoiceIntegration({ toggleModal, userData, task }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const [country, setCountry] = useState({ cca2: 'MX', callingCode: '+52' });
  const [number, setNumber] = useState('');
  const [errors, setErrors] = useState<{ field?: string; call?: string }>({});
  const { isBusy, runExclusive } = useExclusive();
  const retailer = task.store?.retailer?.name || 'Retailer';

  async function call() {
    const dialled = country.callingCode + number;
    const { error } = await makeTwilioCall(userData, dialled, task);
    if (error) return setErrors({ call: `${userData.phone} ${dialled}\n${error}` });
    await pause(CLOSE_DELAY_MS);
    toggleModal();
  }

  function onPressCall() {
    if (!number) return setErrors({ field: strings.enterPhone });
    if (isPhoneNumberValid(number)) return setErrors({ field: strings.wrongPhoneMessage });
    setErrors({});
    void runExclusive(call);
  }

  return (
    <AppModal>
      <AnimatedView motion="fadeInUp" duration={300} style={styles.panel}>
        <View style={[styles.bar, { paddingTop: top }]}>
          <BackButton goBack={toggleModal} style={styles.side} />
          <Pressable role="button" onPress={toggleModal} style={styles.barTitle}>
            <QoText type="heading6" color={color.neutral.x100} isCentred numberOfLines={1}>
              {retailer}
            </QoText>
          </Pressable>
          <View style={styles.side} />
        </View>
        <KeyboardInset>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
          >
            <QoText type="heading4" color={color.brand.primary}>
              {strings.voiceTitle}
            </QoText>
            <QoText type="subtitle1">{strings.voiceHeader}</QoText>
            <QoText>{`${strings.voiceLine1.trimEnd()} ${retailer}`}</QoText>
            <QoText>{strings.voiceLine2}</QoText>
            <QoText type="subtitle2">{strings.voiceLabel}</QoText>
            <Input
              isDark
              value={number}
              onChangeText={setNumber}
              maxLength={MAX_DIGITS}
              keyboardType="phone-pad"
              placeholder={strings.enterPhone}
              isPlaceholderCapital={false}
              error={errors.field}
              styleContainer={styles.field}
              customView={
                <CountryPicker
                  {...country}
                  onCountrySelected={({ cca2, callingCode }) =>
                    setCountry({ cca2, callingCode: `+${callingCode[0]}` })
                  }
                />
              }
            />
            <Button
              text={strings.voiceCallClient}
              backgroundColor={color.brand.primary}
              containerStyle={styles.button}
              onPress={onPressCall}
            />
            <Button
              text={strings.voiceReturn}
              backgroundColor={color.neutral.x200}
              fontColor={color.brand.primary}
              containerStyle={styles.button}
              onPress={toggleModal}
            />
            {errors.call ? (
              <QoText role="alert" color={color.negative.x700} isCentred>
                {errors.call}
              </QoText>
            ) : null}
          </ScrollView>
        </KeyboardInset>
      </AnimatedView>
      {isBusy ? <Loading /> : null}
    </AppModal>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: color.neutral.x100 },
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: color.brand.primary },
  side: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', margin: 0 },
  barTitle: { flex: 1 },
  content: { gap: 12, padding: 24 },
  field: { flexDirection: 'row-reverse' },
  button: { marginVertical: 0 },
});
