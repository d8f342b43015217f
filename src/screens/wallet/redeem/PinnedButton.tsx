import { StyleSheet } from 'react-native';
import { QoButton, type QoButtonProps } from '@/app-components/QoButton';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

/** The main button of a redemption screen. It follows content that fills the remaining height. */
export const PinnedButton = (props: Pick<QoButtonProps, 'label' | 'onPress' | 'testID'>) => (
  <QoButton {...props} size="medium" containerStyle={styles.button} />
);

const styles = StyleSheet.create({
  button: { width: '90%', marginTop: space.x2, marginBottom: space.x8 },
});
