/*
 * Draws a centred notice with a picture, a heading that counts the ignored tasks and an
 * explanation.
 */
import { Image, StyleSheet, View } from 'react-native';
import { BounceIn } from '@/components/AnimatedView';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';

/** Replaces the list for a worker who ignored too many invitations. */
export function PenaltyView({ maxIgnoredTasks }: { maxIgnoredTasks: number }) {
  // The number shown is the limit passed in, not a tally kept here: with 3, both the heading and
  // the explanation say 3.
  return (
    <View style={styles.view}>
      <BounceIn>
        <Image source={image.img.Penalty} resizeMode="contain" style={styles.picture} />
      </BounceIn>
      <QoText type="heading2" color={color.negative.x700} isCentred>
        {`${maxIgnoredTasks} ${strings.tasks_ignored}`}
      </QoText>
      <QoText color={color.neutral.x500} isCentred>
        {strings.you_ignore_consecutive_tasks_you_wont_receive_tasks_until_tomorrow(
          maxIgnoredTasks,
        )}
      </QoText>
    </View>
  );
}

/**
 * `flex: 1` and the view's own background let it fill the space the list would have taken.
 */
const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: dims.horizontal,
    gap: 16,
    backgroundColor: color.neutral.x100,
  },
  picture: { width: 180, height: 180 },
});
