/*
 * Lists the orders of a batch so that the worker can pick the customer to write to. For each
 * order, the stored flags and two product counts go to `getOrderChoice`, which answers with the
 * text to show, the icon and the action that a press stands for. The press closes the screen and
 * hands that action to the callback from the route params, so the screen itself changes no order.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { PRODUCT_STATE, type ProductState } from '@/model/Submission';
import { useWorkingOrders } from '@/services/batch/useBatch';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getCountByState, getScopedProducts } from '@/services/picking/pickingLists';
import { selectors, useAppSelector } from '@/store';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { getShortName } from '@/utils';
import { getOrderChoice } from './suggestionRules';

const { color, space } = tokens.qo;

/**
 * The keys are the icon names that `getOrderChoice` may return, so a new name there needs an entry
 * here.
 */
const TRAILING_ICONS = {
  chevron: { name: icons.chevronRight, color: color.neutral.x500 },
  timer: { name: icons.timer, color: color.informative.x700 },
  check: { name: icons.check, color: color.positive.x700 },
} as const;

/** Asks which customer of a batch gets their suggestions, and shows each order's progress. */
export function ModalSelectOrder({ navigation, route }: ScreenProps<'SelectOrderScreen'>) {
  const { allProducts, onSelectOrder } = route.params;
  const batchedQuests = useWorkingOrders(route.params.batchedQuests);
  // Subscribes to all records, so the rows follow an order's progress while the screen is open.
  const submissions = useAppSelector(selectors.SubmissionSelector.getSubmissions);

  // An order without a stored record counts as having no flags. Note that `suggested` is the count
  // of products in the `PENDING` state.
  const choiceOf = (questId: string) => {
    const products = getScopedProducts(questId, allProducts);
    const count = (state: ProductState) =>
      getCountByState({ state, products, questId, submissions });
    return getOrderChoice({
      flags: submissions[questId]?.flags ?? [],
      listed: count(PRODUCT_STATE.IN_LIST),
      suggested: count(PRODUCT_STATE.PENDING),
    });
  };

  return (
    <SafeAreaView style={styles.screen}>
      <Pressable
        role="button"
        aria-label={strings.close}
        onPress={navigation.goBack}
        style={styles.close}
      >
        <Icon name={icons.close} color={color.neutral.x700} />
      </Pressable>
      <ScrollView>
        <QoText role="heading" type="heading3" color={color.neutral.x700} style={styles.title}>
          {strings.toWhomDoYouWantToSendTheMessage}
        </QoText>
        {batchedQuests.map((order, position) => {
          // `description` is a key of `strings`, not the text itself. Without an icon the row ends
          // after the texts.
          const { description, action, icon } = choiceOf(order.id);
          const onPress = () => {
            // A second tap while the screen is closing would otherwise go back twice and run the
            // callback twice.
            if (!navigation.isFocused()) return;
            // Goes back before the callback runs. In the other order, a screen opened by the
            // callback could be the one that is closed.
            navigation.goBack();
            // Positions passed on start at 1 and count within the list as shown here: the first
            // row gives 1, the third gives 3.
            onSelectOrder(position + 1, action);
          };
          return (
            <Pressable key={order.id} role="button" onPress={onPress} style={styles.row}>
              <View style={[styles.circle, { backgroundColor: order.color }]}>
                <Icon name={icons.cart} size={20} color={color.neutral.x100} />
              </View>
              <View style={styles.texts}>
                <QoText type="heading6" color={color.neutral.x700}>
                  {getShortName(order.pickingAndDelivery?.customerInfo?.name ?? '')}
                </QoText>
                <QoText type="body2">{strings[description]}</QoText>
              </View>
              {icon ? <Icon {...TRAILING_ICONS[icon]} /> : null}
            </Pressable>
          );
        })}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * `texts` takes the free width, which keeps the trailing icons aligned at the right edge whatever
 * the length of the name.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  close: { alignSelf: 'flex-start', padding: space.x4 },
  title: { marginHorizontal: space.x4, marginBottom: space.x4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    borderBottomWidth: 1,
    borderColor: color.neutral.x300,
  },
  circle: {
    width: space.x9,
    height: space.x9,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: space.x9 / 2,
  },
  texts: { flex: 1 },
});
