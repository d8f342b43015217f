import { CommonActions, useNavigation } from '@react-navigation/native';
import { Image, TouchableOpacity } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { selectors, useAppSelector } from '@/store';
import { image } from '@/theme/images';
import { BounceIn } from '../AnimatedView';
import { chatStyles } from './headerStyles';

type TaskParams = {
  quest?: Quest;
  batchedQuests?: Quest[];
  schema?: FormSchema;
  schemas?: unknown;
};

/** The way from a task's step to its chats, with a dot while a customer waits for an answer. */
export function ChatHeaderBadge({ task, onPress }: { task?: TaskParams; onPress?: () => void }) {
  const navigation = useNavigation();
  // Within a drawer the task's parameters stand on its first route; other headers hand them over.
  const params = task ?? (navigation.getState()?.routes[0]?.params as TaskParams | undefined);
  const { quest, batchedQuests, schema, schemas } = params ?? {};
  const orders = batchedQuests ?? (quest ? [quest] : []);
  const unread = useAppSelector((state) =>
    selectors.CommsSelector.getUnreadMessagesCount(
      state,
      orders.map(({ id }) => id),
    ),
  );

  const onPressChat = () => {
    if (onPress) return onPress();
    navigation.dispatch(
      CommonActions.navigate('ChatSelectorScreen', {
        quest,
        schema,
        batchedQuests: orders,
        schemas,
      }),
    );
  };

  return (
    <TouchableOpacity
      role="button"
      aria-label={strings.open_chat}
      hitSlop={hitSlopFor(21)}
      onPress={onPressChat}
      style={chatStyles.container}
    >
      <Image source={image.icon.ChatBubble} resizeMode="contain" style={chatStyles.icon} />
      {unread > 0 ? <BounceIn style={chatStyles.dot} /> : null}
    </TouchableOpacity>
  );
}
