/*
 * Small notices shown with the stores: an offline line, a cluster banner, a message that there are
 * no tasks and a referral offer. They hold no state. Presses go to callbacks from the parent,
 * which also decides when a notice appears and goes.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Cluster } from '@/model/Quest';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';

/** Offline banner for workers who must check in at a store. */
export const CheckinStateIcon = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.state}>
    <QoText type="body2" color={color.neutral.x700}>
      <QoText type="body2" color={color.negative.x700}>
        {'• '}
      </QoText>
      {`${strings.you_are_offline} `}
    </QoText>
    <TouchableOpacity
      role="button"
      aria-label={strings.select_a_store_on_the_map}
      hitSlop={{ top: 20, bottom: 20, left: 50, right: 50 }}
      onPress={onPress}
      testID={testids.taskScreen.checkinButton}
    >
      <Icon name={icons.information} size={25} color={color.brand.primary} />
    </TouchableOpacity>
  </View>
);

/**
 * The whole banner is one button, and the chevron has no handler of its own. No space is added
 * between the sentence and the name, so the translated string has to end with one. Text beyond two
 * lines is cut off.
 */
export const ClusterBanner = (props: { cluster: Cluster; onPress: () => void }) => (
  <TouchableOpacity role="button" onPress={props.onPress} style={styles.cluster}>
    <QoText type="body2" color={color.neutral.x100} numberOfLines={2} style={styles.text}>
      {strings.receive_orders_from_stores_in_all_}
      {props.cluster.name}
    </QoText>
    <Icon name={icons.chevronRight} size={24} color={color.neutral.x100} />
  </TouchableOpacity>
);

/**
 * The heading is nested in the body text, so the two flow as one paragraph. Nothing separates them
 * here, so any space has to come from `strings.ops` or `text`.
 */
export const NoTasksFound = ({ text }: { text: string }) => (
  <View role="alert" style={styles.noTasks}>
    <QoText type="body2" color={color.neutral.x100}>
      <QoText type="heading6" color={color.neutral.x100}>
        {strings.ops}
      </QoText>
      {text}
    </QoText>
  </View>
);

/**
 * The amount and both currency fields go into a single `strings.referralInAppMessage` call, which
 * leaves their order and format to the translation.
 */
type ReferralProps = {
  amount: number;
  currency: string;
  currencySymbol: string;
  onCloseMessage: () => void;
  onOpenReferralPlan: () => void;
};

/**
 * Closing only calls `onCloseMessage`: the message stays until the parent stops rendering it. The
 * close icon is a sibling of the text block, so its press does not also open the plan.
 */
export const ReferralInAppMessage = (props: ReferralProps) => (
  <View style={styles.referral}>
    <Icon name={icons.information} size={24} color={color.informative.x700} />
    <View style={styles.text}>
      <QoText type="body2" color={color.neutral.x700}>
        {strings.referralInAppMessage(props.amount, props.currency, props.currencySymbol)}
      </QoText>
      <TouchableOpacity
        role="button"
        hitSlop={hitSlopFor(24)}
        onPress={props.onOpenReferralPlan}
        style={styles.plan}
      >
        <QoText type="subtitle2" color={color.informative.x700}>
          {strings.referralInAppMessageCTA}
        </QoText>
        <Icon name={icons.chevronRight} size={20} color={color.informative.x700} />
      </TouchableOpacity>
    </View>
    <TouchableOpacity
      role="button"
      aria-label={strings.close}
      hitSlop={hitSlopFor(25)}
      onPress={props.onCloseMessage}
    >
      <Icon name={icons.close} size={25} color={color.brand.primary} />
    </TouchableOpacity>
  </View>
);

/**
 * `as const` keeps `'row'` a literal type. Widened to `string`, it would not fit `flexDirection`
 * in the three styles that spread this object.
 */
const row = { flexDirection: 'row', paddingHorizontal: dims.horizontalSpace } as const;

/**
 * `text` takes the free width, which makes long text wrap and keeps the icon after it at the edge.
 * The rows have a minimum height and no fixed one, so they grow with a second line or a larger
 * font.
 */
const styles = StyleSheet.create({
  text: { flex: 1 },
  state: {
    ...row,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x300,
  },
  cluster: {
    ...row,
    minHeight: 42,
    alignItems: 'center',
    gap: 8,
    backgroundColor: color.informative.x700,
  },
  noTasks: {
    margin: dims.horizontalSpace,
    padding: 12,
    borderRadius: 8,
    backgroundColor: color.negative.x700,
  },
  referral: { ...row, paddingVertical: 12, gap: 12, backgroundColor: color.informative.x300 },
  plan: { flexDirection: 'row', alignSelf: 'flex-end', alignItems: 'center', marginTop: 8 },
});
