/*
 * Shows a warning about unread chat messages, with a button that leads to the chat and a cross
 * that only closes the sheet. The parent owns the sheet's visibility and is told through
 * `onClose`. The data for the chat screen is taken from the route that the sheet is shown on.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { QoText } from '@/components/QoText';
import { componentStrings, strings } from '@/locales';
import { type TaskPageParams } from '@/model/routeParams/task';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';

const { color, space } = tokens.qo;

/** Lets the sheet slide out before the chat covers the screen. */
const SHEET_EXIT_MS = 500;

/** The content of the bottom sheet that holds a step back while chat messages are unread. */
export function PendingMessagesWarning({ onClose }: { onClose: () => void }) {
  const navigation = useNavigation<ScreenNavigation>();
  // The cast is not checked, so the sheet must be shown on a route that carries task params. A
  // task without a batch is passed on as a batch of one.
  const { quest, schema, schemas, batchedQuests = [quest] } = useRoute().params as TaskPageParams;

  // The timer is not cancelled when the sheet unmounts, so the chat opens even though closing may
  // remove this component first.
  const onPressOpenChat = () => {
    onClose();
    setTimeout(
      () => navigation.navigate('ChatSelectorScreen', { quest, schema, batchedQuests, schemas }),
      SHEET_EXIT_MS,
    );
  };

  return (
    <View style={styles.sheet}>
      <Pressable
        role="button"
        aria-label={componentStrings.close}
        hitSlop={hitSlopFor(24)}
        onPress={onClose}
        style={styles.close}
      >
        <Icon name="close" color={color.neutral.x500} />
      </Pressable>
      <Image source={image.img.chat.bubbleWarning} resizeMode="contain" style={styles.picture} />
      <QoText role="heading" type="heading3" color={color.neutral.x700} isCentred>
        {strings.you_have_messages_to_read}
      </QoText>
      <QoText isCentred>{strings.check_the_chat_and_answer_the_messages}</QoText>
      <QoButton
        label={strings.open_chat}
        onPress={onPressOpenChat}
        containerStyle={styles.button}
      />
    </View>
  );
}

/**
 * `close` is positioned absolutely to stay out of the centred column.
 */
const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: space.x4, padding: space.x6 },
  close: { position: 'absolute', top: space.x4, right: space.x4 },
  picture: { width: space.x13, height: space.x13 },
  button: { alignSelf: 'stretch' },
});
