/*
 * Shows a page's upload progress as a bar and renders nothing unless an upload is running or has
 * left an error. Both facts come from the page state through `usePage`.
 */
import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/app-components/products/ProgressBar';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';
import { type Page, usePage } from './page';

type Props = {
  page: Page;
  /** Lets the form scroll down, since the bar pushes the submit button out of view. */
  onLayout: () => void;
};

export function UploadProgress({ page, onLayout }: Props) {
  const isUploading = usePage(page, (state) => state.isUploading);
  const { done, total, error } = usePage(page, (state) => state.upload);
  // An error keeps the bar mounted after `isUploading` has turned false, so the failure stays
  // visible.
  if (!isUploading && !error) return null;
  return (
    <View style={styles.bar} aria-live="polite" onLayout={onLayout}>
      <ProgressBar
        progress={done}
        total={total}
        error={error}
        barColor={color.brand.primary}
        height={8}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { marginHorizontal: rem(24), marginBottom: rem(24) } });
