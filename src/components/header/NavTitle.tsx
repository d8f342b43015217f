import { memo, useState } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { testids } from '@/theme/testids';
import { titleStyles } from './headerStyles';

type NavTitleProps = {
  text?: string;
  /** A small line above the title. */
  textAccesory?: string | false;
  onPress?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  titleContStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A title taller than this has wrapped. */
const MAX_LINE_HEIGHT = 36;

/**
 * A title that does not fit on one line gets a smaller size, and two lines if it needs them. A single
 * word is never broken.
 */
export const NavTitle = memo(function NavTitle(props: NavTitleProps) {
  const { text, textAccesory, onPress } = props;
  const [wrappedText, setWrappedText] = useState<string>();
  if (!text) return <View />;
  const role = onPress && 'button';
  const isLong = text === wrappedText;
  const isOneLine = Boolean(textAccesory) || (isLong && !/\s/.test(text));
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
          numberOfLines={isOneLine ? 1 : 2}
          onLayout={({ nativeEvent }) => {
            if (nativeEvent.layout.height > MAX_LINE_HEIGHT) setWrappedText(text);
          }}
          onPress={onPress}
          testID={testids.common.navTitleText}
          style={[
            titleStyles.title,
            textAccesory && titleStyles.titleWithAccessory,
            props.titleStyle,
            isLong && titleStyles.long,
          ]}
        >
          {text}
        </Text>
      </View>
    </View>
  );
});
