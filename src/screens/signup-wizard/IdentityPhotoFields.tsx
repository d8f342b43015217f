/*
 * Draws one labelled photo input for each entry of photoSlots, in that order. Values, errors and
 * changes all pass through the caller's `photos`, so nothing is stored here.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { DocumentPhotoInput } from '@/screens/onboarding/shared/DocumentPhotoInput';
import { rem } from '@/theme/rem';
import { type IdentityPhotos, photoSlots } from './useIdentityPhotos';

/**
 * Returns a bare array, so the groups become direct children of whatever layout the parent
 * provides.
 */
export function IdentityPhotoFields({ photos }: { photos: IdentityPhotos }) {
  return photoSlots.map(({ field, label }) => (
    <View key={field} role="group" aria-label={strings[label]}>
      <Text size="medium" fontFamily="bold" textStyle={styles.label}>
        {strings[label]}
      </Text>
      <DocumentPhotoInput
        photo={photos.values[field]}
        error={photos.errors[field]}
        onChange={(photo) => photos.change(field, photo)}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  label: { marginHorizontal: rem(24), marginBottom: rem(8) },
});
