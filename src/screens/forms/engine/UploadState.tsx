import { Text } from 'react-native';
import { type Page, usePage } from './page';

export function UploadState({ page }: { page: Page }) {
  const isUploading = usePage(page, (state) => state.isUploading);
  const { done, total, error } = usePage(page, (state) => state.upload);
  return isUploading || error ? <Text>{error || `${done}/${total}`}</Text> : null;
}
