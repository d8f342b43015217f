/*
 * Draws a back arrow that calls `goBack` when pressed; without that prop it still shows, but a
 * press does nothing.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';

export function BackButton({ goBack }: { goBack?: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={strings.goBack}
      hitSlop={hitSlopFor(rem(32))}
      onPress={() => goBack?.()}
      testID={testids.onboardingRevamp.backButton}
      style={styles.area}
    >
      <Image
        source={image.icon.Back}
        resizeMode="contain"
        tintColor={color.neutral.x100}
        style={styles.picture}
      />
    </Pressable>
  );
}

/**
 * `area` is the pressable box and centres the smaller picture in it. Its 32 is also the size given
 * to `hitSlopFor` above, so change them together.
 */
const styles = StyleSheet.create({
  area: {
    width: rem(32),
    height: rem(32),
    marginLeft: rem(8),
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: rem(22), height: rem(22) },
});
