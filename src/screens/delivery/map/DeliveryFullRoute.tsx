/*
 * Shows the route as one list in two parts: finished stops as fixed rows, then pending stops in a
 * sortable grid. Both are derived from the submission records on each render, so a drag keeps no
 * local order; it goes to reorderRoute and comes back through the store. The numbers run across
 * both parts. Batches also get a tour, whose second step points at the handle of the first pending
 * stop.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, type View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { Icon } from '@/app-components/Icon';
import { TourStep } from '@/app-components/tour/TourStep';
import { useTour } from '@/app-components/tour/useTour';
import { AnimatedView } from '@/components/AnimatedView';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { SUBMISSION_STEP } from '@/model/Submission';
import { schemaOf } from '@/services/batch/orders';
import { useBatch } from '@/services/batch/useBatch';
import { isStopAhead } from '@/services/batch/workLeft';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppSelector } from '@/store/hooks';
import { SubmissionSelector } from '@/store/selectors/submission';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { analyticsTaxonomies, k, storage } from '@/utils';
import { deliveryStyles } from '../shared/deliveryStyles';
import { stopsOf, storeTitleOf } from '../shared/orderRules';
import { Address } from './Address';
import { reorderRoute } from './reorderRoute';

const TOUR_DELAY_MS = 800;

/** All stops of the route. The pending ones are reordered by a long press and a drag. */
export function DeliveryFullRoute({ navigation, route }: ScreenProps<'FormDeliveryFullRoute'>) {
  const params = useBatch(route.params);
  // The records of all quests, since both the order of the stops and their split into done and
  // pending depend on them.
  const records = useAppSelector(SubmissionSelector.getSubmissions);
  // Shared with the grid, which can then scroll the page while a stop is dragged near its edge.
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  // Attached to the first pending stop alone. With no pending stop it stays null.
  const firstHandle = useRef<View>(null);
  const tour = useTour();

  const stops = stopsOf(params, records);
  // Done here means that the stop is not ahead now, which also covers one waiting to be tried
  // again.
  const isDone = (order: Quest) => !isStopAhead(order, records[order.id]);
  const done = stops.filter(isDone);
  const pending = stops.filter((stop) => !isDone(stop));
  const isBatch = stops.length > 1;

  // With a single stop there is nothing to reorder, so the tour is skipped. The storage key lets
  // startOnce tell whether it has been shown.
  useEffect(() => {
    if (isBatch)
      void tour.startOnce(k.storageKeys.INSTRUCTIONS_BATCHING_ROUTE_SHOWED, TOUR_DELAY_MS);
    // Outside the condition above, so it runs for a single stop too.
    void storage.set(k.storageKeys.NAVIGATION_PREF, '');
  }, [isBatch, tour]);

  // The event carries the order's location and the task before it, read from the record at the
  // time of the press.
  function openProducts(quest: Quest, schema: FormSchema) {
    navigation.navigate(SUBMISSION_STEP.ORDER_SUMMARY, { quest, schema });
    analyticsTaxonomies(quest, 'SELECT_VIEW_PRODUCTS', 'COMPLETE_ROUTE_SCREEN', {
      storeLocation: quest.location,
      previousTaskId: records[quest.id]?.previousQuestId,
    });
  }

  // Serves both parts of the list. The number is the place among all stops, so with one finished
  // stop the first pending one shows 2. The last row is the last pending stop, or the last
  // finished one when none is pending, because finished stops are drawn first.
  const renderStop = (stop: Quest) => (
    <Address
      key={stop.id}
      quest={stop}
      schema={schemaOf(stop, params)}
      number={stops.findIndex(({ id }) => id === stop.id) + 1}
      isDone={isDone(stop)}
      isLast={stop.id === (pending.at(-1) ?? done.at(-1))?.id}
      onPress={openProducts}
      handleRef={stop.id === pending[0]?.id ? firstHandle : undefined}
    />
  );

  // Finished stops are drawn outside the grid and so cannot be dragged. onDragEnd gets the pending
  // stops alone, which is why the finished ones are put back in front: reorderRoute needs the
  // whole route to number the places without overlap.
  return (
    <Animated.ScrollView
      ref={scrollView}
      style={deliveryStyles.screen}
      contentContainerStyle={styles.content}
    >
      <AnimatedView motion="fadeInDown" style={styles.hint}>
        <Icon name={icons.gestureSwipeDown} size={50} color={color.brand.primary} />
        <Text style={[deliveryStyles.body1, styles.hintText]}>
          {strings.you_can_reorder_the_route_as_you_prefer}
        </Text>
      </AnimatedView>
      <TourStep
        name="suggested_route"
        order={1}
        title={strings.suggested_route}
        text={strings.suggested_route_copy}
      >
        <Address
          isHeader
          pin={image.icon.StorePin}
          title={storeTitleOf(stops[0] ?? params.quest)}
        />
        {done.map(renderStop)}
        <Sortable.Grid
          data={pending}
          renderItem={({ item }) => renderStop(item)}
          onDragEnd={({ data }) => void reorderRoute([...done, ...data])}
          scrollableRef={scrollView}
          activeItemScale={1.01}
          activeItemOpacity={0.5}
          inactiveItemOpacity={1}
          enableActiveItemSnap={false}
          overDrag="vertical"
        />
      </TourStep>
      <TourStep
        name="customize_your_route"
        order={2}
        shape="circle"
        target={firstHandle}
        title={strings.customize_your_route}
        text={strings.customize_your_route_copy}
      />
    </Animated.ScrollView>
  );
}

/**
 * The bottom padding comes from the safe area, so the last stop can scroll clear of the system's
 * controls.
 */
const styles = StyleSheet.create({
  content: { gap: 20, padding: 16, paddingBottom: SAFE_AREA_PADDING.paddingBottom },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  hintText: { flex: 1 },
});
