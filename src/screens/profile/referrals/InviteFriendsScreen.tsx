/*
 * Renders the referral page from the blocks that useReferralProgram returns. The kind of the body
 * picks one of four layouts: a code to copy and share, the progress towards a bonus, a coming-soon
 * notice, or an invitation to share the app. The footer follows minTasksToRefer alone, so it can
 * stand below a body or by itself. The screen makes no request and tracks nothing itself: a press
 * goes to a handler of the hook, which needs only the friend's reward passed back to it.
 */
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { headerHeight } from '@/components/header/headerStyles';
import { Loading } from '@/components/Loading';
import { Text, type TextProps } from '@/components/Text';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { type Glyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { useReferralProgram } from './useReferralProgram';

const ids = testids.referralScreen;
const pictures = image.referrals;

/**
 * blocks has three states that must stay distinct: undefined while the request runs, an empty
 * object when there is nothing to show, and a filled object otherwise. Only the first shows
 * Loading, so a failed request, which gives an empty object, ends the wait with a blank page.
 */
export function InviteFriendsScreen({ navigation, route }: ScreenProps<'InviteFriendsScreen'>) {
  const { userData } = route.params;
  // The rest pattern gathers the press handlers into actions, so a handler added to the hook is
  // available here without a change to this line.
  const { blocks, currency, ...actions } = useReferralProgram(navigation, userData);
  // The empty fallback lets the destructuring run while blocks is still undefined; body and
  // minTasksToRefer are then undefined and no layout matches.
  const { body, minTasksToRefer } = blocks ?? {};
  const symbol = userData.currencySymbol;

  // The comparisons with body.kind also narrow the union, which is what makes fields such as
  // body.reward or body.days readable inside each branch. At most one branch can match. The footer
  // is tested against undefined and not for truthiness, so a minimum of 0 tasks still shows it.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        {body?.kind === 'referrer' ? (
          <>
            <Picture source={pictures.ReferralImage} />
            <Title testID={ids.title}>
              {strings.referralScreenTitle(body.reward, currency, symbol)}
            </Title>
            <Text size="medium" testID={ids.text}>
              {strings.referralScreenText}
            </Text>
            <Link onPress={actions.onPressHowItWorks} testID={ids.howItWorks}>
              {strings.referralHowItWorksButton}
            </Link>
            <Pressable role="button" onPress={() => void actions.onPressCode()} style={styles.code}>
              <Title textAlign="center" testID={ids.code}>
                {userData.referralCode}
              </Title>
            </Pressable>
            <Link
              textAlign="center"
              onPress={() => actions.onPressShareCode(body.friendReward)}
              testID={ids.shareButton}
            >
              {strings.referralShareCodeButton}
            </Link>
          </>
        ) : null}
        {body?.kind === 'referred' ? (
          <>
            <Picture source={pictures.ReferralImage} />
            <Title>{strings.referredScreenTitle(body.needed, body.reward, currency, symbol)}</Title>
            <Link onPress={actions.onPressHowItWorks}>{strings.referredScreenHowItWorks}</Link>
            <GoalFact
              title={strings.referredScreenTimeToCompleteGoal}
              icon={icons.time}
              text={strings.referredScreenDays(body.days)}
            />
            <GoalFact
              title={strings.referredScreenYourProgress}
              icon={icons.filter}
              text={strings.referredScreenTasksProgress(body.approved, body.needed)}
            />
          </>
        ) : null}
        {body?.kind === 'comingSoon' ? (
          <>
            <Picture source={pictures.ReferralImage} />
            <Title>{strings.referralProgramCommingSoon}</Title>
          </>
        ) : null}
        {body?.kind === 'noCampaign' ? <NoCampaign onPressShare={actions.onPressShareApp} /> : null}
        {minTasksToRefer === undefined ? null : <WantToRefer tasks={minTasksToRefer} />}
      </ScrollView>
      {blocks ? null : <Loading />}
    </View>
  );
}

/**
 * Decoration only, hence hidden from screen readers. The contain mode fits the whole image into
 * the fixed height without cropping it.
 */
const Picture = ({ source }: { source: ImageSourcePropType }) => (
  <Image aria-hidden source={source} resizeMode="contain" style={styles.picture} />
);

/**
 * The caller's props are spread last, so a use can add to or override the size and the font, as
 * the centred titles do with textAlign.
 */
const Title = (props: TextProps) => <Text size="title" fontFamily="bold" {...props} />;

/**
 * A pressable text and not a button. Because the props come last, a textStyle from a caller would
 * replace styles.link as a whole and lose the vertical padding that enlarges the touch area.
 */
const Link = (props: TextProps) => (
  <Text
    size="medium"
    color="light-blue"
    underlined="underline"
    textStyle={styles.link}
    {...props}
  />
);

/**
 * One labelled figure of the referred worker's goal, with the title above and the icon beside the
 * text. The text arrives already formatted.
 */
const GoalFact = ({ title, icon, text }: { title: string; icon: Glyph; text: string }) => (
  <View style={styles.fact}>
    <Text size="medium" fontFamily="bold">
      {title}
    </Text>
    <View style={styles.row}>
      <Icon name={icon} size={35} color={color.neutral.x500} />
      <Text size="medium">{text}</Text>
    </View>
  </View>
);

/**
 * Returns a fragment, so both views become direct children of the scroll content. That matters for
 * the layout: the first view grows into the free height and thereby pushes the note about
 * campaigns to the bottom.
 */
const NoCampaign = ({ onPressShare }: { onPressShare: () => void }) => (
  <>
    <View style={styles.centred}>
      <Picture source={pictures.FriendsInviteImage} />
      <Title textAlign="center">{strings.inviteYourFriends}</Title>
      <QoButton
        type="primary"
        size="large"
        label={strings.inviteToDownload}
        onPress={onPressShare}
        testID={ids.shareAppButton}
      />
    </View>
    <View style={styles.fact}>
      <Text size="regular" fontFamily="bold">
        {strings.takeIntoConsideration}
      </Text>
      <Text size="regular">{strings.noActiveCampaigns}</Text>
    </View>
  </>
);

/**
 * The automatic top margin of styles.footer takes up the free height above this row, which keeps
 * it at the bottom even when the body is short or absent.
 */
const WantToRefer = ({ tasks }: { tasks: number }) => (
  <View style={[styles.row, styles.footer]}>
    <Image
      aria-hidden
      source={pictures.ReferralWantToRefer}
      resizeMode="contain"
      style={styles.footerIcon}
    />
    <View style={styles.footerTexts}>
      <Text size="large" fontFamily="bold">
        {strings.referredWantToRefeerTitle}
      </Text>
      <Text size="regular">{strings.referredWantToRefeerText(tasks)}</Text>
    </View>
  </View>
);

/**
 * The flexGrow of content makes it at least as tall as the viewport, and both the footer's
 * automatic margin and the growth of centred depend on it; longer content still scrolls. The
 * specific paddingBottom wins over the general padding.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: color.neutral.x100 },
  content: {
    flexGrow: 1,
    gap: 12,
    padding: dims.horizontalSpace,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom,
  },
  picture: { width: '100%', height: rem(150) },
  link: { paddingVertical: 10 },
  code: {
    height: 50,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: color.neutral.x400,
    backgroundColor: color.neutral.x200,
  },
  fact: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  centred: { flexGrow: 1, justifyContent: 'center', gap: 24 },
  footer: { marginTop: 'auto', padding: 16, borderRadius: 10, backgroundColor: color.neutral.x200 },
  footerIcon: { width: 37, height: 37 },
  footerTexts: { flex: 1, gap: 2 },
});
