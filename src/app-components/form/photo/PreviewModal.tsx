/*
 * Shows one photo with a close button in a modal. It has no visibility state of its own: the
 * button just calls the handler, and the parent must then stop rendering the component for the
 * preview to go away.
 */
import { StyleSheet, View } from 'react-native';
import { AppModal } from '@/platform/dialogs/appModal';
import { CachedImage } from '@/platform/media/cachedImage';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../../theme';
import { ModalCloseButton } from '../ModalCloseButton';

const { color } = tokens.qo;

type Props = {
  /** A local or remote URI. */
  url?: string;
  handleCloseButton: () => void;
  /**
   * Replaced by the translated close string only when omitted; an empty string is passed on as it
   * is.
   */
  buttonText?: string;
};

/** A full-screen photo preview, visible while mounted. */
export function PreviewModal({ url, handleCloseButton, buttonText }: Props) {
  return (
    <AppModal>
      <View style={styles.backdrop}>
        <View style={styles.panel}>
          <CachedImage source={url} style={styles.picture} />
          <ModalCloseButton
            text={buttonText ?? componentTheme.string.close}
            onPress={handleCloseButton}
          />
        </View>
      </View>
    </AppModal>
  );
}

/**
 * The picture has a fixed size whatever the photo's proportions, while the panel spans the
 * screen's width and centres it.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: color.neutral.x400 },
  panel: {
    width: '100%',
    alignItems: 'center',
    gap: rem(24),
    paddingVertical: rem(24),
    borderRadius: rem(10),
    backgroundColor: color.neutral.x100,
  },
  picture: { width: rem(312), height: rem(308) },
});
