/*
 * Renders one notice as a card with a picture, date, title and message, and with a "Resend" button
 * when the message names a task. What it shows is derived from the message text by the functions
 * of `noticeRules`. A press on the card is handed to the parent, while "Resend" and the links in
 * the message are handled here. Resending looks the task up first, then either opens its form or
 * dims the card and has the parent announce that the task is gone.
 */
import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { memo, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  Text as NativeText,
  TouchableOpacity,
  View,
} from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { getQuestById } from '@/services/api/graphqlApi';
import { isOwnLink } from '@/services/config/links';
import { convertDate } from '@/services/format/dates';
import { openFromPage } from '@/services/navigation/navigation';
import { formOf } from '@/services/quests/formOf';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { font } from '@/theme/font';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import {
  canResend,
  kindOf,
  type Notice,
  type NoticeType,
  piecesOf,
  resendTaskIdOf,
  titleOf,
} from './noticeRules';

dayjs.extend(localizedFormat);

const ids = testids.noticesScreen;

/**
 * Kinds without an entry, such as INFO, get the `RevisionV2` picture at render time.
 */
const pictures: Partial<Record<NoticeType, ImageSourcePropType>> = {
  SUCCESS: image.img.ResultPassedV2,
  ERROR: image.img.ResultErrorV2,
  WARNING: image.img.ResultWarningSoftRejectV2,
  SOFT_REJECT: image.img.ResultWarningSoftRejectV2,
  REFERRAL: image.referrals.ReferralNotification,
  RAFFLE_DRAW: image.icon.RaffleDrawNotification,
};

type Props = {
  notice: Notice;
  userId: string;
  onPress: (notice: Notice) => void;
  showNotAvailableTask: () => void;
};

/**
 * `memo` saves work only while the props keep their identity, so the parent has to pass the same
 * `notice` object and the same callbacks from render to render.
 */
export const NoticeItem = memo(function NoticeItem({
  notice,
  userId,
  onPress,
  showNotAvailableTask,
}: Props) {
  const { isBusy, runExclusive } = useExclusive();
  // Tied to the notice object, so that a fresh fetch clears the mark.
  const [unavailableNotice, setUnavailableNotice] = useState<Notice>();
  // Compared by identity, not content: an equal notice from a later fetch is another object, so
  // its button returns.
  const isUnavailable = unavailableNotice === notice;
  const kind = kindOf(notice);
  const title = titleOf(notice);
  // Independent of `kind`: "Aviso SR: <task id>" with type ERROR keeps the ERROR picture but still
  // gets the button.
  const taskId = resendTaskIdOf(notice);

  // The task is fetched at the press because its status or holder may have changed since the
  // notice was written. A failed lookup says nothing about the task, so it only raises an alert
  // and the button stays for another try. A missing task, or one this worker can't resend, marks
  // the notice unavailable.
  async function resend(questId: string) {
    const { data: quest, error } = await getQuestById({ questId });
    if (error) return showAlert(strings.errorTitle, strings.errorMessage);
    if (!quest || !canResend(quest, userId)) {
      setUnavailableNotice(notice);
      return showNotAvailableTask();
    }
    const { route, params } = formOf(quest);
    openFromPage(route, params);
  }

  return (
    <TouchableOpacity
      // An accessible card would hide its button and links from screen readers.
      accessible={kind === 'REFERRAL'}
      role={kind === 'REFERRAL' ? 'button' : undefined}
      activeOpacity={0.7}
      onPress={() => onPress(notice)}
    >
      <Card containerStyle={[styles.card, isUnavailable && styles.unavailable]}>
        <Image
          aria-hidden
          source={pictures[kind] ?? image.img.RevisionV2}
          resizeMode="contain"
          testID={ids.itemIcon}
          style={kind === 'REFERRAL' || kind === 'RAFFLE_DRAW' ? styles.smallIcon : styles.icon}
        />
        <View style={styles.texts}>
          <Text color="dark-gray" testID={ids.itemDate}>
            {convertDate(notice.date, 'LLL A', true)}
          </Text>
          {title ? (
            <Text size="medium" fontFamily="bold">
              {title}
            </Text>
          ) : null}
          <Text size="regular" testID={ids.itemMessage}>
            {piecesOf(notice).map(({ text, isLink }, index) =>
              isLink ? <Link key={index} url={text} /> : text,
            )}
          </Text>
          {taskId && !isUnavailable ? (
            // Keeps a press on the spinner from reaching the card.
            <View onStartShouldSetResponder={() => true}>
              <Button
                text={strings.resend}
                backgroundColor={color.brand.primary}
                isLoading={isBusy}
                onPress={() => void runExclusive(() => resend(taskId))}
                containerStyle={styles.button}
                testID={ids.itemCTAButton}
              />
            </View>
          ) : null}
        </View>
      </Card>
    </TouchableOpacity>
  );
});

function Link({ url }: { url: string }) {
  const { handleDeepLink } = useSession();
  async function open() {
    // The app's own links are routed through the session's deep link handler. Others leave the
    // app, and only if the device reports that it can open them; otherwise the press does nothing.
    if (isOwnLink(url)) await handleDeepLink(url);
    else if (await links.canOpen(url)) await links.open(url);
  }
  // `open` runs detached from the press handler, so the empty `catch` keeps a failed link from
  // becoming an unhandled rejection.
  return (
    <NativeText role="link" onPress={() => void open().catch(() => {})} testID={ids.itemURLButton}>
      <NativeText style={styles.link} testID={ids.itemURLText}>
        {url}
      </NativeText>
    </NativeText>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, marginVertical: 6 },
  unavailable: { opacity: 0.6 },
  icon: { width: 40, height: 40 },
  smallIcon: { width: 37, height: 37, marginRight: 3 },
  texts: { flex: 1, gap: 4 },
  link: {
    fontFamily: font.family.primary.bold,
    fontWeight: font.weight.bold,
    color: color.brand.primary,
    textDecorationLine: 'underline',
  },
  button: { marginTop: 8, marginBottom: 0 },
});
