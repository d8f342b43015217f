/*
 * Draws one row of guidance: an icon, a text that takes the remaining width and, with showCopy, a
 * button that copies that text. The button hands the row's text to copyId, which confirms the copy
 * with a toast.
 */
import { memo } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { copyText } from '@/platform/device/clipboard';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { deliveryStyles } from '../shared/deliveryStyles';

type Props = { icon: ImageSourcePropType; text: string; showCopy?: boolean };

/**
 * The toast waits for copyText and appears only on a truthy result, so a copy reported as failed
 * shows no success message.
 */
async function copyId(id: string) {
  if (await copyText(id)) Toast.show({ type: 'success', text2: strings.id_copied });
}

/**
 * Memoised on a shallow comparison of the props: a parent that passes the same icon and text again
 * does not redraw the row.
 */
export const Instruction = memo(function Instruction({ icon, text, showCopy = false }: Props) {
  return (
    <View style={styles.row}>
      <Image source={icon} aria-hidden resizeMode="contain" style={styles.icon} />
      <TextTokenize style={[deliveryStyles.body2, styles.text]}>{text}</TextTokenize>
      {showCopy ? (
        <Pressable role="button" hitSlop={12} onPress={() => void copyId(text)} style={styles.copy}>
          <Text style={deliveryStyles.textButton}>{strings.copy}</Text>
          <Image source={image.icon.Copy} aria-hidden resizeMode="contain" style={styles.icon} />
        </Pressable>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: color.neutral.x300,
  },
  icon: { width: 24, height: 24 },
  text: { flex: 1 },
  copy: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
