/*
 * Renders a block of figures about the store and, below it, a waiting illustration with a text.
 * The two parts are decided separately: the figures need a summary, and the illustration is
 * dropped only if `onlySummary` is set and a summary exists. The acceptance rate is computed from
 * the summary by the shared invitation rules, and its level picks the colour of that row's icon
 * and figure.
 */
import { type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { AnimatedView } from '@/components/AnimatedView';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { acceptanceRate, acceptanceLevelOf } from './invitationRules';
import { type CheckinSummary } from './types';

const ids = testids.orderHandler;

type Props = {
  /** Absent if the store has the summary turned off. */
  summary?: CheckinSummary | null;
  copy: string;
  /**
   * Leaves out the acceptance rate, so the summary has three rows instead of four.
   */
  forceAssignments?: boolean;
  /**
   * Only the length of this list and the next is used, hence the `unknown` elements. A list left
   * out counts as 0.
   */
  pendingTasks?: readonly unknown[];
  pendingNextSlotTasks?: readonly unknown[];
  /** Set when rendered above the worker's own tasks. */
  onlySummary?: boolean;
};

/**
 * Looked up by the result of `acceptanceLevelOf`, so a new level there needs a colour here.
 */
const levelColors = {
  good: color.positive.x700,
  fair: color.warning.x700,
  poor: color.negative.x700,
};

/** The store's daily summary and the "waiting for orders" animation. */
export function WaitingForTasksView(props: Props) {
  const { summary, pendingTasks = [], pendingNextSlotTasks = [] } = props;
  // The 0 used without a summary is never displayed, as the rate row sits inside the summary
  // branch. It only keeps the colour lookup below valid.
  const rate = summary ? acceptanceRate(summary) : 0;
  const rateColor = levelColors[acceptanceLevelOf(rate)];
  // With `onlySummary` but no summary the illustration still appears, so the view is never blank.
  // With both, only the figures show; without `onlySummary`, they stand above the illustration.
  return (
    <AnimatedView motion="fadeInUp">
      {summary ? (
        <View style={styles.summary}>
          <Row
            picture={image.icon.HandlerTasks}
            value={pendingTasks.length}
            label={strings.restDayTasks}
            testID={ids.restDayTasks}
          />
          <Row
            picture={image.icon.HandlerNextTasks}
            value={pendingNextSlotTasks.length}
            label={strings.nextSlotTasks}
            testID={ids.nextSlotTasks}
          />
          <Row
            picture={image.icon.HandlerUsers}
            value={summary.users_checked_in}
            label={strings.usersOnline}
            testID={ids.usersOnline}
          />
          {props.forceAssignments ? null : (
            <Row
              icon={<Icon name={icons.fire} size={26} color={rateColor} />}
              value={`${rate}%`}
              textColor={rateColor}
              label={strings.acceptanceRate}
              testID={ids.acceptanceRate}
            />
          )}
        </View>
      ) : null}
      {props.onlySummary && summary ? null : (
        <View style={styles.waiting}>
          <View style={styles.scene}>
            <Image
              source={image.img.WaitingHand}
              resizeMode="contain"
              style={styles.hand}
              testID={ids.waitingHand}
            />
            <View style={styles.animation}>
              <VectorAnimation source={animation.waiting} width={150} height={150} />
            </View>
          </View>
          <QoText type="heading6" isCentred testID={ids.waitingText}>
            {props.copy}
          </QoText>
        </View>
      )}
    </AnimatedView>
  );
}

type RowProps = {
  picture?: ImageSourcePropType;
  icon?: ReactNode;
  /**
   * Counts come as numbers, the rate as finished text such as `85%`.
   */
  value: number | string;
  textColor?: string;
  label: string;
  testID: string;
};

/**
 * `icon` wins over `picture`; callers give one of the two. The rate row passes an icon because its
 * colour varies.
 */
function Row({ picture, icon, value, textColor = color.neutral.x700, label, testID }: RowProps) {
  return (
    <View style={styles.row}>
      {icon ?? <Image source={picture} resizeMode="contain" style={styles.icon} />}
      <QoText type="heading5" color={textColor} style={styles.value} testID={testID}>
        {value}
      </QoText>
      <QoText type="body2" style={styles.label}>
        {label}
      </QoText>
    </View>
  );
}

/**
 * The minimum width of `value` lines up the labels while the figures stay narrow. `animation` is
 * absolute, so it lies over the hand and takes no room, and the centring of `scene` still applies
 * to it.
 */
const styles = StyleSheet.create({
  summary: { paddingHorizontal: dims.horizontalSpace },
  row: {
    height: 62,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: color.neutral.x300,
  },
  icon: { width: 26, height: 26 },
  value: { minWidth: 48 },
  label: { flex: 1 },
  waiting: { alignItems: 'center', padding: dims.horizontalSpace, gap: 16 },
  scene: { alignItems: 'center', justifyContent: 'center' },
  hand: { width: 200, height: 200 },
  animation: { position: 'absolute' },
});
