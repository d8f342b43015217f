/*
 * Draws the pages of the store choice purely from props, without state of their own. Each puts its
 * content and, where it has some, its buttons into TraineePage, and reports presses through
 * callbacks, so the caller decides what a press does and which page comes next. nameOf gives the
 * proposal and the summary the same wording for a store, and Important gives the credential page
 * and the summary the same warning row.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Image as RemoteImage } from '@/components/Image';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type SuggestedStore } from '@/model/Onboarding';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { FilledButton, TextButton, TraineePage } from './traineeViews';

/**
 * Shorthand for the shared image table; the pictures are bundled, unlike the retailer's logo,
 * which is loaded by URL.
 */
const pictures = image.img;

/**
 * Puts the retailer first: a retailer named "Alfa" with a store named "Centro" gives "Alfa -
 * Centro".
 */
const nameOf = ({ retailer, name }: SuggestedStore) => `${retailer.name} - ${name}`;

/**
 * The caption is off by default because the page serves two waits. It is shown during the search
 * itself and left out while the task of a store already chosen is being fetched, when the text
 * about looking for a store would not fit. The role and label give screen readers something to
 * announce, as the animation has no text. No buttons are passed, so nothing can be pressed here.
 */
export function SearchingView({ showsText = false }) {
  return (
    <TraineePage>
      <View role="progressbar" aria-label={strings.loading}>
        <VectorAnimation source={animation.loader1} width={50} height={50} />
      </View>
      {showsText ? (
        <Text size="medium" textAlign="center">
          {strings.weAreLookingForIdealStoreForYou}
        </Text>
      ) : null}
    </TraineePage>
  );
}

/**
 * Serves every failed search, whether the position, the request or an empty result was the cause.
 * The specific reason is told by the alert that the hook shows, so the text here stays general.
 */
export function RetryView({ onRetry }: { onRetry: () => void }) {
  return (
    <TraineePage buttons={<FilledButton text={strings.retry} onPress={onRetry} />}>
      <Image aria-hidden source={image.img.Onboarding.error} />
      <Text size="large" fontFamily="bold" textAlign="center">
        {strings.troublesToLoadPage}
      </Text>
    </TraineePage>
  );
}

type ProposalProps = { store: SuggestedStore; onConfirm: () => void; onChooseOther: () => void };

/**
 * The store shown may be the suggested one or one picked in the chooser; either way onConfirm acts
 * on the store that the caller put in the props. The pin and logo are hidden from screen readers
 * because the name below says the same.
 */
export function ProposalView({ store, onConfirm, onChooseOther }: ProposalProps) {
  return (
    <TraineePage
      buttons={
        <>
          <FilledButton text={strings.iWantThisStore} onPress={onConfirm} />
          <TextButton text={strings.chooseOtherStore} onPress={onChooseOther} />
        </>
      }
    >
      <View aria-hidden>
        <Image source={pictures.profilingMapPin} style={styles.pin} />
        <RemoteImage source={store.retailer.logoUrl} resizeMode="cover" style={styles.logo} />
      </View>
      <Text size="medium" textAlign="center">
        {strings.theIdealStoreForYouIs}
      </Text>
      <Text size="xlarge" fontFamily="bold" textAlign="center">{`!${nameOf(store)}!`}</Text>
      <Text size="medium" textAlign="center">
        {strings.forInStoreTrainingYouWillEarn}
        <Text size="medium" fontFamily="bold">
          {' $100'}
        </Text>
      </Text>
    </TraineePage>
  );
}

/**
 * The two spaces before the text make the gap to the icon, since the row style sets none.
 */
function Important({ text }: { text: string }) {
  return (
    <View style={styles.important}>
      <Icon name={icons.alertCircle} size={20} color={color.warning.x700} />
      <Text size="medium" fontFamily="bold">{`  ${text}`}</Text>
    </View>
  );
}

type CredentialProps = {
  hasOpenedCredential: boolean;
  onOpenCredential: () => void;
  onContinue: () => void;
};

/**
 * The second button stays disabled until hasOpenedCredential is true. The hook sets that flag when
 * the first button opens the credential screen, so a trainee has to press the upper button at
 * least once before moving on.
 */
export function CredentialView(props: CredentialProps) {
  return (
    <TraineePage
      buttons={
        <>
          <FilledButton text={strings.downloadCredentialButton} onPress={props.onOpenCredential} />
          <TextButton
            text={strings.alreadyDownloadCredential}
            disabled={!props.hasOpenedCredential}
            onPress={props.onContinue}
          />
        </>
      }
    >
      <Image aria-hidden source={pictures.profilingDownloadCredential} />
      <Text size="xlarge" fontFamily="bold" textAlign="center">
        {strings.downloadCredentialTitle}
      </Text>
      <Important text={`${strings.important}:`} />
      <Text size="medium" textAlign="center">
        {strings.downloadCredentialText}
      </Text>
    </TraineePage>
  );
}

type SummaryProps = {
  store: SuggestedStore;
  onOpenCredential: () => void;
  onGoNow: () => void;
  onGoLater: () => void;
};

/**
 * The link among the reminders calls the same callback as the credential page, so the credential
 * can be reopened without leaving the summary or changing the step.
 */
export function SummaryView({ store, onOpenCredential, onGoNow, onGoLater }: SummaryProps) {
  return (
    <TraineePage
      buttons={
        <>
          <FilledButton text={strings.goToStore} onPress={onGoNow} />
          <TextButton text={strings.iWillDoItLater} onPress={onGoLater} />
        </>
      }
    >
      <Image aria-hidden source={pictures.profilingMapPerson} />
      <Text size="large" fontFamily="bold" textAlign="center">
        {`${strings.youChose}: ${nameOf(store)}`}
      </Text>
      <View style={styles.reminders}>
        <Important text={strings.important} />
        <Text size="regular">{`● ${strings.alwaysWearBlack}`}</Text>
        <Text size="regular">{`● ${strings.bringYourEntryCredential}:`}</Text>
        <Text size="regular" color="blue" underlined="underline" onPress={onOpenCredential}>
          {strings.downloadItHere}
        </Text>
      </View>
      <Text size="medium" fontFamily="bold" textAlign="center">
        {strings.whenYouAreReadyGoToTheStore}
      </Text>
    </TraineePage>
  );
}

/**
 * The logo's offsets depend on the size of the pin. Its 40 wide box starts at 48, so its centre is
 * at 68, half of the pin's 136. Its top of 22 puts the centre at 42, in the upper part of the pin.
 * The radius of 20 is half the side and makes it a circle. Resizing the pin means recomputing top
 * and left.
 */
const styles = StyleSheet.create({
  pin: { width: 136, height: 134 },
  logo: { position: 'absolute', top: 22, left: 48, width: 40, height: 40, borderRadius: 20 },
  important: { flexDirection: 'row', alignItems: 'center' },
  reminders: {
    alignSelf: 'stretch',
    gap: 8,
    padding: 16,
    borderRadius: 8,
    backgroundColor: color.neutral.x200,
  },
});
