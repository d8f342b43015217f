/*
 * Shows the orders of a batch as rows and lets the worker open, finish or cancel each one that is
 * still active. `useBellvoOrders` owns the orders, their refresh and the navigation, while this
 * component only remembers which order's options are open. A row reports a press on its options,
 * the sheet at the bottom asks for confirmation, and the cancellation then goes through the same
 * `onCancel` that the rows use. The welcome notice waits until no refresh is running, so it does
 * not compete with the loading view.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { Loading } from '@/components/Loading';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type BatchedQuest } from '@/model/routeParams/task';
import { RefreshControl } from '@/platform/display/refreshControl';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { NoticeModal } from '../shared/NoticeModal';
import { getHeldBackIds } from './clientOrderRules';
import { OrderReviewRow } from './OrderReviewRow';
import { useBellvoOrders } from './useBellvoOrders';

const { space } = tokens.qo;

/** A batch whose orders are picked and delivered in Bellvo's own app. */
export function BellvoOrdersList(props: ScreenProps<'FormPickingBellvoOrdersList'>) {
  // Added as padding inside the scroll content, so the last row can be scrolled clear of the
  // system area at the bottom.
  const { bottom } = useSafeAreaInsets();
  const {
    orders,
    isRefreshing,
    isWelcomeShown,
    onPullToRefresh,
    onPressSeeMore,
    goToEvidence,
    onCancel,
  } = useBellvoOrders(props);
  // Holds both facts about the sheet: an order means it is open for that order, `undefined` means
  // it is closed. There is no separate flag that could disagree with it.
  const [optionsOf, setOptionsOf] = useState<BatchedQuest>();
  // Worked out again from the current orders on every render, so a refresh that changes an order's
  // progress also changes which rows are disabled.
  const heldBackIds = getHeldBackIds(orders);
  const closeOptions = () => setOptionsOf(undefined);

  return (
    <View style={styles.screen}>
      <ScrollView
        contentContainerStyle={{ paddingBottom: bottom }}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onPullToRefresh} />}
      >
        <AnimatedView motion="fadeIn" style={styles.content}>
          <QoText role="heading" type="heading6" color={color.neutral.x700} style={styles.heading}>
            {strings.select_one_order_to_start_picking}
          </QoText>
          {orders.map((order, index) => (
            <OrderReviewRow
              key={order.id}
              quest={order}
              isHeader={index === 0}
              isLast={index === orders.length - 1}
              disabled={heldBackIds.includes(order.id)}
              goToEvidence={goToEvidence}
              onCancel={onCancel}
              onPressOptions={setOptionsOf}
            />
          ))}
        </AnimatedView>
      </ScrollView>
      <ModalBottomV2 show={optionsOf !== undefined} onClose={closeOptions}>
        <View style={styles.sheet}>
          <QoText isCentred>{strings.cancel_task_copy}</QoText>
          <Button
            text={strings.cancel_order}
            backgroundColor={color.negative.x700}
            fontColor={color.neutral.x100}
            containerStyle={styles.sheetButton}
            onPress={() => {
              // `false` marks a real cancellation; the row's own button for finishing by hand
              // passes `true` to the same callback. The order must be read before the sheet is
              // closed, and without one the press only closes the sheet.
              if (optionsOf) onCancel(optionsOf, false);
              closeOptions();
            }}
          />
          <Button
            text={strings.goBack}
            noUppercase
            backgroundColor={color.neutral.x100}
            containerStyle={styles.sheetButton}
            onPress={closeOptions}
          />
        </View>
      </ModalBottomV2>
      {isWelcomeShown && !isRefreshing ? (
        <NoticeModal
          icon={icons.cart}
          iconSize={70}
          iconColor={color.brand.primary}
          headerText={strings.welcome_to_batching}
          bodyText={strings.welcome_to_batching_bv_copy}
          upperButtonText={strings.see_more}
          upperButtonHandler={onPressSeeMore}
        />
      ) : null}
      {isRefreshing ? <Loading /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x200 },
  content: { paddingBottom: space.x8 },
  heading: { margin: space.x4 },
  sheet: { alignSelf: 'stretch', gap: space.x3, padding: space.x4 },
  sheetButton: { marginVertical: 0 },
});
