/*
 * Lays a coloured message bar with a close button over the bottom part of a wallet screen. Banner
 * does the drawing and takes its colours, icon and offset from its caller, while
 * InformativeMessage fixes those for the informative case. Neither keeps any state, so the bar
 * stays until the parent reacts to onPressClose by no longer rendering it.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

const ICON_SIZE = 20;

type Props = { message: string; onPressClose: () => void; testID?: string };

type BannerProps = Props & {
  tone: 'informative' | 'negative';
  closeTestID?: string;
  style: StyleProp<ViewStyle>;
};

/** A dismissible bar over its parent's content; `style` gives its distance from the bottom. */
export function Banner({ message, onPressClose, tone, testID, closeTestID, style }: BannerProps) {
  // The tone doubles as a key into the palette, so a new tone needs both an x700 and an x300 shade
  // there.
  const { x700: ink, x300: fill } = color[tone];
  const icon = tone === 'negative' ? icons.alertCircle : icons.information;
  return (
    <View role="status" style={[styles.bar, { backgroundColor: fill }, style]} testID={testID}>
      <Icon name={icon} size={ICON_SIZE} color={ink} />
      <QoText type="body3" color={ink} style={styles.message}>
        {message}
      </QoText>
      <Pressable
        role="button"
        aria-label={strings.close}
        hitSlop={hitSlopFor(ICON_SIZE)}
        onPress={onPressClose}
        testID={closeTestID}
      >
        <Icon name={icons.close} size={ICON_SIZE} color={ink} />
      </Pressable>
    </View>
  );
}

/**
 * The fixed props come after the spread and so win over it. The style lifts the bar 64 points,
 * clear of an action button at the bottom edge.
 */
export const InformativeMessage = (props: Props) => (
  <Banner
    {...props}
    tone="informative"
    closeTestID={testids.balanceScreen.closeInfoMessage}
    style={styles.aboveButton}
  />
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
  },
  aboveButton: { bottom: 64 },
  message: { flex: 1 },
});
