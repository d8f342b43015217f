import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Navigator } from '@/services/navigation/navigation';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { navigateWithParams, StyleFont } from '@/utils';
import { TextLink } from '../components/TextLink';

type Props = {
  navigation: Navigator;
  containerStyle?: StyleProp<ViewStyle>;
  color?: string;
  onLinkPress?: () => void;
};

export function LegalsFooter(props: Props) {
  const open = (url: string) => {
    props.onLinkPress?.();
    navigateWithParams(props.navigation, 'WebScreen', { url });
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
