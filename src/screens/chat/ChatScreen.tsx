/*
 * Shows the chat with the customer of one order: a header, then either a notice or the message
 * list with its footer. `Conversation` gets messages, state and handlers from `useChat` and hands
 * them down, so the list and the footer never talk to each other directly. A customer who is being
 * contacted appears as a notice with a countdown at the end of the list.
 */
import { useCallback, useRef } from 'react';
import { type FlatList, KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { plainName, strings } from '@/locales';
import { type CommsMessage } from '@/model/Comms';
import { type ChatQuest } from '@/model/routeParams/chat';
import { usePauseKeyboardManager } from '@/platform/keyboard/keyboardManager';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { ChatNotice, OutsideHoursNotice } from './ChatNotice';
import { ChatTimer } from './ChatTimer';
import { FooterChat } from './FooterChat';
import { isWithinBusinessHours } from './footerRules';
import { HeaderChat, orderColorOf } from './HeaderChat';
import { firstWord } from './messages/chatItem';
import { MessageList } from './messages/MessageList';
import { useChat } from './useChat';

export function ChatScreen({ navigation, route }: ScreenProps<'ChatScreen'>) {
  const { quest } = route.params;
  const { bottom } = useSafeAreaInsets();
  usePauseKeyboardManager();
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <HeaderChat quest={quest} onClose={navigation.goBack} />
      {/* On Android the app's root already makes room for the keyboard. */}
      <KeyboardAvoidingView
        enabled={Platform.OS === 'ios'}
        behavior="padding"
        // The footer's padding for the home indicator stays behind the keyboard.
        keyboardVerticalOffset={-bottom}
        style={styles.body}
      >
        {/* A link can switch the order; a draft must not move on to another customer. */}
        <Conversation key={quest.id} quest={quest} />
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

/**
 * All hooks run before the early returns below, since React needs the same hooks in the same order
 * on each render.
 */
function Conversation({ quest }: { quest: ChatQuest }) {
  const list = useRef<FlatList<CommsMessage>>(null);
  // The end of the chat is at offset 0, so the list has to keep its newest messages there. The
  // empty dependency list keeps the function's identity stable for `useChat`.
  const scrollToEnd = useCallback(() => list.current?.scrollToOffset({ offset: 0 }), []);
  const chat = useChat(quest.id, scrollToEnd);
  const withinBusinessHours = isWithinBusinessHours(quest);

  // Checked first, so an unregistered number hides the list and the footer whatever the hour, even
  // when messages are stored.
  if (chat.hasInvalidNumber) {
    return (
      <ChatNotice
        picture={image.img.chat.chatWarning}
        title={strings.chat_unavailable}
        text={strings.the_users_number_is_not_registered_in_whatsApp}
      />
    );
  }
  // Outside business hours the notice replaces everything only if there is nothing to read. With
  // one stored message the list stays, and the footer is told about the hours instead.
  if (!withinBusinessHours && chat.messages.length === 0) return <OutsideHoursNotice />;
  return (
    <>
      <MessageList
        ref={list}
        messages={chat.messages}
        userId={chat.userId}
        orderColor={orderColorOf(quest)}
        handleError={chat.handleError}
        footer={chat.isConnecting ? <Connecting quest={quest} /> : null}
      />
      <FooterChat
        quest={quest}
        withinBusinessHours={withinBusinessHours}
        onSendMessage={chat.handleSendMessage}
        onStartConversation={chat.handleStartConversation}
        onResumeConversation={chat.handleResumeConversation}
      />
    </>
  );
}

function Connecting({ quest }: { quest: ChatQuest }) {
  // Only the first word is used, so "Lucía Herrera" is greeted as "Lucía". The name goes through
  // `plainName` before it is placed inside bold markup.
  const name = plainName(firstWord(quest.pickingAndDelivery?.customerInfo?.name));
  return (
    <ChatNotice
      picture={image.img.chat.chatConnecting}
      text={`${strings.we_are_contacting_you_with} <b>${name}</b>`}
    >
      <ChatTimer questId={quest.id} />
    </ChatNotice>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.brand.primary },
  body: { flex: 1, backgroundColor: color.neutral.x200 },
});
