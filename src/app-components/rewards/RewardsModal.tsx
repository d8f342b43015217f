/*
 * Shows a modal card that tells the worker about a change of status. The status picks the header's
 * colour, title, reason and graph through getDesignByStatus and getGraphImage, while the badge
 * comes from the reward level unless the status is a block. Limit then states the number of tasks
 * and how it is affected. The component keeps no state: its buttons only report an action to the
 * parent, which decides what happens next.
 */
import {
  Image,
  type ImageStyle,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import { AppModal } from '@/platform/dialogs/appModal';
import { translucent } from '@/theme/color';
import { face, font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { Button } from '../Button';
import { hitSlopFor } from '../hitSlop';
import { Icon } from '../Icon';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import {
  checkBlockStatus,
  getBadgeInfo,
  getDesignByStatus,
  getGraphImage,
  LEVEL_STATUS,
} from './design';

const { image, string } = componentTheme;
const { color } = tokens.qo;

type RewardsModalProps = CardFonts & {
  /** A `REWARD_STATUS`. */
  rewardLevel?: string | null;
  /** The `LEVEL_STATUS` that is announced. */
  status?: string | null;
  /**
   * Printed as given. The wording around it depends only on the status, as no earlier limit is
   * compared.
   */
  limitOfBookings?: number | null;
  /**
   * Called by the cross in the header. Without a handler the press has no effect, as the modal
   * does not hide itself.
   */
  handleCloseButton?: (action: { type: 'CLOSE' }) => void;
  /**
   * The type follows the status: at risk it is GO_TO_MAP, otherwise GO_TO_FULFILLMENT.
   */
  handleTextButton?: (action: { type: 'GO_TO_MAP' | 'GO_TO_FULFILLMENT' }) => void;
};

/** Announces a change of reward level and its effect on future reservations. */
export function RewardsModal(props: RewardsModalProps) {
  const { rewardLevel, status, handleCloseButton, handleTextButton } = props;
  const { bold } = fontStyles(props);
  // The title and the reason are keys into the string table, not texts. Without a title the
  // heading is empty, and without a reason its line is not drawn at all.
  const { headerColor, headerTitle, statusReason } = getDesignByStatus(status);
  // A block status is looked up itself and replaces the level. For any other status the level
  // decides. The text colour found here is also used for the number in Limit.
  const badge = getBadgeInfo(checkBlockStatus(status) ? status : rewardLevel);
  // Both placements of the graph are handed over, since they are defined in the style sheet below.
  // What comes back is applied after styles.graph and so can override it.
  const { graphIcon, graphStyles } = getGraphImage<ImageStyle>(
    status,
    styles.falling,
    styles.rising,
  );
  // Controls three things that must agree: the warning in the body, the button's text and the
  // action it reports.
  const isAtRisk = status === LEVEL_STATUS.AtRisk;

  return (
    <AppModal>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <View style={[styles.header, { backgroundColor: headerColor }]}>
            <Image source={graphIcon} resizeMode="contain" style={[styles.graph, graphStyles]} />
            <Pressable
              role="button"
              aria-label={string.close}
              hitSlop={hitSlopFor(24)}
              onPress={() => handleCloseButton?.({ type: 'CLOSE' })}
              style={styles.close}
            >
              <Icon name="close" size={24} color={color.neutral.x100} />
            </Pressable>
            <Text role="heading" style={[styles.title, bold]}>
              {headerTitle && string[headerTitle]}
            </Text>
          </View>
          {badge.badgeIcon ? (
            <Image source={badge.badgeIcon} resizeMode="contain" style={styles.badge} />
          ) : null}
          <ScrollView contentContainerStyle={styles.body}>
            <Text style={[styles.level, bold]}>{badge.badgeTitle && string[badge.badgeTitle]}</Text>
            {statusReason ? <Text style={styles.reason}>{string[statusReason]}</Text> : null}
            <Limit {...props} numberColor={badge.badgeTextColor} />
            {isAtRisk ? (
              <View style={styles.warning}>
                <Image source={image.icon.RedWarning} resizeMode="contain" style={styles.icon} />
                <Text style={styles.warningText}>{string.acomplishWarning}</Text>
              </View>
            ) : null}
          </ScrollView>
          <Button
            text={(isAtRisk ? string.goToMap : string.goToFulfillmentScreen).toUpperCase()}
            textStyle={[styles.buttonText, bold]}
            containerStyle={styles.button}
            onPress={() =>
              handleTextButton?.({ type: isAtRisk ? 'GO_TO_MAP' : 'GO_TO_FULFILLMENT' })
            }
          />
        </View>
      </View>
    </AppModal>
  );
}

/** How many tasks the worker may reserve from now on. */
function Limit(props: RewardsModalProps & { numberColor?: string }) {
  const { status, limitOfBookings, numberColor } = props;
  const { regular, bold } = fontStyles(props);
  // There are three wordings. At risk joins maxBookings1 and maxBookings2; a level-up puts the
  // green word between maxBookings1 and maxBookings3; every other status, null included, puts the
  // red word there.
  const isUp = status === LEVEL_STATUS.LevelUp;
  return (
    <View style={styles.limitRow}>
      <Text numberOfLines={2} style={[styles.limitText, regular]}>
        {string.maxBookings1}
        {status === LEVEL_STATUS.AtRisk ? (
          string.maxBookings2
        ) : (
          <>
            <Text style={isUp ? styles.up : styles.down}>
              {isUp ? string.increased : string.decreased}
            </Text>
            {string.maxBookings3}
          </>
        )}
      </Text>
      <View style={styles.limitBox}>
        <Text style={[styles.limit, numberColor ? { color: numberColor } : null, bold]}>
          {limitOfBookings}
        </Text>
        <Text style={[styles.tasks, regular]}>{string.tasks}</Text>
      </View>
    </View>
  );
}

/**
 * The alignment is written after the spread, so it wins over one in the given text style.
 */
const centred = (text: TextStyle): TextStyle => ({ ...text, textAlign: 'center' });

/**
 * The card takes 75% of the backdrop's height and the header 42% of the card: on a backdrop 800
 * high that is 600 and 252, before any shrinking. The badge is rem(84) tall with a top margin of
 * rem(-42), so its upper half overlaps the header. The card clips its content at the rounded
 * corners, and the body scrolls when the text does not fit.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: translucent(color.neutral.x400, 'E6'),
  },
  card: {
    width: '90%',
    height: '75%',
    borderRadius: rem(10),
    overflow: 'hidden',
    alignItems: 'center',
    backgroundColor: color.neutral.x100,
  },
  header: {
    width: '100%',
    height: '42%',
    // Shrinks on short screens to leave room for the text.
    flexShrink: 100,
    minHeight: rem(110),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
  },
  graph: { position: 'absolute', left: 0, opacity: 0.2 },
  falling: { bottom: rem(20), width: '85%', height: '95%' },
  rising: { top: rem(60), width: '95%', height: '125%' },
  close: { position: 'absolute', top: 16, right: 16 },
  title: centred({ ...typeface(font.heading2), color: color.neutral.x100 }),
  badge: { width: rem(84), height: rem(84), marginTop: rem(-42) },
  body: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 20, paddingTop: 8 },
  level: centred({ ...typeface(font.heading4), color: color.neutral.x700 }),
  reason: centred({ ...typeface(font.body2), marginTop: 4, color: color.neutral.x600 }),
  limitRow: { flexDirection: 'row', alignItems: 'center', marginTop: 16, gap: 12 },
  limitText: {
    ...typeface(font.body1),
    flexShrink: 1,
    textAlign: 'right',
    color: color.neutral.x600,
  },
  up: { color: color.positive.x700 },
  down: { color: color.negative.x700 },
  limitBox: {
    alignItems: 'center',
    paddingHorizontal: 16,
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderColor: color.neutral.x400,
  },
  limit: { ...typeface(font.heading2), color: color.neutral.x700 },
  tasks: { ...face(font.body3), color: color.neutral.x600 },
  warning: { flexDirection: 'row', alignItems: 'center', marginTop: 16, gap: 8 },
  icon: { width: 24, height: 24 },
  warningText: { ...typeface(font.body2), flexShrink: 1, color: color.negative.x700 },
  button: {
    width: '90%',
    minHeight: 48,
    marginVertical: 16,
    borderRadius: 4,
    backgroundColor: color.brand.accent,
  },
  // The brand's blue is illegible on its dark blue.
  buttonText: centred({ ...face(font.button), color: color.neutral.x100 }),
});
