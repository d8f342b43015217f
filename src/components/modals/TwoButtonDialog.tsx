import { StyleSheet } from 'react-native';
import { ModalComponent, type ModalComponentProps } from '@/app-components/modal/ModalComponent';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { StyleFont } from '@/theme/styles';
import { Text } from '../Text';

type Props = Omit<ModalComponentProps, 'title'> & { title: string; message: string };

/** The legacy dialog: a title and a message above a filled button and a white one. */
export function TwoButtonDialog({ title, message, ...rest }: Props) {
  return (
    <ModalComponent
      {...rest}
      bodyView={
        <>
          <Text size="title" fontFamily="bold" textAlign="center">
            {title}
          </Text>
          <Text size="medium" textAlign="center" textStyle={styles.message}>
            {message}
          </Text>
        </>
      }
      boldFont={StyleFont.bold}
      upperButtonStyle={[styles.button, styles.filled]}
      upperButtonTextStyle={[styles.label, styles.onFilled]}
      bottomButtonStyle={[styles.button, styles.white]}
      bottomButtonTextStyle={[styles.label, styles.onWhite]}
    />
  );
}

const styles = StyleSheet.create({
  message: { marginVertical: 18 },
  button: { width: '90%', height: 36, borderRadius: 5 },
  filled: { backgroundColor: color.brand.primary },
  white: { marginTop: 8, backgroundColor: color.neutral.x100 },
  label: { ...face(font.heading6), textAlign: 'center' },
  onFilled: { color: color.neutral.x100 },
  onWhite: { color: color.brand.primary },
});
