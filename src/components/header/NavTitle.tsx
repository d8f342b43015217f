import { memo } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { testids } from '@/theme/testids';
import { titleStyles } from './headerStyles';

export type NavTitleProps = {
  text?: string;
  /** A small line above the title. */
  textAccesory?: string | false;
  onPress?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  titleContStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export const NavTitle = memo(function NavTitle(props: NavTitleProps) {
  const { text, textAccesory, onPress } = props;
  if (!text) return <View />;
  const role = onPress && 'button';
  return (
    <View style={[titleStyles.block, props.containerStyle]}>
      {textAccesory ? (
        <Text role={role} numberOfLines={1} onPress={onPress} style={titleStyles.accessory}>
          {textAccesory}
        </Text>
      ) : null}
      <View style={[titleStyles.line, props.titleContStyle]}>
        <Text
          role={role ?? 'heading'}
          numberOfLines={1}
          onPress={onPress}
          testID={testids.common.navTitleText}
          style={[
            titleStyles.title,
            textAccesory && titleStyles.titleWithAccessory,
            props.titleStyle,
          ]}
        >
          {text}
        </Text>
      </View>
    </View>
  );
});
