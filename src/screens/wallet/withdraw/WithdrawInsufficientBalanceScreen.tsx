/*
 * Tells a worker that the balance is too low to withdraw and offers the way back to the balance
 * screen. The heading is the name passed in by the screen that navigates here, while the
 * explanation comes from the locale's texts. It makes no requests and checks no balance itself, so
 * the caller must have decided that it applies.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Container } from '@/components/container/Container';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

export function WithdrawInsufficientBalanceScreen({
  navigation,
  route,
}: ScreenProps<'WithdrawInsufficientBalanceScreen'>) {
  // A stack keeps covered screens mounted, so the status bar style is rendered only while this
  // screen has the focus; otherwise it could affect the screen on top.
  const isFocused = useIsFocused();
  return (
    <Container navigation={navigation} style={styles.page}>
      {isFocused ? <StatusBar style="dark" /> : null}
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Image
            aria-hidden
            source={image.withdraw.Withdraw}
            resizeMode="contain"
            style={styles.picture}
          />
        </View>
        <QoText role="heading" type="heading3" color={color.neutral.x700} isCentred>
          {route.params.name}
        </QoText>
        <QoText isCentred>{strings.youNeedAtleastFifty}</QoText>
        <QoText isCentred>{strings.completeMoreActivities}</QoText>
        <Button
          text={strings.viewActivities}
          backgroundColor={color.brand.primary}
          onPress={() => navigation.navigate('BalanceScreen')}
        />
      </ScrollView>
    </Container>
  );
}

/**
 * `flexGrow` with centring places short content in the middle of the page, yet lets it scroll when
 * it is taller than the screen.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: color.neutral.x100 },
  content: { flexGrow: 1, justifyContent: 'center', gap: space.x4, padding: space.x6 },
  card: { padding: space.x4, borderRadius: space.x4, backgroundColor: color.neutral.x200 },
  picture: { width: '100%', height: 120 },
});
