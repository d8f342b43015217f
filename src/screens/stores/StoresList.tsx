/*
 * Shows the listings in a scrolling list that can be pulled down to search again. The rows share
 * one press callback, which adds the source `'LIST'` before the parent gets the store.
 */
import { memo, useCallback, useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { type StoreListing } from '@/model/Quest';
import { RefreshControl } from '@/platform/display/refreshControl';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { getStoresByDistance } from '@/utils';
import { StoreItem } from './StoreItem';

type Props = {
  stores: readonly StoreListing[];
  isLoading: boolean;
  retrieveStores: () => void;
  onStoreSelection: (store: StoreListing, source: 'LIST') => void;
  isUserBlocked?: boolean;
  currencySymbol: string;
};

/** The stores around the worker, the nearest first. */
export const StoresList = memo(function StoresList(props: Props) {
  const { stores, onStoreSelection } = props;
  // Sorted again only when the `stores` array is replaced, so a change of `isLoading` does not
  // repeat the work. Listings added to the same array in place would go unnoticed.
  const nearestFirst = useMemo(() => getStoresByDistance(stores), [stores]);
  const onPress = useCallback(
    (store: StoreListing) => onStoreSelection(store, 'LIST'),
    [onStoreSelection],
  );
  // The row index keeps keys unique when a store id repeats: store 7 in rows 0 and 3 gets `7+0`
  // and `7+3`.
  return (
    <FlatList
      data={nearestFirst}
      keyExtractor={({ store }, position) => `${store.id}+${position}`}
      renderItem={({ item }) => (
        <StoreItem
          store={item}
          onPress={onPress}
          isUserBlocked={props.isUserBlocked}
          currencySymbol={props.currencySymbol}
        />
      )}
      ItemSeparatorComponent={ItemSeparator}
      refreshControl={
        <RefreshControl
          refreshing={props.isLoading}
          onRefresh={props.retrieveStores}
          colors={[color.brand.primary]}
          tintColor={color.brand.primary}
        />
      }
      style={styles.list}
    />
  );
});

/**
 * Kept at module level so that the list gets the same component each time. One created during
 * render would be mounted anew on every render.
 */
const ItemSeparator = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.neutral.x100 },
  line: {
    height: 1,
    marginHorizontal: dims.horizontalSpace,
    backgroundColor: color.neutral.x400,
  },
});
