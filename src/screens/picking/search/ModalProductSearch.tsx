/*
 * Draws the screen for picking a product by typing, while the work behind it sits in
 * `useProductSearch`. The typed text goes into that hook and comes back as `search.query` with the
 * matching products, so the input shows what the hook has stored. Pressing a product's name hands
 * the product back to the hook, which decides what opens next. Two waiting signs are kept apart:
 * the small spinner beside the title runs during a remote search and leaves the list usable, while
 * the overlay with text appears during a stock lookup or a report.
 */
import { memo } from 'react';
import { FlatList, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/app-components/Icon';
import { PickingProductScannerHeader } from '@/app-components/picking/PickingProductScannerHeader';
import { componentTheme } from '@/app-components/theme';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { CachedImage } from '@/platform/media/cachedImage';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { type Session, useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font, MAX_INPUT_FONT_SCALE } from '@/theme/font';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { useProductWithStock } from '../product/useProductWithStock';
import { useProductSearch } from './useProductSearch';

const { space } = tokens.qo;

/** Finds a product by name or SKU when its code cannot be scanned. */
export function ModalProductSearch({ navigation, route }: ScreenProps<'FormProductSearch'>) {
  // Added as padding inside the list's content and not around the list, so rows can scroll through
  // the bottom inset while the footer can still be scrolled clear of it.
  const { bottom } = useSafeAreaInsets();
  const { params } = route;
  const search = useProductSearch(navigation, params);
  const replaced = useProductWithStock(params.currentProduct, params.quest.id);
  const { showGallery } = useSession();

  // The index is part of each key because one id can occur twice, for example as a line of the
  // order and again among its additional products. `keyboardShouldPersistTaps="handled"` lets the
  // first tap on a row count while the keyboard is open, instead of being spent on closing it. The
  // overlay comes last so that it is drawn over the list.
  return (
    <View style={styles.screen}>
      <PickingProductScannerHeader product={replaced} />
      <View style={styles.search}>
        <View style={styles.titleRow}>
          <QoText type="heading6" color={color.neutral.x700}>
            {strings.search_by_name_or_sku}
          </QoText>
          {search.isSearching ? <Loading isFullScreen={false} size={space.x8} /> : null}
        </View>
        <View style={styles.field}>
          <TextInput
            value={search.query}
            onChangeText={search.onChangeQuery}
            placeholder={strings.search_by_name_or_sku}
            placeholderTextColor={color.neutral.x500}
            aria-label={strings.search_by_name_or_sku}
            autoFocus
            autoCorrect={false}
            returnKeyType="search"
            maxFontSizeMultiplier={MAX_INPUT_FONT_SCALE}
            style={styles.input}
          />
          <Icon name={icons.magnify} color={color.neutral.x500} style={styles.magnifier} />
        </View>
      </View>
      <FlatList
        data={search.products}
        contentContainerStyle={{ paddingBottom: bottom }}
        keyExtractor={({ id }, index) => `${id}/${index}`}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        renderItem={({ item }) => (
          <ProductRow product={item} onPress={search.onProductSelected} showGallery={showGallery} />
        )}
        ListFooterComponent={
          <View style={styles.footer}>
            <QoText type="body2" isCentred>
              {strings.you_cant_find_what_youre_looking_for}
            </QoText>
            <Pressable role="button" hitSlop={space.x3} onPress={search.onPressReport}>
              <QoText type="heading6" color={color.brand.primary}>
                {strings.report}
              </QoText>
            </Pressable>
          </View>
        }
      />
      {search.overlayText ? <Loading text={search.overlayText} /> : null}
    </View>
  );
}

type RowProps = Pick<Session, 'showGallery'> & {
  product: OrderProduct;
  /**
   * Takes the product as an argument so that one function serves all rows. A closure made per row
   * would be a new prop on each render and would defeat the `memo` below.
   */
  onPress: (product: OrderProduct) => void;
};

/**
 * Holds two separate press targets: the photo opens the gallery and the name chooses the product.
 * Without a large image the photo cannot be pressed, yet the product can still be chosen.
 */
const ProductRow = memo(function ProductRow({ product, onPress, showGallery }: RowProps) {
  // A product without an image gives two undefined values here, so the placeholder is shown. With
  // only `small` set, the picture appears but does not open.
  const { small, large } = product.image ?? {};
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={componentTheme.string.photo}
        disabled={!large}
        onPress={() => large && showGallery([{ uri: large }])}
      >
        <CachedImage source={small || componentTheme.image.img.Product} style={styles.picture} />
      </Pressable>
      <Pressable role="button" onPress={() => onPress(product)} style={styles.name}>
        <QoText color={color.neutral.x700} numberOfLines={3}>
          {product.name}
        </QoText>
      </Pressable>
    </View>
  );
});

/**
 * The magnifier lies over the input, which is why `input` has the wide right padding: long text
 * stops before the icon. `titleRow` has a fixed height so that the field does not move when the
 * spinner comes and goes. `name` stretches to the row's full height to make the whole area beside
 * the photo pressable.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  search: {
    paddingTop: space.x2,
    paddingBottom: space.x3,
    paddingHorizontal: space.x4,
    borderTopWidth: 1,
    borderColor: color.neutral.x300,
  },
  titleRow: {
    height: space.x9,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  field: { justifyContent: 'center' },
  input: {
    ...face(font.body1),
    height: dims.inputHeight,
    paddingLeft: space.x3,
    paddingRight: space.x9,
    borderWidth: 1,
    borderRadius: space.x1,
    borderColor: color.neutral.x400,
    color: color.neutral.x700,
  },
  magnifier: { position: 'absolute', right: space.x3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space.x4,
    borderBottomWidth: 1,
    borderColor: color.neutral.x300,
  },
  picture: { width: space.x10, height: space.x10, marginVertical: space.x2 },
  name: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingLeft: space.x3 },
  footer: { alignItems: 'center', gap: space.x1, padding: space.x6 },
});
