/*
 * Draws the top bar of the chat, with a close button, the customer and a call button. The customer
 * part is separate because `ChatSelectorScreen` uses it for its rows too, where it also receives a
 * status for the avatar.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ChatQuest } from '@/model/routeParams/chat';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { Avatar, type AvatarStatus } from './Avatar';

/**
 * Shared by the avatar and the message list, so an order without a colour of its own gets the same
 * fallback in both.
 */
export const orderColorOf = (quest: ChatQuest): string => quest.color ?? color.Orders[0];

/** The customer's name and the order's id. */
export function HeaderChatPerson({ quest, status }: { quest: ChatQuest; status?: AvatarStatus }) {
  // May be undefined, in which case the name stays blank. For the id, `checkoutNote` wins over
  // `externalOrderId`, and an empty note counts as missing: with an empty note and external id
  // "77", the line reads "ID 77".
  const order = quest.pickingAndDelivery;
  return (
    <View style={styles.person}>
      <Avatar icon="account-circle" color={orderColorOf(quest)} status={status} />
      <View style={styles.lines}>
        <QoText type="subtitle1" color={color.neutral.x700} numberOfLines={1}>
          {order?.customerInfo?.name}
        </QoText>
        <QoText type="caption" color={color.neutral.x500} numberOfLines={1}>
          {`ID ${order?.checkoutNote || order?.externalOrderId || ''}`}
        </QoText>
      </View>
    </View>
  );
}

export function HeaderChat({ quest, onClose }: { quest: ChatQuest; onClose: () => void }) {
  // The modal belongs to the session and not to this header, so the button only asks for it and
  // passes the order along.
  const { showCallCustomerModal } = useSession();
  return (
    <View style={styles.header}>
      <Pressable
        role="button"
        aria-label={strings.close}
        hitSlop={4}
        onPress={onClose}
        style={styles.button}
      >
        <Icon name="close" size={24} color={color.neutral.x700} />
      </Pressable>
      <HeaderChatPerson quest={quest} />
      <Pressable
        role="button"
        aria-label={strings.voiceCallClient}
        hitSlop={4}
        onPress={() => showCallCustomerModal(quest, 'DELIVERY_PICKUP_ORDER_SCREEN', {})}
        style={styles.button}
      >
        <Icon name="phone" size={24} color={color.brand.primary} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    backgroundColor: color.neutral.x100,
  },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1 },
});
