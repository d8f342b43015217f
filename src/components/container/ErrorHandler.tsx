import { StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { withTraceId } from '@/services/format/formatters';
import { type SessionError, useSession } from '@/services/session';
import { color } from '@/theme/color';
import { Button } from '../Button';
import { Card, CardSection } from '../Card';
import { Text } from '../Text';

/** The worker has logged in on another phone. */
const SECOND_LOGIN = 409;

type Props = { error: SessionError; goToGate: () => void };

export function ErrorHandler({ error, goToGate }: Props) {
  const { userId, clearData, updateError, updateUserData } = useSession();
  const { statusCode, statusText, traceId } = error;
  const isLoginOver = error.isLoginOver === true || statusCode === SECOND_LOGIN;

  const onPressOk = async () => {
    updateError(null);
    if (isLoginOver) {
      await clearData();
      goToGate();
    } else if (!userId) {
      // Without a profile the app is stuck on the splash screen, or blank after login.
      await updateUserData();
    }
  };

  return (
    <AppModal>
      <View style={styles.screen}>
        <Card>
          <CardSection>
            <Text size="title" fontFamily="semibold">
              {strings.errorTitle}
            </Text>
          </CardSection>
          <CardSection>
            <Text size="regular">
              {statusText
                ? withTraceId(`${strings.networkError}\n\n${statusText}`, traceId ?? 'n/a')
                : strings.errorMessage}
            </Text>
          </CardSection>
          <View style={styles.button}>
            <Button
              text={isLoginOver ? strings.understood : strings.ok}
              noUppercase
              backgroundColor={color.brand.primary}
              fontColor={color.neutral.x100}
              onPress={() => void onPressOk()}
            />
          </View>
        </Card>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: color.neutral.x300,
  },
  button: { paddingHorizontal: 32 },
});
