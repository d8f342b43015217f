import { ScrollView, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { AppModal } from '@/platform/dialogs/appModal';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { ModalCloseButton } from './ModalCloseButton';

const { color, font } = tokens.qo;

type Props = {
  helperTitle: string;
  helperContent?: string | null;
  helperFont?: StyleProp<TextStyle>;
  handleCloseButton: () => void;
};

export function HelperModal({ helperTitle, helperContent, helperFont, handleCloseButton }: Props) {
  return (
    <AppModal>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Text role="heading" style={[styles.title, helperFont]}>
            {helperTitle}
          </Text>
          {helperContent ? (
            <ScrollView style={styles.scroll}>
              <Text style={[styles.content, helperFont]}>{helperContent}</Text>
            </ScrollView>
          ) : null}
          <ModalCloseButton text="Cerrar" onPress={handleCloseButton} />
        </View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x400,
  },
  card: {
    width: '90%',
    maxHeight: '90%',
    alignItems: 'center',
    gap: rem(16),
    padding: rem(24),
    borderRadius: rem(10),
    backgroundColor: color.neutral.x100,
  },
  title: { ...typeface(font.heading5), textAlign: 'center', color: color.brand.primary },
  scroll: { flexGrow: 0, alignSelf: 'stretch' },
  content: { ...typeface(font.body1), color: color.neutral.x700 },
});
