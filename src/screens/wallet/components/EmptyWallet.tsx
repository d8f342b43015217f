/*
 * Draws a picture above a centred line of text for a wallet list that has no rows. It is laid out
 * either in the flow, 128 points below what precedes it, or stretched over its whole parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

type Props = { text: string; isFullScreen?: boolean; testID?: string };

/**
 * The caller decides when there is nothing to show. With isFullScreen the absolute fill replaces
 * the top margin, so the direct parent must be the area to cover.
 */
export const EmptyWallet = ({ text, isFullScreen = false, testID }: Props) => (
  // The list underneath can still be pulled to refresh.
  <View
    pointerEvents="none"
    style={[
      emptyWalletStyles.column,
      isFullScreen ? StyleSheet.absoluteFill : emptyWalletStyles.inFlow,
    ]}
    testID={testID}
  >
    <Image
      aria-hidden
      source={image.withdraw.EmptyWallet}
      resizeMode="contain"
      style={emptyWalletStyles.picture}
    />
    <QoText type="body2" isCentred>
      {text}
    </QoText>
  </View>
);

const emptyWalletStyles = StyleSheet.create({
  column: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x4,
    paddingHorizontal: space.x8,
  },
  inFlow: { marginTop: 128 },
  picture: { width: '100%', height: 80 },
});
