/*
 * Lists products under sticky section headings and passes presses on their cards to the owner.
 * Sections go to the SectionList as given; each default card gets the list's fonts and handlers
 * and its own stock setting. A section with its own renderItem bypasses that card, and with it the
 * handlers, the stock setting and the tour's dot.
 */
import { type ReactElement, type Ref } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { PickingProduct, type ProductPressHandler } from './PickingProduct';

const { color, font, space } = tokens.qo;

export type PickingSection = {
  /** Keeps the section's rows mounted when a section above it goes away. */
  key?: string;
  /**
   * A missing or empty title or subtitle is left out, but the heading's padded bar is still drawn.
   */
  title?: string;
  subTitle?: string;
  /**
   * Colours both title and subtitle; neutral grey when undefined.
   */
  fontColor?: string;
  data: readonly OrderProduct[];
  /** Replaces the default card for this section's products. */
  renderItem?: (row: { item: OrderProduct; index: number }) => ReactElement | null;
};

/**
 * What a ref to the list gives access to, such as scrollToLocation.
 */
export type PickingListHandle = SectionList<OrderProduct, PickingSection>;

type Props = CardFonts & {
  products: readonly PickingSection[];
  onImagePressHandler?: ProductPressHandler<'EXPAND'>;
  onProductPressHandler?: ProductPressHandler<'SELECT'>;
  /** For all cards, or decided per product. */
  showStock?: boolean | ((product: OrderProduct) => boolean);
  /**
   * Handed to the SectionList, which renders its rows again when this changes. It is for values
   * the rows use that are not part of products.
   */
  extraData?: unknown;
  renderEmptyComponents?: ReactElement | null;
  /** Receives the colour dot of the first card, for a tour to point at. */
  firstDotRef?: Ref<View>;
  ref?: Ref<PickingListHandle>;
};

/** Two orders of a batch may hold the same product. */
const keyOf = ({ questId, id }: OrderProduct) => `${questId}/${id}`;

/**
 * Kept at module level so that its identity is stable; defined inside PickingList, it would be a
 * new component on every render and remount all separators.
 */
const Separator = () => <View style={styles.separator} />;

/** Products in sections with sticky headings. */
export function PickingList(props: Props) {
  const { products, showStock, regularFont, boldFont, boldWeight } = props;
  // Only the font props are gathered here, so that cards and headings do not receive the list's
  // other props.
  const fonts = { regularFont, boldFont, boldWeight };
  // Undefined when there are no sections or the first one is empty, and then no card gets the dot
  // ref, even if a later section has products. Rows are compared with it by identity, not by ID.
  const first = products[0]?.data[0];
  return (
    <SectionList<OrderProduct, PickingSection>
      ref={props.ref}
      sections={products}
      extraData={props.extraData}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <PickingProduct
          {...fonts}
          product={item}
          showStock={typeof showStock === 'function' ? showStock(item) : showStock}
          onPressHandler={props.onProductPressHandler}
          onImagePressHandler={props.onImagePressHandler}
          dotRef={item === first ? props.firstDotRef : undefined}
        />
      )}
      renderSectionHeader={({ section }) => <Heading {...fonts} section={section} />}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={props.renderEmptyComponents}
      stickySectionHeadersEnabled
      showsVerticalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      initialNumToRender={6}
      maxToRenderPerBatch={3}
      windowSize={3}
      updateCellsBatchingPeriod={16}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Stays pinned while its section's rows scroll beneath it, which is why its style has a
 * background.
 */
function Heading({ section, ...fonts }: CardFonts & { section: PickingSection }) {
  const { title, subTitle, fontColor = color.neutral.x600 } = section;
  const { regular, bold } = fontStyles(fonts);
  return (
    <View style={styles.heading}>
      {title ? (
        <Text role="heading" style={[styles.title, bold, { color: fontColor }]}>
          {title}
        </Text>
      ) : null}
      {subTitle ? (
        <Text style={[styles.subTitle, regular, { color: fontColor }]}>{subTitle}</Text>
      ) : null}
    </View>
  );
}

/**
 * The content's flexGrow lets it fill the list's height when there are few or no rows, so an empty
 * component can use the whole space.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  heading: {
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
    backgroundColor: color.neutral.x100,
  },
  title: typeface(font.heading6),
  subTitle: typeface(font.body3),
  separator: { height: 1, backgroundColor: color.neutral.x400 },
});
