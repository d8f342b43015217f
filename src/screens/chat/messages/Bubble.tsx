/*
 * Draws the frame round one chat message: title, content and time inside the bubble, with the
 * delivery status or an error line beneath it. The content comes in as children, so texts, photos
 * and places share the same frame. The direction decides the side, the background and whether
 * there is an avatar. An error turns the whole column into a button that hands the item to
 * handleError for another try.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { SENDER_TYPES } from '@/model/Comms';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { Avatar } from '../Avatar';
import { type ChatItem } from './chatItem';

type Props = { item: ChatItem; handleError: (item: ChatItem) => void; children: ReactNode };

export function Bubble({ item, handleError, children }: Props) {
  const { direction, titleColor, status, error } = item;
  const isBot = item.senderType === SENDER_TYPES.QUORVI_BOT;
  // Built apart from its wrapper, so that a message looks the same whether or not it can be
  // pressed.
  const content = (
    <>
      <View style={[styles.bubble, direction === 'outgoing' && styles.ownBubble]}>
        {item.hideTitle ? null : (
          <QoText type="caption" color={titleColor}>
            {item.title}
          </QoText>
        )}
        {children}
        <QoText type="caption" color={color.neutral.x600} style={styles.right}>
          {item.time}
        </QoText>
      </View>
      {status ? (
        <QoText type="caption" color={color.neutral.x700} style={styles.right}>
          {status}
        </QoText>
      ) : null}
      {error ? (
        <QoText type="caption" color={color.negative.x700} style={styles.right}>
          {strings.not_sent_tap_to_try_again}
        </QoText>
      ) : null}
    </>
  );
  return (
    <View style={[styles.row, directionStyles[direction]]}>
      {direction === 'incoming' ? (
        <Avatar
          color={titleColor}
          icon="account-circle"
          source={isBot ? image.img.Symbol : undefined}
        />
      ) : null}
      {error ? (
        <Pressable role="button" onPress={() => handleError(item)} style={styles.column}>
          {content}
        </Pressable>
      ) : (
        <View style={styles.column}>{content}</View>
      )}
    </View>
  );
}

/**
 * The padding lies on the side away from the sender, so even a long message leaves 50 free there.
 */
const directionStyles = StyleSheet.create({
  incoming: { paddingRight: 50 },
  outgoing: { paddingLeft: 50, justifyContent: 'flex-end' },
});

/**
 * The column may shrink, so long text wraps beside the avatar and doesn't run out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginHorizontal: 16, marginVertical: 4 },
  column: { flexShrink: 1, gap: 2 },
  bubble: { gap: 2, padding: 8, borderRadius: 4, backgroundColor: color.neutral.x100 },
  ownBubble: { alignSelf: 'flex-end', maxWidth: '100%', backgroundColor: color.informative.x300 },
  right: { textAlign: 'right' },
});
