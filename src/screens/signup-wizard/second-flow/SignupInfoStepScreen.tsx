/*
 * Presents the work on offer with a picture, a highlighted promotion and a description of two
 * roles. The texts come from the locale strings and nothing is loaded or saved, so the screen
 * keeps no state and has no busy flag. Its one action is the footer button, which navigates
 * straight to the documents step.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';

/**
 * Pairs the name of a role in bold with an indented description. It can use styles, which is
 * defined further down, because the component body runs only at render, when the module has
 * finished loading.
 */
const Role = ({ name, description }: { name: string; description: string }) => (
  <View>
    <Text size="medium" fontFamily="bold">
      {name}
    </Text>
    <Text size="regular" textStyle={styles.description}>
      {description}
    </Text>
  </View>
);

/** What a worker with a car can do and earn. */
export function SignupInfoStepScreen({ navigation }: ScreenProps<'SignupInfoStepScreen'>) {
  // The frame is told that no profile is needed, as nothing here reads the session. The scroll
  // area takes keyboard focus through tabIndex, which lets it be scrolled without a pointer, and
  // the picture is hidden from screen readers because it carries no information of its own. The
  // footer stays outside the scroll area and so remains in view with long texts.
  return (
    <StepFrame navigation={navigation} title={strings.signupHeaderTitle} needsProfile={false}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <Image aria-hidden source={image.img.person} resizeMode="contain" style={styles.picture} />
        <Text size="heading" fontFamily="bold" textAlign="center">
          {strings.signupInfoTitle}
        </Text>
        <Text size="medium" textAlign="center">
          {strings.signupInfoText}
        </Text>
        <Text size="large" textAlign="center">
          {strings.signupInfoPromotion}
        </Text>
        <View style={styles.promotion}>
          <Text size="xlarge" fontFamily="bold">
            {strings.signupFrom}
          </Text>
          <View style={styles.badge}>
            <Text size="large" fontFamily="bold" color="blue">
              {strings.signupInfoPromotionValue}
            </Text>
          </View>
          <Text size="xlarge" fontFamily="bold">
            {strings.signupInfoPromotionPeriodicy}
          </Text>
        </View>
        <Text size="large" textAlign="center">
          {strings.signupInfoPromotionSecond}
        </Text>
        <View style={styles.roles}>
          <Text size="medium">{strings.signupInfoSubtitle}</Text>
          <Role
            name={strings.signupInfoOptionShopper}
            description={strings.signupInfoOptionShopperDescription}
          />
          <Role
            name={strings.signupInfoOptionDelivery}
            description={strings.signupInfoOptionDeliveryDescription}
          />
        </View>
      </ScrollView>
      <FooterView
        text={strings.signupInfoScreenCTA}
        buttonPressHandler={() => navigation.navigate('SignupDocumentsStepScreen')}
      />
    </StepFrame>
  );
}

/**
 * The promotion row wraps, so on a narrow screen or with longer translations the badge and its
 * neighbours move to a new line and are not cut off. Its rows stay centred when that happens.
 */
const styles = StyleSheet.create({
  content: { gap: rem(10), padding: rem(24) },
  picture: { alignSelf: 'center', width: rem(125), height: rem(150) },
  promotion: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: color.neutral.x300,
  },
  roles: { gap: rem(10), marginTop: rem(12) },
  description: { marginLeft: rem(16) },
});
