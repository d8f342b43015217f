/*
 * Shows the session's `galleryImages` in a modal, one image per page. The close button and the
 * modal's `onBack` both call `hideGallery`, so the session alone decides whether the viewer is
 * open.
 */
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { CachedImage } from '@/platform/media/cachedImage';
import { useSession } from '@/services/session';
import { color, shade } from '@/theme/color';
import { getStatusBarHeight } from '@/theme/screenMetrics';

const CLOSE_SIZE = 32;

/** Full-screen, horizontally paged image viewer. */
export function ImageViewer() {
  const { galleryImages, hideGallery } = useSession();
  // Paging moves by the width of the list, so each image must be exactly one window wide. The hook
  // follows rotation.
  const { width, height } = useWindowDimensions();
  // The index in the key keeps an image that is listed twice apart: "0 a" and "1 a".
  return (
    <AppModal onBack={hideGallery}>
      <View style={styles.page}>
        <FlatList
          horizontal
          pagingEnabled
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          data={galleryImages}
          keyExtractor={({ uri }, index) => `${index} ${uri}`}
          renderItem={({ item }) => <CachedImage source={item.uri} style={{ width, height }} />}
        />
        <Pressable
          role="button"
          aria-label={strings.close}
          hitSlop={hitSlopFor(CLOSE_SIZE)}
          onPress={hideGallery}
          style={styles.close}
        >
          <Icon name="close" size={CLOSE_SIZE} color={color.neutral.x100} />
        </Pressable>
      </View>
    </AppModal>
  );
}

/**
 * A radius of 32 / 2 = 16 makes the button round. The status bar height is read once, when the
 * module loads.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: shade('FF') },
  close: {
    position: 'absolute',
    top: getStatusBarHeight() + 12,
    right: 16,
    borderRadius: CLOSE_SIZE / 2,
    // Keeps the white close icon visible over a photo of a receipt.
    backgroundColor: shade('88'),
  },
});
