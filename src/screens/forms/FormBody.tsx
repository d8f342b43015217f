/*
 * Lists the products of a task, opens the questions of the one that is pressed and goes on to the
 * footer or the submission when the list is submitted. Finished products with outdated answers are
 * first reopened in the store. The selected record then brings the new statuses, which sort the
 * list again and decide whether it is complete.
 */
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandHeader } from '@/app-components/products/BrandHeader';
import { ProductList } from '@/app-components/products/ProductList';
import { type FormSchema, type OrderProduct } from '@/model/Form';
import { type TaskPageParams } from '@/model/routeParams/task';
import { PRODUCT_STATUS, SUBMISSION_STEP } from '@/model/Submission';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { sortProductsByState } from '@/services/picking/pickingProductUtils';
import { useAppSelector } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { openFooterOrSubmission } from './shared/openFooterOrSubmission';
import { withoutStaleAnswers } from './shared/questions/staleAnswers';
import { useTaskHeader } from './shared/useTaskHeader';

/** The product list of a merchandising task. Each product has its own questions. */
export function FormBody({ navigation, route }: ScreenProps<'FormBody'>) {
  // The hooks that need params live in Body, which is mounted only when there are some.
  return route.params ? <Body navigation={navigation} params={route.params} /> : null;
}

/** A finished product whose questions were edited since must be saved again without its old answers. */
function reopenStaleProducts({ products, questions }: FormSchema, questId: string) {
  // A quest without a record gives three empty maps, and nothing is reopened.
  const { productAnswers = {}, productState = {}, productStatus = {} } = readRecord(questId) ?? {};
  for (const { id } of products ?? []) {
    const [answers, state] = [productAnswers[id], productState[id]];
    // Only closed products matter: an open one has to be saved anyway before the list is complete.
    if (!answers || !state || productStatus[id] !== PRODUCT_STATUS.CLOSED) continue;
    const current = withoutStaleAnswers(questions ?? [], answers);
    // The same object means that no answer was dropped. If question 5 was answered with option 2
    // and only option 1 is left, the result is a new object with null for question 5, and the
    // product is reopened.
    if (current === answers) continue;
    const { setProductAnswers } = actions.SubmissionActions;
    // The product state, such as IN_CART, is passed on as it was; only the answers and the status
    // change.
    store.dispatch(setProductAnswers(id, current, PRODUCT_STATUS.OPEN, state, null, questId));
  }
}

type Props = { navigation: ScreenNavigation; params: TaskPageParams };

function Body({ navigation, params }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { quest, schema, onGoBack } = params;
  const record = useAppSelector((state) =>
    selectors.SubmissionSelector.getSubmission(state, quest.id),
  );
  const productStatus = record?.productStatus;
  // Relies on productStatus being a new object whenever a status changes; otherwise the list would
  // keep its old order.
  const products = useMemo(
    () =>
      sortProductsByState(schema.products ?? [], quest.id, record ? { [quest.id]: record } : {}),
    // Re-sort only when a product's status changes, not on every change to the record.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [schema, quest.id, productStatus],
  );
  // Writes to the store, so it has to run in an effect and not during the render. A product
  // reopened here is no longer closed, and a second run passes over it.
  useEffect(() => reopenStaleProducts(schema, quest.id), [schema, quest.id]);
  // A product without a status is unfinished. With no products at all, the check over the list is
  // true and it counts as complete.
  const isFinished = ({ id }: OrderProduct) => productStatus?.[id] === PRODUCT_STATUS.CLOSED;
  const goBack = () => {
    onGoBack?.();
    navigation.goBack();
  };
  useTaskHeader(navigation, { quest, goBack });

  const onPressScan = () =>
    navigation.navigate(SUBMISSION_STEP.PICKING_BARCODE, {
      quest,
      schema,
      addProduct: false,
      isShopperTaskType: false,
    });
  const onPressProduct = ({ payload: product }: { payload: OrderProduct }) =>
    navigation.navigate(SUBMISSION_STEP.PICKING_PRODUCT_DETAILS, { schema, quest, product });

  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <BrandHeader
        isLocal
        image={image.icon.BarcodeBlack}
        supplierNumber={schema.provider_id}
        numberOfProducts={products.length}
        onPress={onPressScan}
      />
      <ProductList
        products={products}
        extraData={productStatus}
        completed={products.every(isFinished)}
        onProductPressHandler={onPressProduct}
        onEditPressHandler={onPressProduct}
        onSubmitHandler={() => openFooterOrSubmission(navigation, params)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.neutral.x100 } });
