/*
 * Draws one tile of the options grid: a logo, a one-line label and, on the first tile, a
 * description. A press is passed on without arguments, so the parent binds the option.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { QoText } from '@/components/QoText';
import { type RedemptionOption } from '@/model/Wallet';
import { color, shade } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

type Props = {
  item: RedemptionOption;
  index: number;
  onItemSelection: () => void;
  testID?: string;
};

export function RedemptionOptionItem({ item, index, onItemSelection, testID }: Props) {
  // The first tile gets a smaller logo, 44 instead of 60, because its description has to fit into
  // the same height of 138.
  const isFirst = index === 0;
  // Trimming makes an address of spaces empty, so it falls back to the bundled picture just as a
  // missing one does.
  const uri = item.image_uri?.trim();
  return (
    <Pressable role="button" onPress={() => onItemSelection()} style={styles.tile} testID={testID}>
      <Image
        aria-hidden
        source={uri ? { uri } : image.img.PhoneCredit}
        resizeMode="contain"
        style={isFirst ? styles.smallLogo : styles.logo}
      />
      <QoText type="subtitle1" color={color.neutral.x700} numberOfLines={1}>
        {item.label}
      </QoText>
      {isFirst ? <QoText type="body3">{item.description}</QoText> : null}
    </Pressable>
  );
}

/**
 * On a 360-wide screen a tile is (360 - 48) / 2 = 156 wide. Two of them leave 48 for the side
 * padding and the gap between them.
 */
const styles = StyleSheet.create({
  tile: {
    width: (dims.screenWidth - 48) / 2,
    height: 138,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x2,
    paddingHorizontal: space.x1,
    borderRadius: space.x2,
    backgroundColor: color.neutral.x100,
    boxShadow: `0 1px 4px ${shade('1F')}`,
  },
  logo: { width: 60, height: 60 },
  smallLogo: { width: 44, height: 44 },
});
