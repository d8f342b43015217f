/*
 * Lets the worker pick which customer of a batch to chat with. The route's quests pass through
 * `useWorkingOrders`, and the resulting orders feed both the message count and the rows. Each row
 * reads its own conversation state and unread count from the store, so a new message need not come
 * through the parent to update a badge. Pressing a row opens `ChatScreen` with that order.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { BounceIn } from '@/components/AnimatedView';
import { QoText } from '@/components/QoText';
import { type ChatQuest } from '@/model/routeParams/chat';
import { useWorkingOrders } from '@/services/batch/useBatch';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { selectors, useAppSelector } from '@/store';
import { color } from '@/theme/color';
import { OutsideHoursNotice } from './ChatNotice';
import { isConversationOpen, isWithinBusinessHours } from './footerRules';
import { HeaderChatPerson } from './HeaderChat';

const { CommsSelector, SubmissionSelector } = selectors;

/** Lists the customers of a batch, with their unread messages. */
export function ChatSelectorScreen({ navigation, route }: ScreenProps<'ChatSelectorScreen'>) {
  const batchedQuests = useWorkingOrders(route.params.batchedQuests);
  const questIds = batchedQuests.map(({ id }) => id);
  // Counts the messages of all these orders together. One message in any of them keeps the whole
  // list available outside business hours, so that it can still be read. Without messages, the
  // hours of the first order decide for the batch.
  const messageCount = useAppSelector((state) => CommsSelector.getMessagesCount(state, questIds));
  return (
    <View style={styles.screen}>
      {messageCount > 0 || isWithinBusinessHours(batchedQuests[0]) ? (
        <FlatList
          data={batchedQuests}
          keyExtractor={({ id }) => id}
          renderItem={({ item: quest }) => (
            <CustomerRow
              quest={quest}
              onPress={() => navigation.navigate('ChatScreen', { quest })}
            />
          )}
        />
      ) : (
        <OutsideHoursNotice />
      )}
    </View>
  );
}

function CustomerRow({ quest, onPress }: { quest: ChatQuest; onPress: () => void }) {
  // The selector returns a plain boolean, so the row renders again only when the conversation
  // opens or closes, not on each change of the record. A missing record passes undefined flags.
  const isOpen = useAppSelector((state) =>
    isConversationOpen(SubmissionSelector.getSubmission(state, quest.id)?.flags),
  );
  return (
    <Pressable role="button" onPress={onPress} style={styles.row}>
      <HeaderChatPerson quest={quest} status={isOpen ? 'positive' : undefined} />
      <ChatBadge questId={quest.id} />
    </Pressable>
  );
}

function ChatBadge({ questId }: { questId: string }) {
  const unread = useAppSelector((state) => CommsSelector.getUnreadMessagesCount(state, questId));
  // No badge at zero. Because it mounts when the first unread message arrives, its entrance
  // animation plays then; going from 1 to 2 only changes the number.
  if (unread === 0) return null;
  return (
    <BounceIn style={styles.badge}>
      <QoText type="caption" color={color.neutral.x100} testID="chat-badge">
        {unread}
      </QoText>
    </BounceIn>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.neutral.x300,
  },
  badge: {
    minWidth: 20,
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: color.negative.x700,
  },
});
