import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '@/components/container/Container';
import { type Navigator } from '@/services/navigation/navigation';
import { color } from '@/theme/color';

type Props = { navigation: Navigator; isGrey?: boolean; children?: ReactNode };

/** The root of a wallet screen. Their headers are opaque, so no room is left for one. */
export const WalletPage = ({ navigation, isGrey = false, children }: Props) => (
  <Container navigation={navigation} style={[styles.page, isGrey && styles.grey]}>
    {children}
  </Container>
);

const styles = StyleSheet.create({
  page: { paddingTop: 0, backgroundColor: color.neutral.x100 },
  grey: { backgroundColor: color.neutral.x200 },
});
