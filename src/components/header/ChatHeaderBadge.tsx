import { CommonActions, useNavigation } from '@react-navigation/native';
import { type Ref } from 'react';
import { Image, TouchableOpacity, type View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { useWorkingOrders } from '@/services/batch/useBatch';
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

type Props = { task?: TaskParams; onPress?: () => void; ref?: Ref<View> };

/** Opens a task's chats, with a dot while there are unread messages. */
export function ChatHeaderBadge({ task, onPress, ref }: Props) {
  const navigation = useNavigation();
  // Inside a drawer the task's params are on its first route; other headers pass them as props.
  const params = task ?? (navigation.getState()?.routes[0]?.params as TaskParams | undefined);
  const { quest, batchedQuests, schema, schemas } = params ?? {};
  const orders = useWorkingOrders(batchedQuests ?? (quest ? [quest] : []));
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
      ref={ref}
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
