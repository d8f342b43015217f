import { Pressable, StyleSheet } from 'react-native';
import { BackButton } from '@/components/header/BackButton';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { SAFE_AREA_PADDING } from '@/utils';
import { SingleCodeScanner } from '../shared/SingleCodeScanner';

/** Scans one barcode and passes its raw value to `onReadCode`. */
export function ModalFormBarcodeScan({ navigation, route }: ScreenProps<'FormBarcodeScan'>) {
  const onScan = (code: string) => {
    const { onReadCode } = route.params ?? {};
    if (typeof onReadCode !== 'function') return;
    onReadCode(code);
    navigation.goBack();
  };

  return (
    <SingleCodeScanner onScan={onScan}>
      {/* Only extends the touch area of the button inside it. */}
      <Pressable accessible={false} tabIndex={-1} onPress={navigation.goBack} style={styles.close}>
        <BackButton isModal goBack={navigation.goBack} />
        <Text color="white" size="large" fontFamily="bold">
          {strings.close}
        </Text>
      </Pressable>
    </SingleCodeScanner>
  );
}

const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    zIndex: 2,
    top: SAFE_AREA_PADDING.paddingTop - 8,
    left: 8,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 16,
  },
});
