import { type StyleProp, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { color as colors } from '@/theme/color';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { testids } from '@/theme/testids';

type BackButtonProps = {
  goBack?: () => void;
  /** Shows a close icon instead of the arrow. */
  isModal?: boolean;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<TextStyle>;
};

export function BackButton(props: BackButtonProps) {
  const { goBack, isModal = false, size = 24, color = colors.neutral.x100 } = props;
  return (
    <TouchableOpacity
      role="button"
      aria-label={isModal ? strings.close : strings.goBack}
      hitSlop={hitSlopFor(24)}
      onPress={goBack}
      testID={testids.common.backButton}
      style={[orderFlowStyles.headerBackButton, props.style]}
    >
      <Icon
        name={isModal ? 'close' : 'arrow-left'}
        size={size}
        color={color}
        style={props.imageStyle}
      />
    </TouchableOpacity>
  );
}
