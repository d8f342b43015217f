/*
 * Renders a conversation from its newest message upwards. MessageList turns the order round and
 * gives each Row its older neighbour, Row makes a chat item from the message and that context, and
 * renderChatItem picks the view by type. Everything but a conversation notice is framed by a
 * Bubble.
 */
import { memo, type ReactElement, type Ref, useMemo } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { type CommsMessage } from '@/model/Comms';
import { Bubble } from './Bubble';
import { type ChatItem, normalizeChatItem, type RowContext } from './chatItem';
import {
  ConversationNotification,
  MessageImage,
  MessageLocation,
  MessageText,
} from './MessageViews';

type HandleError = (item: ChatItem) => void;

function renderChatItem(item: ChatItem, handleError: HandleError) {
  if (item.type === 'conversation') return <ConversationNotification message={item} />;
  // A type without a view of its own falls back to text.
  const Content =
    item.type === 'image' ? MessageImage : item.type === 'location' ? MessageLocation : MessageText;
  return (
    <Bubble item={item} handleError={handleError}>
      <Content message={item} />
    </Bubble>
  );
}

type RowProps = RowContext & { message: CommsMessage; handleError: HandleError };

/**
 * Skips rendering while its props are unchanged, so handleError must keep its identity or every
 * row renders again.
 */
const Row = memo(function Row({ message, handleError, ...context }: RowProps) {
  return renderChatItem(normalizeChatItem(message, context), handleError);
});

type Props = Pick<RowProps, 'userId' | 'orderColor' | 'handleError'> & {
  messages: CommsMessage[];
  /** Rendered after the newest message. */
  footer: ReactElement | null;
  ref: Ref<FlatList<CommsMessage>>;
};

/** Inverted, so that a long chat opens at its end without rendering what comes before. */
export function MessageList({ messages, footer, ref, ...rowProps }: Props) {
  // Copied first, because reverse works in place and would reorder the caller's array. The message
  // before another one in time now sits at index + 1, and the oldest has none.
  const newestFirst = useMemo(() => [...messages].reverse(), [messages]);
  return (
    <FlatList
      ref={ref}
      inverted
      data={newestFirst}
      keyExtractor={({ uuid }) => uuid}
      renderItem={({ item, index }) => (
        <Row {...rowProps} message={item} previous={newestFirst[index + 1]} isLast={index === 0} />
      )}
      ListHeaderComponent={footer}
      initialNumToRender={12}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // In an inverted list "flex-end" is the top, where a short chat begins.
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: 12 },
});
