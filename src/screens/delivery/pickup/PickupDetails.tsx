/*
 * Draws the contents of the pickup list: PickupDetails is its header, with the order's fields,
 * tags and picker notes, and ProductLine is one row. Both take their data through props, and
 * optional blocks disappear when their data is empty. The notes come from pickerNotesOf, which has
 * already dropped malformed entries, so the markup can map over them directly. Tapping a photo
 * opens it in the session's gallery.
 */
import { memo } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Tags } from '@/app-components/tags/Tags';
import { Image } from '@/components/Image';
import { strings } from '@/locales';
import { type OrderDetail, type Quest, TAG_TYPES } from '@/model/Quest';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { getStringLanguage, paymentLabelsOf } from '../shared/deliveryHelpers';
import { deliveryStyles } from '../shared/deliveryStyles';
import { CallLink, OrderField } from '../shared/OrderFields';
import { TerminalWarning } from '../shared/OrderNotices';
import { customerFirstNameOf, customerNameOf } from '../shared/orderRules';
import { pickerNotesOf } from './pickupRules';

const ids = testids.delivery;

/** Everything above the order's products. */
export function PickupDetails({ order, onPressCall }: { order: Quest; onPressCall: () => void }) {
  // An order without pickingAndDelivery falls back to an empty object, so both values are
  // undefined: the comment block is left out and the order field has no value.
  const { externalDeliveryId, comment } = order.pickingAndDelivery ?? {};
  // Tags are split by type because order tags become a badge beside the order's id and product
  // tags get a field of their own. A tag of another type is not shown here.
  const tagsOf = (type: string) => (order.tags ?? []).filter((tag) => tag.type === type);
  const [orderTags, productTags] = [tagsOf(TAG_TYPES.ORDER), tagsOf(TAG_TYPES.PRODUCT)];
  // Two labels "A" and "B" become "A - B". No labels give an empty text, which hides the whole
  // payment field below, including the terminal warning nested in it.
  const payment = paymentLabelsOf(order).join(' - ');

  // These elements form the list's header, so they scroll together with the products. The heading
  // comes last because the product rows follow directly after it.
  return (
    <>
      <OrderField
        badge={orderTags.length > 0 ? <Tags tags={orderTags} /> : null}
        label={strings.order_id}
        value={externalDeliveryId}
        testID={ids.orderId}
      />
      <OrderField
        label={strings.deliver_to}
        value={customerNameOf(order)}
        aside={<CallLink onPress={onPressCall} />}
        testID={ids.deliverTo}
      />
      {payment ? (
        <OrderField label={strings.payment_type} value={payment} testID={ids.paymentMethod}>
          <TerminalWarning order={order} />
        </OrderField>
      ) : null}
      {comment ? (
        <OrderField
          label={strings.comments_from_ + customerFirstNameOf(order)}
          value={comment}
          testID={ids.comment}
        />
      ) : null}
      <PickerNotes order={order} />
      {productTags.length > 0 ? (
        <OrderField label={strings.this_order_contains}>
          <View testID={ids.tags}>
            <Tags tags={productTags} />
          </View>
        </OrderField>
      ) : null}
      <Text role="heading" style={[deliveryStyles.h5, styles.productsTitle]}>
        {strings.order}
      </Text>
    </>
  );
}

/**
 * Texts are listed first and photos after them, whatever their order in the data. Notes have no
 * id, so they are keyed by position.
 */
function PickerNotes({ order }: { order: Quest }) {
  const { showGallery } = useSession();
  // Each photo group keeps its own title, which also labels every photo in it for screen readers.
  // A press hands the gallery that one photo, not the whole group.
  const { texts, photos } = pickerNotesOf(order);
  return (
    <>
      {texts.map(({ title, text }, position) => (
        <OrderField key={position} label={title} value={text} testID={ids.textSplit} />
      ))}
      {photos.map(({ title, uris }, position) => (
        <OrderField key={position} label={title}>
          <ScrollView horizontal contentContainerStyle={styles.photos}>
            {uris.map((uri) => (
              <Pressable
                key={uri}
                role="button"
                aria-label={title}
                onPress={() => showGallery([{ uri }])}
                testID={ids.imageSplit}
              >
                <Image source={uri} resizeMode="cover" style={styles.photo} />
              </Pressable>
            ))}
          </ScrollView>
        </OrderField>
      ))}
    </>
  );
}

/**
 * memo compares line by reference, so a row skips rendering just while it receives the same
 * object. Changing a line in place would leave the old text on the screen.
 */
export const ProductLine = memo(function ProductLine({ line }: { line: OrderDetail }) {
  const { thumbnailUrl, aisle, quantity, unit, longName, sku } = line;
  // The two shapes match the two kinds of source: a thumbnail is loaded by its address, while the
  // bundled box icon needs isLocal. An empty address counts as no thumbnail.
  const picture = thumbnailUrl
    ? { source: thumbnailUrl }
    : ({ isLocal: true, source: image.icon.IconDeliveryBox } as const);
  // A quantity of 0 is printed as 0; a missing one leaves its place blank, and a missing unit is
  // passed on as empty text. The sku line is left out when there is none, so it takes up no
  // height.
  return (
    <View style={styles.product}>
      <Image {...picture} resizeMode="contain" style={styles.thumbnail} testID={ids.productImage} />
      <View style={styles.grow}>
        <View style={styles.productHead}>
          <Text testID={ids.productAisle} style={[deliveryStyles.subtitle2, styles.grow]}>
            {aisle}
          </Text>
          <Text testID={ids.productUnits} style={styles.units}>
            {`${quantity ?? ''} ${getStringLanguage(unit ?? '')}`}
          </Text>
        </View>
        <Text testID={ids.productName} style={deliveryStyles.body2}>
          {longName}
        </Text>
        {sku ? (
          <Text testID={ids.productSku} style={styles.sku}>
            {sku}
          </Text>
        ) : null}
      </View>
    </View>
  );
});

/**
 * grow gives the text column the width left beside the fixed 56-point thumbnail, and within it
 * lets the aisle push the units to the right edge. The units style needs overflow hidden so that
 * the rounded corners clip the background of a Text on iOS.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  productsTitle: { marginTop: 16 },
  photos: { gap: 8 },
  photo: { width: 82, height: 82, borderRadius: 4, backgroundColor: color.neutral.x200 },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: color.neutral.x300,
  },
  thumbnail: { width: 56, height: 56 },
  productHead: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  units: {
    ...typefaces.subtitle2,
    overflow: 'hidden',
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 10,
    color: color.informative.x700,
    backgroundColor: color.informative.x300,
  },
  sku: { ...typefaces.body3, color: color.neutral.x500 },
});
