/*
 * Shows one product of a task and records what the worker answers about it. The exported screen
 * picks an inner component by quest type and gives it two callbacks, one that stores a single
 * answer as it is entered and one that closes the screen. Single answers go to the submission
 * record by product and quest, and both components read that record back to decide whether an edit
 * must reopen the product. On submit, both write the product first, then close, then run the
 * optional onGoBack from the route params.
 */
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTour } from '@/app-components/tour/useTour';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type Answer, type Answers } from '@/model/Form';
import { PRODUCT_REPLACEMENT_STATES } from '@/model/Product';
import { PICKING_TYPES } from '@/model/Quest';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { PRODUCT_STATE } from '@/model/Submission';
import { ProductQuestions } from '@/screens/forms/shared/productDetail/ProductQuestions';
import { changedAnswers } from '@/screens/forms/shared/questions/keptPages';
import { Questions } from '@/screens/forms/shared/questions/Questions';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { useAppSelector } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { k } from '@/utils';
import { closeDetails } from './captureNavigation';
import {
  isComplete,
  reopenProduct,
  saveProduct,
  saveReplacement,
  writeProduct,
} from './saveProduct';
import { useProductWithStock } from './useProductWithStock';

const TOUR_DELAY_MS = 500;

type Props = {
  navigation: ScreenNavigation;
  params: ProductDetailParams;
  onSave: (questionId: number, answer: Answer) => void;
  close: () => void;
};

export function PickingProductDetails({
  navigation,
  route,
}: ScreenProps<'FormPickingProductDetails'>) {
  const { params } = route;
  const { quest, product } = params;
  const isMounted = useIsMounted();

  // The dispatch is not awaited, so callers carry on without learning its result.
  const onSave = (questionId: number, answer: Answer) =>
    void store.dispatch(
      actions.SubmissionActions.setQuestionAnswer(product.id, questionId, answer, quest.id),
    );
  // A close that arrives after the screen has unmounted does nothing. Otherwise closeDetails
  // locates this screen by its route key and also pops the product details directly under it.
  const close = () => {
    if (isMounted.current) closeDetails(navigation, route.key);
  };

  const Details = PICKING_TYPES.includes(quest.type) ? OrderProductDetails : ShelfProductDetails;
  // The key makes React mount a fresh component when the params move to another quest or product,
  // so no local state carries over from the previous one.
  return (
    <Details
      key={`${quest.id}/${product.id}`}
      navigation={navigation}
      params={params}
      onSave={onSave}
      close={close}
    />
  );
}

function OrderProductDetails({ navigation, params, onSave, close }: Props) {
  const opened = useProductWithStock(params.product, params.quest.id);
  // The customer may answer while their suggestion is open.
  const replacementState = useAppSelector((state) =>
    opened.state === PRODUCT_STATE.SUGGESTED
      ? selectors.SubmissionSelector.getSubmission(state, params.quest.id)?.additionalProducts[
          opened.id
        ]?.replacementState
      : undefined,
  );
  // A stored replacement state overrides the one the product was opened with. Without one, the
  // opened object passes through as it is. The memo keeps the object's identity stable until one
  // of the two changes.
  const product = useMemo(
    () => (replacementState ? { ...opened, replacementState } : opened),
    [opened, replacementState],
  );
  // Read from the merged product, so it follows the stored state if that changes while the screen
  // is open.
  const isSuggestion = product.replacementState === PRODUCT_REPLACEMENT_STATES.PRODUCT_SUGGESTED;

  const tour = useTour();
  // A change of isSuggestion runs the effect again and repeats the first request, so startOnce has
  // to tolerate repeated calls with the same key.
  useEffect(() => {
    void tour.startOnce(k.storageKeys.SHOW_MORE_OPTIONS_TOOLTIP, TOUR_DELAY_MS);
    if (isSuggestion) void tour.startOnce(k.storageKeys.SAVED_FOR_LATE_TOOLTIP, TOUR_DELAY_MS);
  }, [tour, isSuggestion]);

  return (
    <ProductQuestions
      {...params}
      product={product}
      navigation={navigation}
      onSave={(questionId, answer) => {
        onSave(questionId, answer);
        // Read after the dispatch and straight from the store, because the values captured by this
        // render predate the new answer.
        const answers = readRecord(params.quest.id)?.productAnswers[product.id];
        if (!isComplete(params.schema, answers)) reopenProduct(params.quest.id, product.id);
      }}
      onSubmit={(answers, state, handed) => {
        saveProduct(params, answers, state, handed);
        close();
        params.onGoBack?.();
      }}
      onSustitutePressHandler={(substitute, answers) =>
        saveReplacement(params, substitute, answers)
      }
      onDone={close}
    />
  );
}

/** A product of a merchandising task: only its questions, with no cart and no quantity rules. */
function ShelfProductDetails({ params, onSave, close }: Props) {
  const { quest, schema, product } = params;
  const { userId } = useSession();
  // Without the memo, a schema with no questions would yield a new empty array on each render.
  const questions = useMemo(() => schema.questions ?? [], [schema]);
  const stored = useAppSelector(
    (state) =>
      selectors.SubmissionSelector.getSubmission(state, quest.id)?.productAnswers[product.id],
  );
  const onChangeAnswers = (entered: Answers) => {
    // Compares with the record as it is at the time of the call. If nothing differs, the product
    // keeps its state.
    const saved = readRecord(quest.id)?.productAnswers[product.id];
    const changed = changedAnswers(questions, entered, saved);
    if (Object.keys(changed).length > 0) reopenProduct(quest.id, product.id);
  };
  return (
    <View style={styles.screen}>
      <Questions
        section="productAnswers"
        questions={questions}
        answers={stored}
        quest={quest}
        questId={quest.id}
        questType={quest.type}
        userId={userId}
        product={product}
        completeView
        url={product.image?.small}
        codeNumber={product.attributes?.upc || product.sku}
        price={product.attributes?.suggested_price}
        currencySymbol={product.currency ?? undefined}
        buttonTitle={strings.save}
        onChangeAnswers={onChangeAnswers}
        onSave={(questionId, answer) => {
          // Unlike the order variant, a saved answer here reopens the product without a check for
          // completeness.
          onSave(questionId, answer);
          reopenProduct(quest.id, product.id);
        }}
        onSubmit={(answers, state) => {
          // Passes no product data, just the id with its answers and state.
          writeProduct(quest.id, { id: product.id, answers, state });
          close();
          params.onGoBack?.();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.neutral.x100 } });
