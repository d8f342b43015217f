/*
 * Hosts the support chat in a web view and connects it to the app. The stored conversation token
 * is read first and becomes part of the page's URL; the page then reports its own token, which is
 * saved for the next opening. Its other messages can close the screen, and links go to the app or
 * to the system. When the page's process ends, the token is read again and the page is mounted
 * anew.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ExternalWebView } from '@/components/ExternalWebView';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { links } from '@/platform/lifecycle/links';
import { readConversationToken, saveConversationToken } from '@/services/account/conversationToken';
import { isOwnLink } from '@/services/config/links';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import {
  canOpenOutside,
  openingMessages,
  parseWidgetMessage,
  widgetSettingsOf,
  widgetUrl,
} from './widgetProtocol';

/** The chat with the support team, through Chatwoot's web widget. */
export function ModalSupport({ navigation }: ScreenProps<'ModalSupportScreen'>) {
  const session = useSession();
  const { bottom } = useSafeAreaInsets();
  const widget = widgetSettingsOf(session, strings.getLanguage(), strings.language);

  // The page waits for the stored token: loaded without it, it would start a new conversation.
  const [token, setToken] = useState<string>();
  // Its value is not shown or compared; a change just makes the effect read the token again.
  const [openings, setOpenings] = useState(1);
  useEffect(() => void readConversationToken().then(setToken), [openings]);
  /** The page has stored its token since, if the conversation is a new one. */
  const onProcessEnded = () => {
    // Unmounts the web view until the token has been read. Without this step, reading the same
    // token again would leave the state unchanged and the ended page in place.
    setToken(undefined);
    setOpenings((count) => count + 1);
  };

  // Both the back button and the page can ask to close. The focus check keeps a second request
  // from also leaving the screen underneath.
  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  const { onMessage, onExternalLink } = useStable({
    onMessage: (text: string) => {
      const event = parseWidgetMessage(text);
      // The user id goes along because saving is asynchronous and the worker may log out
      // meanwhile.
      if (event?.kind === 'loaded') void saveConversationToken(event.token, session.userId);
      if (event?.kind === 'close') close();
    },
    onExternalLink: (url: string) => {
      // The app's own links are tested first, since `canOpenOutside` accepts the app's scheme too
      // and would hand them to the system.
      if (isOwnLink(url)) void session.handleDeepLink(url);
      // Without an app for the link, the chat just stays as it is.
      else if (canOpenOutside(url)) links.open(url).catch(() => {});
    },
  });

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <NavHeader
        title={strings.help_center}
        leftButton={<BackButton isModal goBack={close} />}
        rightButtons="none"
      />
      {token === undefined ? null : (
        <ExternalWebView
          url={widgetUrl(widget, token)}
          title={strings.help_center}
          messages={openingMessages(widget)}
          onMessage={onMessage}
          onExternalLink={onExternalLink}
          onProcessEnded={onProcessEnded}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
});
