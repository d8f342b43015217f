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
import { acceptanceRate, standingOf } from './invitationRules';
import { type CheckinSummary } from './types';

const ids = testids.orderHandler;

type Props = {
  /** None where the store does not show it. */
  summary?: CheckinSummary | null;
  copy: string;
  forceAssignments?: boolean;
  pendingTasks?: readonly unknown[];
  pendingNextSlotTasks?: readonly unknown[];
  /** Above tasks that the worker has already. */
  onlySummary?: boolean;
};

const inkOf = {
  good: color.positive.x700,
  fair: color.warning.x700,
  poor: color.negative.x700,
};

/** How the day goes, for a worker who waits for orders at the store. */
export function WaitingForTasksView(props: Props) {
  const { summary, pendingTasks = [], pendingNextSlotTasks = [] } = props;
  const rate = summary ? acceptanceRate(summary) : 0;
  const rateInk = inkOf[standingOf(rate)];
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
              sign={<Icon name={icons.fire} size={26} color={rateInk} />}
              value={`${rate}%`}
              ink={rateInk}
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
  sign?: ReactNode;
  value: number | string;
  ink?: string;
  label: string;
  testID: string;
};

function Row({ picture, sign, value, ink = color.neutral.x700, label, testID }: RowProps) {
  return (
    <View style={styles.row}>
      {sign ?? <Image source={picture} resizeMode="contain" style={styles.sign} />}
      <QoText type="heading5" color={ink} style={styles.value} testID={testID}>
        {value}
      </QoText>
      <QoText type="body2" style={styles.label}>
        {label}
      </QoText>
    </View>
  );
}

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
  sign: { width: 26, height: 26 },
  value: { minWidth: 48 },
  label: { flex: 1 },
  waiting: { alignItems: 'center', padding: dims.horizontalSpace, gap: 16 },
  scene: { alignItems: 'center', justifyContent: 'center' },
  hand: { width: 200, height: 200 },
  animation: { position: 'absolute' },
});
