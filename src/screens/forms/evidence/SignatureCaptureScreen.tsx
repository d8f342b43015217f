import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { BackButton } from '@/components/header/BackButton';
import { strings } from '@/locales';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { SignaturePad } from '@/platform/signature/signaturePad';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { testids } from '@/theme/testids';
import { SAFE_AREA_PADDING, screenSize } from '@/utils';
import { useSignatureCapture } from './useSignatureCapture';

const ids = testids.delivery;

export function SignatureCaptureScreen({
  navigation,
  route,
}: ScreenProps<'FormDeliverySignature'>) {
  const signature = useSignatureCapture(route.params ?? {}, navigation.goBack);
  const { isEmpty, isSaving } = signature;

  useLayoutEffect(() => {
    // A stroke from the screen edge would trigger the swipe-back gesture.
    navigation.setOptions({ gestureEnabled: false });
  }, [navigation]);
  // Android reports its own gesture as a press of the back button.
  useFocusEffect(useCallback(() => onBackPress(() => true), []));

  return (
    <View style={styles.screen}>
      {signature.isPadShown ? (
        <SignaturePad
          ref={signature.pad}
          label={strings.sign_here}
          onStroke={signature.onStroke}
          style={styles.pad}
          testID={ids.signature}
        />
      ) : null}
      <View pointerEvents="box-none" style={styles.top}>
        <BackButton goBack={navigation.goBack} color={color.neutral.x700} />
        <Button
          text={strings.clear}
          textStyle={orderFlowStyles.buttonTextBlue}
          containerStyle={styles.clear}
          disabled={isSaving}
          onPress={signature.onPressClear}
          testID={ids.buttonCleanSignature}
        />
      </View>
      <View style={styles.bar}>
        <Button
          text={strings.nextScreen}
          textStyle={orderFlowStyles.buttonText}
          containerStyle={[orderFlowStyles.button, isEmpty && orderFlowStyles.buttonDisabled]}
          disabled={isEmpty}
          isLoading={isSaving}
          onPress={() => void signature.onPressNext()}
          testID={ids.buttonSignatureNext}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: color.neutral.x100 },
  pad: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: screenSize.width,
    height: screenSize.height,
  },
  top: {
    position: 'absolute',
    top: SAFE_AREA_PADDING.paddingTop - 8,
    left: 8,
    right: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  clear: { minHeight: 48, paddingHorizontal: 12 },
  bar: {
    paddingTop: 12,
    paddingHorizontal: 16,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom,
    borderTopWidth: 1,
    borderColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
  },
});
