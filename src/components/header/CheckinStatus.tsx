import { Image, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { image } from '@/theme/images';
import { titleStyles } from './headerStyles';
import { NavTitle } from './NavTitle';

type CheckinStatusProps = {
  text?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  hideCheckinStatus?: boolean;
};

/** The header title of a task's steps. The dot is always shown: tasks are done while checked in. */
export function CheckinStatus(props: CheckinStatusProps) {
  return (
    <View style={titleStyles.withStatus}>
      <NavTitle
        text={props.text}
        containerStyle={props.containerStyle}
        titleStyle={props.titleStyle}
      />
      {props.hideCheckinStatus ? null : (
        <Image source={image.icon.EllipseCheckin} resizeMode="contain" style={titleStyles.status} />
      )}
    </View>
  );
}
