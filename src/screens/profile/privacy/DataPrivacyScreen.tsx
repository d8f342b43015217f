/*
 * Shows the privacy text and lets the worker delete the account. The path is confirmation,
 * request, then either an error alert or a final message whose button logs out. The session's data
 * stays in place until that last button is pressed, so a failed request leaves the worker signed
 * in and able to try again.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Spinner } from '@/app-components/Spinner';
import { Container } from '@/components/container/Container';
import { Text } from '@/components/Text';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { analyticsTrack } from '@/services/analytics';
import { deleteAccount } from '@/services/api/appCalls';
import { emitAppEvent } from '@/services/events';
import { withTraceId } from '@/services/format/formatters';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';

const ids = testids.privacyScreen;

function useAccountDeletion() {
  const { phone, clearData } = useSession();
  const { isBusy: isDeleting, runExclusive } = useExclusive();

  // The event waits for the clearing to finish, so its listeners don't run against the old session
  // data.
  async function logOut() {
    await clearData();
    emitAppEvent('logoutUser');
  }

  async function requestDeletion() {
    // Sent before the request, so the event counts confirmed attempts, including those that fail.
    analyticsTrack('DELETE_ACCOUNT', { source: 'DATA_PRIVACY_SCREEN', phone });
    const { error, traceId } = await deleteAccount({ mobile_number: phone });
    if (error) {
      showAlert(strings.errorTitle, withTraceId(strings.deleteAccountError, traceId));
      return;
    }
    // Not cancelable, because the OK button is what leads to the logout once the account's
    // deletion was accepted.
    showAlert(
      strings.deleteAccountConfirmTitle,
      strings.deleteAccountConfirmMessage,
      [{ text: strings.ok, onPress: () => void logOut() }],
      { cancelable: false },
    );
  }

  // Pressing the button only asks. `runExclusive` starts at OK, so the spinner covers the request
  // and not the time the dialog is open. It ends once the result alert is up, without waiting for
  // that alert to be answered.
  const onPressDelete = () =>
    showAlert(
      strings.deleteAccountTitle,
      strings.deleteAccountMessage,
      [
        { text: strings.cancel, style: 'cancel' },
        { text: strings.ok, onPress: () => void runExclusive(requestDeletion) },
      ],
      { cancelable: false },
    );

  return { isDeleting, onPressDelete };
}

export function DataPrivacyScreen({ navigation }: ScreenProps<'DataPrivacyScreen'>) {
  const { isDeleting, onPressDelete } = useAccountDeletion();
  return (
    <Container navigation={navigation} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text size="medium" fontFamily="bold" color="black" testID={ids.title}>
          {strings.data_privacy}
        </Text>
        <Text size="regular" color="black" testID={ids.message}>
          {strings.data_privacy_message(strings.help_center)}
        </Text>
        <View style={styles.row}>
          <Pressable role="button" hitSlop={14} onPress={onPressDelete}>
            <Text size="regular" fontFamily="bold" color="black" underlined="underline">
              {strings.deleteAccountButton}
            </Text>
          </Pressable>
          {isDeleting ? <Spinner size="small" /> : null}
        </View>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color.neutral.x100 },
  content: { gap: 15, paddingHorizontal: 15, paddingVertical: 30 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
});
