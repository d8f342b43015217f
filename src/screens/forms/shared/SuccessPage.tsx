/*
 * Stacks a heading that fades in, an animation that plays once and the caller's own content in a
 * centred column that fills the screen.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';

type Props = { heading: ReactNode; children: ReactNode };

/** The page that ends a task: an animated tick under `heading`, on the brand colour. */
export function SuccessPage({ heading, children }: Props) {
  // `children` stay outside the fading wrapper, so a button passed there does not wait for the
  // heading's delay.
  return (
    <View style={styles.page}>
      <AnimatedView motion="fadeIn" delay={500}>
        {heading}
      </AnimatedView>
      <VectorAnimation source={animation.success} width={160} height={160} loop={false} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(16),
    padding: rem(24),
    backgroundColor: color.brand.primary,
  },
});
