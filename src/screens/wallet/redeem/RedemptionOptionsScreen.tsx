/*
 * Shows the redemption options as a two-column grid. `useRedemptionOptions` supplies the options
 * and the loading flag and, given the navigation, handles the press on an option. The screen
 * itself keeps no state and just connects the hook to the tiles.
 */
import { useLayoutEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Container } from '@/components/container/Container';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { useBottomInset } from '@/platform/display/bottomInset';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { RedemptionOptionItem } from './RedemptionOptionItem';
import { useRedemptionOptions } from './useRedemptionOptions';

const { space } = tokens.qo;
const ids = testids.redemptionOptionsScreen;

export function RedemptionOptionsScreen({ navigation }: ScreenProps<'RedemptionOptionsScreen'>) {
  // The inset belongs to the scrolled content and not to the list, so tiles can pass behind the
  // system's bar while the last row still scrolls clear of it.
  const paddingBottom = space.x4 + useBottomInset();
  // The spinner is drawn after the list and does not replace it, so options that are already there
  // stay mounted while `isLoading` is true.
  const { options, isLoading, onPressOption } = useRedemptionOptions(navigation);
  useLayoutEffect(() => navigation.setOptions({ title: strings.transactions }), [navigation]);

  return (
    <Container isEdgeToEdge navigation={navigation}>
      <FlatList
        data={options}
        numColumns={2}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <RedemptionOptionItem
            item={item}
            index={index}
            onItemSelection={() => onPressOption(item)}
            testID={`${ids.optionItem}${index + 1}`}
          />
        )}
        showsVerticalScrollIndicator={false}
        style={styles.grid}
        contentContainerStyle={[styles.content, { paddingBottom }]}
        columnWrapperStyle={styles.row}
        testID={ids.redemptionList}
      />
      {isLoading ? <Loading /> : null}
    </Container>
  );
}

/**
 * `space-between` pushes the two tiles of a row to its edges. With an odd number of options the
 * last tile stands at the left.
 */
const styles = StyleSheet.create({
  grid: { backgroundColor: color.neutral.x200 },
  content: { paddingTop: space.x9, paddingHorizontal: space.x4 },
  row: { justifyContent: 'space-between', marginBottom: space.x4 },
});
