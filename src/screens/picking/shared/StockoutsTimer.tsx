/*
 * Shows a countdown while an order waits for the customer's answer to suggested replacements, and
 * nothing at other times. The deadline comes from the order's stored record, and the ticking is
 * left to the small `Countdown` component, so the surrounding text is not rendered again with each
 * tick.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { minutesAndSeconds } from '@/lib/clockText';
import { useCountdown } from '@/lib/useCountdown';
import { getLanguage, strings } from '@/locales';
import { selectors, useAppSelector } from '@/store';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { isAwaitingCustomer } from './stockoutFlags';

const { color, font, space } = tokens.qo;
const { getSubmission } = selectors.SubmissionSelector;

type Props = {
  questId?: string | null;
  /** The order's colour. */
  color?: string | null;
  /** How many suggestions await an answer. */
  totalProducts: number;
};

/** The time that the customer has left to accept or reject the suggested replacements. */
export function StockoutsTimer({ questId, color: orderColor, totalProducts }: Props) {
  // Undefined hides the timer, while 0 stands for an order that is waiting but has no stored
  // deadline, so the check below must not be a plain falsy test. Selecting a number also spares a
  // render when other parts of the record change.
  const deadline = useAppSelector((state) => {
    const record = questId ? getSubmission(state, questId) : undefined;
    return isAwaitingCustomer(record?.flags) ? (record?.stockoutsTimeStamp ?? 0) : undefined;
  });
  if (deadline === undefined) return null;
  const tint = orderColor || color.informative.x700;
  // English puts its extra word after the time, the other languages before it.
  const isEnglish = getLanguage().startsWith('en');
  return (
    <View style={styles.row}>
      <Icon name="timer-outline" size={24} color={tint} />
      <View style={styles.lines}>
        <Text style={styles.text}>
          {isEnglish ? null : strings.remainingTimeCounterReplacements1}
          <Countdown deadline={deadline} tint={tint} />
          {isEnglish ? strings.left : null}
          {strings.remainingTimeCounterReplacements2}
        </Text>
        <TextTokenize style={styles.text}>
          {strings.accept_or_reject_replacements(totalProducts)}
        </TextTokenize>
      </View>
    </View>
  );
}

const HOUR_MS = 60 * 60 * 1000;

function Countdown({ deadline, tint }: { deadline: number; tint: string }) {
  // The remainder drops whole hours: 4,500,000 ms leaves 900,000 ms, which is 15 minutes.
  const remainingMs = useCountdown(deadline);
  return (
    <Text role="timer" style={[styles.time, { color: tint }]}>
      {minutesAndSeconds(remainingMs % HOUR_MS)}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, paddingVertical: space.x2 },
  lines: { flex: 1 },
  text: { ...typeface(font.body2), color: color.neutral.x600 },
  time: typeface(font.heading6),
});
