/*
 * Renders the privacy policy, referral and referred dialogs, each while its own session flag is
 * true. The components hold no state: they read texts, amounts and the loading flag from the
 * session, and their buttons call session functions. Those functions clear the flag, which
 * unmounts the dialog. More than one can be open, so closing one may reveal another beneath it.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { Toast } from '@/app-components/toast/Toast';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { copyText } from '@/platform/device/clipboard';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';

/** App-wide modals that stay until the worker responds. The last one renders on top. */
export function SessionDialogs() {
  const { showingUpdatedPrivacyPolicy, shownReferralDialog, showReferredDialog } = useSession();
  return (
    <>
      {showingUpdatedPrivacyPolicy ? <ModalPrivacyPolicy /> : null}
      {shownReferralDialog ? <ModalReferral /> : null}
      {showReferredDialog ? <ModalReferred /> : null}
    </>
  );
}

/**
 * `ModalComponent` takes its body as one node, so the dialogs compose it from these small pieces.
 */
const Paragraph = ({ children }: { children: ReactNode }) => <QoText isCentred>{children}</QoText>;

/**
 * A text with the link role rather than a button, so it reads as part of the paragraphs around it.
 */
function PageLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <QoText role="link" color={color.brand.primary} onPress={onPress} style={styles.link}>
      {text}
    </QoText>
  );
}

/**
 * Accepting keeps the dialog open with its loading state until the request has finished. The two
 * links take another path: `openWebView` hides the dialog without recording consent and hands the
 * page a function that can show it again.
 */
function ModalPrivacyPolicy() {
  const { isModalLoading, hideUpdatedPrivacyPolicy, openWebView } = useSession();
  return (
    <ModalComponent
      icon={icons.shieldCheck}
      iconSize={55}
      iconColor={color.brand.primary}
      headerText={strings.updated_privacy_policy_title}
      headerTextStyle={styles.title}
      bodyViewStyle={styles.body}
      bodyView={
        <>
          <Paragraph>{strings.updated_privacy_policy_message_pdt}</Paragraph>
          <PageLink
            text={strings.updated_privacy_policy_link_pdt}
            onPress={() => openWebView('PDT')}
          />
          <Paragraph>{strings.updated_privacy_policy_message_pp}</Paragraph>
          <PageLink
            text={strings.updated_privacy_policy_link_pp}
            onPress={() => openWebView('PP')}
          />
        </>
      }
      bottomButtonText={strings.updated_privacy_policy_cta}
      bottomButtonStyle={dialogStyles.filled}
      bottomButtonTextStyle={dialogStyles.onFilled}
      bottomButtonhandler={() => void hideUpdatedPrivacyPolicy()}
      isLoading={isModalLoading}
    />
  );
}

/**
 * The code, the reward and the loading flag all come from the session. Sharing and "how it works"
 * both end by saving that the dialog was seen, whereas copying the code leaves the dialog open and
 * saves nothing.
 */
function ModalReferral() {
  const session = useSession();
  const { isModalLoading, referralCode, onShareCodePress, onHowItWorksPress } = session;
  // Without a code there is nothing to copy, so the press is ignored. The toast comes after the
  // awaited copy, so a copy that throws shows no success message.
  const onPressCode = async () => {
    if (!referralCode) return;
    await copyText(referralCode);
    Toast.show({
      type: 'success',
      text2: strings.referralCodeSuccesfullyCopied,
      position: 'bottom',
    });
  };
  // The share button loses both its text and its handler while loading, so a second share can't
  // start during the save. The reward shown here is the worker's own, `referrerRewardAmount`; the
  // shared message uses the friend's amount instead. Missing amounts fall back to 0 and a missing
  // currency to an empty text.
  return (
    <ModalComponent
      image={image.referrals.ReferralImage}
      imageStyle={styles.picture}
      headerText={strings.referralModalTitle}
      headerTextStyle={styles.title}
      bodyViewStyle={styles.body}
      bodyView={
        <>
          <Paragraph>
            {strings.referralModalText(
              session.referrerRewardAmount ?? 0,
              session.referrerRewardAmountCurrency ?? '',
              session.currencySymbol,
            )}
          </Paragraph>
          <Pressable role="button" onPress={() => void onPressCode()} style={styles.code}>
            <QoText type="heading3" color={color.neutral.x700}>
              {referralCode}
            </QoText>
          </Pressable>
        </>
      }
      upperButtonText={isModalLoading ? undefined : strings.referralModalShareButton}
      upperButtonStyle={dialogStyles.filled}
      upperButtonTextStyle={dialogStyles.onFilled}
      upperButtonHandler={isModalLoading ? undefined : () => void onShareCodePress()}
      bottomButtonText={strings.referralModalHowItWorksButton}
      bottomButtonStyle={dialogStyles.plain}
      bottomButtonTextStyle={dialogStyles.onPlain}
      bottomButtonhandler={() => void onHowItWorksPress()}
      isLoading={isModalLoading}
    />
  );
}

/**
 * Shown to a worker who was invited by someone else. It needs no loading state, because
 * `onReferredPlanPress` clears the flag synchronously and makes no request before opening the next
 * page.
 */
function ModalReferred() {
  const { referrerName, onReferredPlanPress } = useSession();
  return (
    <ModalComponent
      image={image.referrals.ReferralImage}
      imageStyle={styles.picture}
      headerText={strings.referredModalTitle}
      headerTextStyle={styles.title}
      bodyViewStyle={styles.body}
      bodyView={
        <>
          <Paragraph>{strings.referredModalText(referrerName ?? '')}</Paragraph>
          <QoText type="subtitle1" isCentred>
            {strings.referredModalLearnAndWin}
          </QoText>
        </>
      }
      bottomButtonText={strings.referredModalReferralPlan}
      bottomButtonStyle={dialogStyles.filled}
      bottomButtonTextStyle={dialogStyles.onFilled}
      bottomButtonhandler={onReferredPlanPress}
    />
  );
}

/**
 * Sizes wrapped in `rem` go through the theme's scaling helper; the plain numbers are used as they
 * are.
 */
const styles = StyleSheet.create({
  title: { marginVertical: rem(12) },
  body: { width: '100%', alignItems: 'center', gap: 8, marginBottom: rem(16) },
  link: { textAlign: 'center', textDecorationLine: 'underline', paddingVertical: 4 },
  picture: { width: rem(160), height: rem(130) },
  code: {
    paddingVertical: 12,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.neutral.x400,
  },
});
