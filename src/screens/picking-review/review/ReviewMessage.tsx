/*
 * Shows a short notice with an icon and, where the caller allows it, a close button. ReviewBanner
 * only draws what it is given, while ReviewMessage picks the text and remembers whether the worker
 * closed it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

/**
 * Without isPositive the banner looks like a warning, and without onClose it cannot be closed.
 */
type BannerProps = { text: string; isPositive?: boolean; onClose?: () => void };

export function ReviewBanner({ text, isPositive, onClose }: BannerProps) {
  return (
    <View style={[orderFlowStyles.bottomContainerMessage, styles.banner]}>
      <Icon
        name={isPositive ? icons.checkCircle : icons.alertCircle}
        color={isPositive ? color.positive.x700 : color.warning.x700}
      />
      <QoText type="body2" color={color.neutral.x700} style={styles.text}>
        {text}
      </QoText>
      {onClose ? (
        <Pressable
          role="button"
          aria-label={strings.close}
          hitSlop={hitSlopFor(20)}
          onPress={onClose}
        >
          <Icon name={icons.close} size={20} color={color.brand.primary} />
        </Pressable>
      ) : null}
    </View>
  );
}

/** Says whether the delivery can start. */
export function ReviewMessage({ ordersReviewed }: { ordersReviewed: boolean }) {
  // Lasts as long as the component is mounted. A message that was closed while orders were open
  // stays closed when ordersReviewed turns true.
  const [isClosed, setClosed] = useState(false);
  if (isClosed) return null;
  return (
    <ReviewBanner
      text={
        ordersReviewed
          ? strings.you_are_ready_to_start_delivery
          : strings.start_delivery_after_review_all_the_orders
      }
      isPositive={ordersReviewed}
      onClose={() => setClosed(true)}
    />
  );
}

/**
 * The text takes the width between the icons, so a long one wraps and does not push the close
 * button out.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  text: { flex: 1 },
});
