/*
 * Renders the product sections handed over in the route parameters, without fetching or changing
 * anything, and opens a tapped product's large image in the session's gallery.
 */
import { StyleSheet } from 'react-native';
import { PickingList } from '@/app-components/picking/PickingList';
import { PageView } from '@/components/container/PageView';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';

/** A read-only list of product sections. */
export function FormOrderReview({ route }: ScreenProps<'FormOrderReview'>) {
  // The gallery takes a list of images, so the single picture is wrapped in an array.
  const { showGallery } = useSession();
  return (
    <PageView style={styles.screen}>
      <PickingList
        products={route.params.sections}
        onImagePressHandler={({ payload }) => showGallery([{ uri: payload.image?.large ?? '' }])}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.neutral.x100 } });
