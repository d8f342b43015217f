/*
 * Renders the product cards of one tab. `TabScene` defers the items and passes them to the
 * memoised `Cards`, which has `getSections` group them and turns each group into a section for
 * `PickingList`. Departments use the list's own cards, while the other kinds bring a renderer that
 * picks a removed, replaced or ordinary row. Presses go back through the shared `actions`.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type Ref, useDeferredValue, useEffect, useMemo, useRef } from 'react';
import { Image, StyleSheet, type View } from 'react-native';
import {
  PickingList,
  type PickingListHandle,
  type PickingSection,
} from '@/app-components/picking/PickingList';
import { PickingProduct } from '@/app-components/picking/PickingProduct';
import { PickingProductDeleted } from '@/app-components/picking/PickingProductDeleted';
import { PickingProductReplaced } from '@/app-components/picking/PickingProductReplaced';
import { appFonts } from '@/app-components/tasks/fonts';
import { AnimatedView } from '@/components/AnimatedView';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { PICKING_TABS, type PickingTab } from '@/services/picking/pickingLists';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';
import { type ListItem } from './listItems';
import { getSections, type ListSection } from './listRules';
import { type ProductActions } from './useProductActions';

const { space } = tokens.qo;

/**
 * Keys into `strings`, looked up when a section is built. Any section kind other than a department
 * needs an entry here.
 */
const SECTION_TITLES = {
  notFound: 'suggestedWithOutReplacement',
  suggested: 'suggestedWithReplacement',
  replaced: 'order_product_modified',
  removed: 'order_product_removed',
} as const;

type Props = {
  tab: PickingTab;
  items: readonly ListItem[];
  hasSuggestions: boolean;
  showsStock: boolean;
  actions: ProductActions;
  firstDotRef?: Ref<View>;
};

/** Until its lookup has answered, a product would read as out of stock. */
const hasKnownStock = ({ stock }: OrderProduct) => stock != null;

/** The cards follow at low priority, so that a scan closes the scanner without waiting for them. */
export function TabScene({ items, ...props }: Props) {
  // The urgent render still passes the old items, so the memoised `Cards` can skip it if no other
  // prop changed. Without that memo the deferral would save nothing. The other props aren't
  // deferred, so a new tab can briefly meet old items.
  return <Cards {...props} items={useDeferredValue(items)} />;
}

const Cards = memo(function Cards(props: Props) {
  const { tab, items, hasSuggestions, showsStock, actions } = props;
  // `actions` must keep its identity between renders, or the sections and their renderers are
  // rebuilt each time.
  const sections = useMemo(
    () =>
      getSections(tab, items, hasSuggestions).map((section) =>
        toListSection(section, actions, showsStock),
      ),
    [tab, items, hasSuggestions, actions, showsStock],
  );

  const list = useRef<PickingListHandle>(null);
  const navigation = useNavigation();
  // Each return to the screen starts at the top. The list may be gone by the next frame, hence the
  // optional chaining.
  useEffect(
    () =>
      navigation.addListener('focus', () =>
        // In the next frame: in a browser, scrolling now would force a layout of its own.
        requestAnimationFrame(() =>
          list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false }),
        ),
      ),
    [navigation],
  );

  // `showStock` is either false or a test for each product. The cart passes null for its empty
  // state; the other tabs show a message.
  return (
    <PickingList
      {...appFonts}
      ref={list}
      products={sections}
      extraData={tab}
      showStock={showsStock && hasKnownStock}
      onProductPressHandler={actions.onPressProduct}
      onImagePressHandler={actions.onPressImage}
      firstDotRef={props.firstDotRef}
      renderEmptyComponents={tab === PICKING_TABS.IN_CART ? null : <EmptyTab tab={tab} />}
    />
  );
});

function toListSection(
  section: ListSection,
  actions: ProductActions,
  showsStock: boolean,
): PickingSection {
  const { kind, data } = section;
  // The prefix keeps a department titled "removed" from sharing a key with the section of that
  // kind.
  if (kind === 'department')
    return { key: `department/${section.title}`, title: section.title, data };
  return {
    key: kind,
    title: strings[SECTION_TITLES[kind]],
    data,
    // Removed lines are settled first, then those with a replacement; whatever is left gets an
    // ordinary card.
    renderItem: ({ item }) => {
      const line = item as ListItem;
      if (kind === 'removed') return <RemovedRow line={line} actions={actions} />;
      // The lookup goes by object identity, so `data` must hold the very objects that serve as
      // keys in `replacements`.
      const replacement = 'replacements' in section ? section.replacements.get(line) : undefined;
      if (replacement)
        return <ReplacedRow line={line} replacement={replacement} actions={actions} />;
      // Also for a line whose suggestion is gone: it blocks the review, so it must stay reachable.
      return (
        <PickingProduct
          {...appFonts}
          product={line}
          showArrow={false}
          showStock={showsStock && hasKnownStock(line)}
          onPressHandler={actions.onPressProduct}
          onImagePressHandler={actions.onPressImage}
        />
      );
    },
  };
}

type RowProps = { line: ListItem; actions: ProductActions };

const RemovedRow = memo(function RemovedRow({ line, actions }: RowProps) {
  // With 3 ordered and 2 picked the row shows 2, and a picked 0 stays 0 because only null or
  // undefined falls back to the order. If there is an alternative quantity, it shows the 3. The
  // changed number is for display only: restoring passes the untouched line.
  const quantity = line.alternative_quantity
    ? line.quantity
    : (line.pickedQuantity ?? line.quantity);
  return (
    <PickingProductDeleted
      {...appFonts}
      product={{ ...line, quantity }}
      onRestoreProduct={() => actions.onPressRestore(line)}
    />
  );
});

/**
 * Both presses act on the replacement and not on the original line. They wrap it in `payload`, the
 * shape that the handlers in `actions` take.
 */
const ReplacedRow = memo(function ReplacedRow({
  line,
  replacement,
  actions,
}: RowProps & { replacement: ListItem }) {
  return (
    <PickingProductReplaced
      {...appFonts}
      product={replacement}
      originalProduct={line}
      onProductPress={() => actions.onPressProduct({ payload: replacement })}
      onImagePress={() => actions.onPressImage({ payload: replacement })}
    />
  );
});

/**
 * Only the list and pending tabs get here, so the second text can speak of pending products.
 */
const EmptyTab = ({ tab }: { tab: PickingTab }) => (
  <AnimatedView motion="fadeInDown" duration={300} style={styles.empty}>
    <Image source={image.icon.Applause} resizeMode="contain" style={styles.applause} />
    <QoText isCentred>
      {tab === PICKING_TABS.IN_LIST
        ? strings.you_dont_have_products_in_the_list
        : strings.you_dont_have_pending_products}
    </QoText>
  </AnimatedView>
);

const styles = StyleSheet.create({
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x4,
    padding: space.x6,
  },
  applause: { width: space.x13, height: space.x13 },
});
