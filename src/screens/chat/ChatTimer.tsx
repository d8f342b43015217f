/*
 * Shows a countdown towards the deadline stored in the order's submission record, and nothing when
 * there is no such deadline.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { minutesAndSeconds } from '@/lib/clockText';
import { useCountdown } from '@/lib/useCountdown';
import { strings } from '@/locales';
import { SUBMISSION_FLAGS } from '@/model/Submission';
import { selectors, useAppSelector } from '@/store';
import { color } from '@/theme/color';

/** The time that the customer has left to take up the conversation. */
export function ChatTimer({ questId }: { questId: string }) {
  // Gives undefined when no request time is stored, 0 once the chat has finished, and otherwise
  // the stored time, which is used as the deadline itself.
  const deadline = useAppSelector((state) => {
    const record = selectors.SubmissionSelector.getSubmission(state, questId);
    if (!record?.chatRequestTimeStamp) return undefined;
    return record.flags.includes(SUBMISSION_FLAGS.CHAT_FINISHED) ? 0 : record.chatRequestTimeStamp;
  });
  // The hook must run on every render, so it gets 0 when there is no deadline and the return comes
  // after it.
  const remainingMs = useCountdown(deadline ?? 0);
  // Compares with undefined rather than testing for a falsy value: a finished chat has deadline 0
  // and must keep its box.
  if (deadline === undefined) return null;
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <Icon name="timer-outline" size={24} color={color.informative.x700} />
        <QoText role="timer" type="heading6" color={color.informative.x700}>
          {`${minutesAndSeconds(remainingMs)} min`}
        </QoText>
      </View>
      <QoText type="caption" isCentred>
        {strings.time_remaining_for_you_to_respond}
      </QoText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 4,
    marginTop: 16,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: color.informative.x300,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
