import { Children, type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { pageAt } from './page';

const { color } = tokens.qo;

type Props = { children: ReactNode; width?: number };

/** A horizontal pager with full-width pages and a dot indicator. */
export function Carousel({ children, width: given }: Props) {
  const window = useWindowDimensions();
  const width = given ?? window.width;
  const [offset, setOffset] = useState(0);
  const pages = Children.toArray(children);
  const current = pageAt(offset, width);

  return (
    <View>
      <ScrollView
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
        style={[styles.pager, { width }]}
      >
        {pages.map((page, position) => (
          <View key={position} style={{ width }}>
            {page}
          </View>
        ))}
      </ScrollView>
      <View style={styles.bullets}>
        {pages.map((_page, position) => {
          const isCurrent = position === current;
          return (
            <View
              key={position}
              style={[styles.bullet, isCurrent && styles.currentBullet]}
              testID={isCurrent ? componentTheme.testids.orderHandler.carouselBullet : undefined}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { height: 310, flexGrow: 0 },
  bullets: { flexDirection: 'row', justifyContent: 'center' },
  // 8 points wide, 30 from centre to centre.
  bullet: {
    width: 8,
    height: 8,
    marginHorizontal: 11,
    borderRadius: 4,
    backgroundColor: color.neutral.x300,
  },
  currentBullet: { backgroundColor: color.brand.primary },
});
