/*
 * Renders a centred line of text with bold links to the terms of use and the privacy text, both
 * opened in the web screen by one shared handler.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { openFromPage, StyleFont } from '@/utils';
import { TextLink } from '../components/TextLink';

type Props = {
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Read as `props.color`: destructuring it would hide the imported `color` that supplies the
   * fallback.
   */
  color?: string;
  onLinkPress?: () => void;
};

export function LegalsFooter(props: Props) {
  const open = (url: string) => {
    // The caller is told first, so its callback has run by the time the web screen is requested.
    props.onLinkPress?.();
    openFromPage('WebScreen', { url });
  };
  return (
    <View style={props.containerStyle}>
      <QoText type="body3" color={props.color ?? color.neutral.x100} isCentred>
        {strings.termsText}
        <TextLink
          text={strings.termsOfUse}
          onPress={() => open(strings.appTermsUrl)}
          style={styles.link}
          testID={testids.withdrawScreen.termsAndConditions}
        />
        {strings.and}
        <TextLink
          text={strings.privacy}
          onPress={() => open(strings.appPrivacyUrl)}
          style={styles.link}
          testID={testids.withdrawScreen.privacy}
        />
      </QoText>
    </View>
  );
}

const styles = StyleSheet.create({ link: StyleFont.bold });
