/*
 * Lists the products of one order in up to three sections and sends one set of counts to
 * analytics. The quest comes from the route, its submission record from the store, and
 * getProductReview sorts the lines into found, replaced and removed. The sections and the tracking
 * both read that one memoised review, so it has to be worked out before either of them.
 */
import { useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { PickingList, type PickingSection } from '@/app-components/picking/PickingList';
import { PickingProduct } from '@/app-components/picking/PickingProduct';
import { PickingProductDeleted } from '@/app-components/picking/PickingProductDeleted';
import { PickingProductReplaced } from '@/app-components/picking/PickingProductReplaced';
import { appFonts } from '@/app-components/tasks/fonts';
import { AnimatedView } from '@/components/AnimatedView';
import { PageView } from '@/components/container/PageView';
import { QoText } from '@/components/QoText';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { QUEST_TYPES } from '@/model/Quest';
import { PRODUCT_STATE, type ProductState } from '@/model/Submission';
import { schemaOf } from '@/services/batch/orders';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getCountByState } from '@/services/picking/pickingLists';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { analyticsTrack } from '@/utils';
import { getOrderedLines, getProductReview } from './productReviewRules';

/**
 * Turns the review into list sections in a fixed order: found, replaced, removed. Each section
 * brings its own renderer, none of which offers an edit action: the arrow and the restore button
 * are switched off.
 */
function getSections(review: ReturnType<typeof getProductReview>): PickingSection[] {
  const sections: PickingSection[] = [
    {
      key: 'found',
      title: strings.products_founds,
      data: review.found,
      renderItem: ({ item }) => <PickingProduct {...appFonts} product={item} showArrow={false} />,
    },
    {
      key: 'replaced',
      title: strings.order_product_modified,
      subTitle: strings.replacement_subtitle,
      data: review.replaced,
      // The row shows the ordered line next to its substitute, looked up by the id of the ordered
      // line. Every line in `replaced` has an entry in the map, because getProductReview fills
      // that list from the map's keys.
      renderItem: ({ item }) => (
        <PickingProductReplaced
          {...appFonts}
          originalProduct={item}
          product={review.replacements.get(item.id)}
        />
      ),
    },
    {
      key: 'removed',
      title: strings.order_product_removed,
      data: review.removed,
      renderItem: ({ item }) => (
        <PickingProductDeleted {...appFonts} product={item} showRestoreButton={false} />
      ),
    },
  ];
  // Sections without data are dropped so that no bare title is shown. An order with nothing in any
  // group gives an empty array, the case the list's empty component is passed for.
  return sections
    .filter(({ data }) => data.length > 0)
    .map((section) => ({ ...section, fontColor: color.neutral.x700 }));
}

/** A read-only list of what was found, replaced and removed in one order. */
export function ProductOrderReview({ route }: ScreenProps<'ProductOrderReviewScreen'>) {
  const { quest } = route.params;
  const schema = schemaOf(quest, route.params);
  const record = useAppSelector((state) =>
    selectors.SubmissionSelector.getSubmission(state, quest.id),
  );
  const review = useMemo(() => {
    const picked = getProductReview(schema, record);
    // A courier's order was picked by someone else, so its lines are listed as ordered.
    return quest.type === QUEST_TYPES.DELIVERY_SHOPPER
      ? { ...picked, found: getOrderedLines(schema) }
      : picked;
  }, [quest.type, record, schema]);

  const { trackView } = useStable({
    trackView() {
      const { id: questId } = quest;
      // The counting helper takes submissions keyed by quest id, so the single record is wrapped
      // in a one-entry map.
      const submissions = { [questId]: record };
      // Counts go by the state of the products, not by the length of the sections. For a courier,
      // the found list on screen is therefore not what is counted here.
      const count = (state: ProductState) =>
        getCountByState({ state, products: review.products, questId, submissions });
      analyticsTrack('PRODUCT_ORDER_REVIEW', {
        brand: quest.brand?.name,
        orderId: quest.pickingAndDelivery?.externalOrderId,
        questId,
        productReplacementCount: count(PRODUCT_STATE.REPLACED),
        productDeletedCount: count(PRODUCT_STATE.DELETED),
        productInCartCount: count(PRODUCT_STATE.IN_CART),
      });
    },
  });
  // Depends on trackView alone, so the event is sent on mount and again only if useStable hands
  // back a different function.
  useEffect(() => trackView(), [trackView]);

  return (
    <PageView style={styles.screen}>
      <PickingList
        {...appFonts}
        products={getSections(review)}
        renderEmptyComponents={
          <AnimatedView motion="fadeInDown" duration={300} style={styles.empty}>
            <QoText isCentred>{strings.you_dont_have_products_in_the_list}</QoText>
          </AnimatedView>
        }
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  empty: { padding: tokens.qo.space.x8 },
});
