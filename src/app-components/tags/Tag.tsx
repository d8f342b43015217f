import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { componentTheme } from '../theme';
import { kitIcon } from '../theme/kitIcon';
import { variantColors } from './variants';

type Props = {
  title?: string;
  /** Sent by the backend; an unknown variant renders as "default". */
  variant?: string;
  /** Key of a kit icon, sent by the backend too. */
  icon?: string;
  /** Lets a long label take its full width. */
  long?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onRemoveTag?: () => void;
  testID?: string;
};

export function Tag({ title, variant, icon, long, containerStyle, onRemoveTag, testID }: Props) {
  const { fill, textColor } = variantColors(variant);
  const iconSource = kitIcon(icon);

  return (
    <View style={[styles.chip, containerStyle, { backgroundColor: fill }]}>
      {iconSource ? (
        <Image source={iconSource} resizeMode="contain" tintColor={textColor} style={styles.icon} />
      ) : null}
      <Text
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[styles.label, !long && styles.short, { color: textColor }]}
      >
        {title}
      </Text>
      {onRemoveTag ? (
        <Pressable
          role="button"
          aria-label={`${componentTheme.string.cancel} ${title ?? ''}`}
          hitSlop={hitSlopFor(rem(10))}
          onPress={onRemoveTag}
          testID={testID}
        >
          <Image
            source={componentTheme.image.icon.Cancel}
            resizeMode="contain"
            tintColor={textColor}
            style={styles.remove}
          />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 2,
  },
  icon: { width: rem(12), height: rem(12), marginRight: 4 },
  label: { ...typeface(tokens.qo.font.body3), flexShrink: 1, textTransform: 'uppercase' },
  short: { maxWidth: 165 },
  remove: { width: rem(10), height: rem(10), marginLeft: 4 },
});
