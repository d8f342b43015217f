/*
 * Closes the training with a greeting and a numbered list of tips, two of which carry a link: one
 * to the digital ID screen, the other to an app store page. The footer button does not navigate
 * from here but calls changeUserTypeId from usePromotion, whose loading flag is shown through the
 * frame.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { links } from '@/platform/lifecycle/links';
import { k } from '@/services/config';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { rem } from '@/theme/rem';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';
import { usePromotion } from './usePromotion';

/**
 * Does nothing if the link cannot be opened or if either call fails. Since no error leaves this
 * function, the tip can call it without awaiting or catching.
 */
async function goToCaminel() {
  try {
    if (await links.canOpen(k.stores.caminel)) await links.open(k.stores.caminel);
  } catch {
    // The phone has no app store to open.
  }
}

export function SignupTrainingFinishedScreen({
  navigation,
}: ScreenProps<'SignupTrainingFinished'>) {
  const { name } = useSession();
  const { isLoading, changeUserTypeId } = usePromotion();
  // Built inside the component because the links need navigation. An entry without a link renders
  // as plain text. The text also serves as the React key, so no two tips may share the same
  // wording, and the number comes from the position: index 0 shows as '1.', so moving an entry
  // renumbers the list.
  const tips = [
    { text: strings.signupTrainingFinishedCopy1 },
    { text: strings.signupTrainingFinishedCopy2 },
    {
      text: strings.signupTrainingFinishedCopy3,
      link: strings.downloadItHere,
      onPress: () => navigation.navigate('DigitalIDScreen'),
    },
    { text: strings.signupTrainingFinishedCopy4 },
    {
      text: strings.signupTrainingFinishedCopy5,
      link: strings.downloadLink,
      onPress: () => void goToCaminel(),
    },
  ];

  return (
    <StepFrame navigation={navigation} title={strings.welcomeTitle} isLoading={isLoading}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Text size="heading" fontFamily="bold">
          {strings.signupTrainingFinishedTitle(name)}
        </Text>
        <Text size="medium">{strings.signupTrainingFinishedCopy}</Text>
        <Text size="large" fontFamily="bold">
          {strings.toStart}
        </Text>
        {tips.map(({ text, link, onPress }, index) => (
          <View key={text} style={styles.tip}>
            <Text size="large" fontFamily="bold" textStyle={styles.number}>{`${index + 1}.`}</Text>
            <View style={styles.texts}>
              <Text size="medium">{text}</Text>
              {link ? (
                <Text size="medium" color="blue" underlined="underline" onPress={onPress}>
                  {link}
                </Text>
              ) : null}
            </View>
          </View>
        ))}
      </ScrollView>
      <FooterView showHelp text={strings.great} buttonPressHandler={changeUserTypeId} />
    </StepFrame>
  );
}

/**
 * The minimum width of the number keeps the texts aligned in one column, and the baseline
 * alignment sets each number level with its text. With flex 1 a long text wraps inside the row
 * instead of running past its edge.
 */
const styles = StyleSheet.create({
  content: { gap: rem(16), padding: rem(24) },
  tip: { flexDirection: 'row', alignItems: 'baseline' },
  number: { minWidth: 28 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
});
