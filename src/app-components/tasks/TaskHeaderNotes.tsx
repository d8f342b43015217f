/*
 * Supplies the small notes around a task header: the retry badge, the resubmission deadline, the
 * cancellation note and the row naming a task's holder. They decide on wording, icon and colours
 * but not on whether they appear; TaskHeader does that.
 */
import { Image, Pressable, Text, View } from 'react-native';
import { type TaskHolder } from '@/model/FormattedQuest';
import { hitSlopFor } from '../hitSlop';
import { componentTheme } from '../theme';
import { type HeaderFonts } from './HeaderRow';
import { HeaderStyles as styles } from './taskStyles';

const { image, string } = componentTheme;

type SoftRejects = HeaderFonts & {
  countSoftReject?: number;
  maxSoftReject?: number;
  dueTime?: string;
};

/**
 * True on the last attempt, for example 3 of 3. It switches the badge to its negative colours and
 * the timer icon from orange to red.
 */
const isLast = ({ countSoftReject, maxSoftReject }: SoftRejects) =>
  countSoftReject === maxSoftReject;

export function SoftRejectBadge(props: SoftRejects) {
  // Count 1 and maximum 3 give "1/3", which replaces the literal marker `${count}` in the
  // translated text. The marker is in single quotes on purpose, so JavaScript does not interpolate
  // it.
  const count = `${props.countSoftReject}/${props.maxSoftReject}`;
  return (
    <View style={styles.softRejectRow}>
      <Text
        style={[
          styles.softRejectBadge,
          isLast(props) && styles.softRejectColorsNegative,
          props.boldFont,
          props.boldWeight,
        ]}
      >
        {string.softReject.replace('${count}', () => count)}
      </Text>
    </View>
  );
}

/** The deadline for resubmitting the task. */
export function SoftRejectDeadline(props: SoftRejects) {
  const timer = isLast(props) ? image.icon.TimerRed : image.icon.TimerOrange;
  return (
    <View style={styles.infoContainer}>
      <Image source={timer} resizeMode="contain" style={styles.mark} />
      <Text style={[styles.softRejectText, props.regularFont]}>
        {`${string.softRejectDescription.trimEnd()} `}
        <Text style={[styles.bold, props.boldFont, props.boldWeight]}>{props.dueTime}</Text>
      </Text>
    </View>
  );
}

/** "Hasta las" and "até as" precede a time of day; the half-hour-before phrase takes no article. */
const withoutArticle = (until: string) => until.replace(/ (las|as) $/, ' ');

/**
 * With a time, the note joins the "until" text, the time and the closing text. Without one, a text
 * ending in "hasta las " is cut to "hasta " before the half-hour phrase. The pattern needs the
 * trailing space, so translations must keep it.
 */
export function CancelNote({ cancelTime, regularFont }: HeaderFonts & { cancelTime?: string }) {
  return (
    <View style={styles.infoContainer}>
      <Image source={image.icon.Info} resizeMode="contain" style={styles.mark} />
      <Text style={[styles.cancelNote, regularFont]}>
        {cancelTime
          ? string.cancelUntil + cancelTime
          : withoutArticle(string.cancelUntil) + string.halfHour}
        {string.beforeTask}
      </Text>
    </View>
  );
}

type HolderProps = HeaderFonts & {
  holder: TaskHolder;
  onPressCallHandler?: (holder: { phoneNumber: string }) => void;
};

/**
 * Shows the holder's title, and a call button if there is a phone number. The handler receives the
 * number alone, not the whole holder.
 */
export function HolderRow({ holder, regularFont, onPressCallHandler }: HolderProps) {
  const { title, phoneNumber } = holder;
  return (
    <View style={styles.infoContainer}>
      <Text style={[styles.orderText, styles.product, regularFont]}>{title}</Text>
      {phoneNumber ? (
        <Pressable
          role="button"
          aria-label={string.callClient}
          hitSlop={hitSlopFor(24)}
          onPress={() => onPressCallHandler?.({ phoneNumber })}
        >
          <Image source={image.icon.Phone} resizeMode="contain" style={styles.phone} />
        </Pressable>
      ) : null}
    </View>
  );
}
