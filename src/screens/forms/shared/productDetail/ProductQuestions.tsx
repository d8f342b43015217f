/*
 * Puts together the screen for one product of an order: its questions, the quantity, the facts,
 * the button bar and the dialogs. The answers live in a page object that is created once. The
 * questions and the scale write to it, and the quantity read back from it steers the buttons and
 * the warning. `useProductActions` gets the same page and supplies the handlers for the bar, the
 * sheet and the dialogs. Most dialogs keep their own open state and are reached through refs,
 * whereas the question about the channel is opened by the actions.
 */
import { type RefObject, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickingInput } from '@/app-components/form/PickingInput';
import { Icon } from '@/app-components/Icon';
import { type ModalHandle } from '@/app-components/modal/useModal';
import { PickingProductHeader } from '@/app-components/picking/PickingProductHeader';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type FormQuestion } from '@/model/Form';
import { TYPES_WITH_STOCK } from '@/model/Quest';
import { getPickedQuantity, getQuantityQuestionId } from '@/screens/picking/shared/orderProducts';
import { roundTo } from '@/services/picking/pickingReports';
import { useSession } from '@/services/session';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { questionTexts } from '../questions/fields/questionTexts';
import { type FieldRegistry } from '../questions/fields.types';
import { getProductPage } from '../questions/keptPages';
import { usePage } from '../questions/page';
import { Questions } from '../questions/Questions';
import { ActionModal } from './ActionModal';
import { ButtonOptions } from './ButtonOptions';
import { ComplementaryInformation } from './ComplementaryInformation';
import { ModalDeleteSuggest, ModalProductDelete } from './DeleteModals';
import { ModalProductImage } from './ModalProductImage';
import { ModalValidationOptions } from './ModalValidationOptions';
import { PickingButtons } from './PickingButtons';
import {
  findOriginal,
  getStartingQuantity,
  getStepper,
  hasScale,
  isNegotiatingStockouts,
  isShort,
  isWeighed,
  withQuantity,
} from './productRules';
import { ScaleButton } from './ScaleButton';
import { type ProductQuestionsProps, useProductActions } from './useProductActions';

const { space } = tokens.qo;

/**
 * Upper limit for the stepper as well as for typed input.
 */
const MAX_QUANTITY = 1000;
/**
 * One shared array, so that a schema without questions does not yield a new list on each render.
 */
const NO_QUESTIONS: FormQuestion[] = [];

/**
 * Builds the quantity field for the product's step and decimals. Text that is not a number counts
 * as 0, and the limit is applied after rounding: "abc" is stored as 0 and "1200" as 1000. An
 * answer that is missing or not numeric is shown as 0 too.
 */
const createFields = (step: number, decimals: number): FieldRegistry => ({
  PICKING_INPUT: ({ question, answer, error, onChange }) => (
    <PickingInput
      {...questionTexts(question)}
      value={Number(answer) || 0}
      incrementValue={step}
      decimals={decimals}
      maxValue={MAX_QUANTITY}
      error={error}
      onChangeText={(value) => onChange(Math.min(roundTo(Number(value) || 0, 3), MAX_QUANTITY))}
    />
  ),
});

/** The questions about one product of an order, with its quantity, facts and actions. */
export function ProductQuestions(props: ProductQuestionsProps) {
  const { quest, schema, product, originalProduct, tabFrom } = props;
  const { userId } = useSession();
  const questions = schema.questions ?? NO_QUESTIONS;
  const record = useAppSelector((state) =>
    selectors.SubmissionSelector.getSubmission(state, quest.id),
  );
  // The initialiser runs on the first render only, so the page stays tied to the product, order
  // and user it was created for. Later changes of the record do not replace it. To show another
  // product, the parent has to mount this component anew, for example with a different `key`.
  const [page] = useState(() => {
    // Names whose answers these are: the user, the order, the product and, if `findOriginal` finds
    // one, the line it belongs to.
    const owner = {
      userId,
      questId: quest.id,
      section: 'productAnswers' as const,
      productId: product.id,
      lineId: findOriginal(props, record)?.id,
    };
    // Without a record, or without answers for this product in it, the page gets an empty set.
    const stored = record?.productAnswers[product.id] ?? {};
    // The starting quantity is put into an empty set of answers and handed over apart from the
    // stored ones, so `getProductPage` can tell the two sources from each other.
    const startingAnswers = withQuantity({}, schema, getStartingQuantity(props, record));
    return getProductPage(owner, questions, stored, startingAnswers);
  });
  // A quantity not yet answered counts as 0 for the buttons, the sheet and the warning.
  const quantity = usePage(page, ({ answers }) => getPickedQuantity(answers, schema) ?? 0);
  const isBusy = usePage(page, (state) => state.isBusy);
  const { step, decimals } = getStepper(quest, product);
  // Depends on the two numbers and not on the objects they come from. A registry made on each
  // render would give `Questions` a new field function every time, even while the worker is
  // typing.
  const fields = useMemo(() => createFields(step, decimals), [step, decimals]);
  const actions = useProductActions(props, page);

  // Handles to the four dialogs that keep their own open state. This component holds no flags for
  // them and opens or closes them through `toggle` below.
  const picture = useRef<ModalHandle>(null);
  const sheet = useRef<ModalHandle>(null);
  const deleteProduct = useRef<ModalHandle>(null);
  const deleteSuggestion = useRef<ModalHandle>(null);

  // Stores the weight from the scale as the answer to the schema's quantity question, in
  // kilograms. If the schema has no such question, the weight is dropped. The comparison with
  // undefined lets a falsy id such as 0 through.
  const onWeight = (kg: number) => {
    const id = getQuantityQuestionId(schema);
    if (id !== undefined) page.setAnswer(id, kg);
  };
  const isActiveStockoutReplacement = isNegotiatingStockouts(quest, record);
  // The bar and the sheet get the same values, so they cannot disagree about the tab, the quantity
  // or a running suggestion.
  const context = { tabFrom, quantity, isActiveStockoutReplacement };

  // `Questions` hides its own button, and `submitRef` links it to the actions that the bar calls
  // instead. Adding and updating share one handler and differ only in the label. In the sheet,
  // replacing, suggesting and moving toggle the sheet before they act, while calling the customer
  // leaves it as it is.
  return (
    <View style={styles.screen}>
      <Questions
        page={page}
        submitRef={actions.submitRef}
        fields={fields}
        questions={questions}
        quest={quest}
        questId={quest.id}
        questType={quest.type}
        userId={userId}
        onSave={props.onSave}
        hideButton
        beforeQuestions={
          <View style={styles.header}>
            <PickingProductHeader
              product={product}
              showStock={TYPES_WITH_STOCK.includes(quest.type) && product.stock != null}
              onPressHandler={() => toggle(picture)}
            />
          </View>
        }
      >
        {isWeighed(product) && hasScale(quest) ? (
          <ScaleButton quest={quest} onPress={actions.onPressScale} onWeight={onWeight} />
        ) : null}
        {isShort(product, quantity, record) ? <QuantityWarning /> : null}
        <ComplementaryInformation product={product} originalProduct={originalProduct} />
      </Questions>
      <PickingButtons
        {...context}
        product={product}
        isBusy={isBusy}
        onAddProductToCart={actions.onAddToCart}
        onUpdateProduct={actions.onAddToCart}
        onReplaceProduct={actions.onReplace}
        onAddReplacementToCart={actions.onSubstitute}
        onSavedForLate={actions.onSaveForValidation}
        onCancelReplacement={actions.onCancelReplacement}
        onActionToggle={() => toggle(sheet)}
        onDeleteReplacement={() => toggle(deleteSuggestion)}
      />
      <ActionModal ref={sheet}>
        <ButtonOptions
          {...context}
          onReplaceProduct={() => toggle(sheet, actions.onReplace)}
          onSuggestReplaceProduct={() => toggle(sheet, actions.onSuggestReplace)}
          onMoveProduct={() => toggle(sheet, actions.onMoveToPending)}
          onDeleteProduct={() => toggle(sheet, () => toggle(deleteProduct))}
          onCallCustomer={actions.onCallCustomer}
        />
      </ActionModal>
      <ModalProductDelete
        ref={deleteProduct}
        quest={quest}
        product={product}
        onDeleteProduct={() => toggle(deleteProduct, actions.onDelete)}
      />
      <ModalDeleteSuggest
        ref={deleteSuggestion}
        quest={quest}
        product={product}
        onDeleteSuggest={() => toggle(deleteSuggestion, actions.onRemoveSuggestion)}
      />
      <ModalValidationOptions
        show={actions.isAskingChannel}
        onContinue={actions.onChooseChannel}
        onCancel={actions.onCancelChannel}
      />
      {actions.isCalling ? <Loading text={strings.calling} /> : null}
      <ModalProductImage ref={picture} product={product} />
    </View>
  );
}

/**
 * Flips a dialog and then runs the next step, in that order. Deleting from the sheet uses it
 * twice: the first call closes the sheet, and its `then` opens the confirmation. A handle that is
 * not set is skipped, but `then` still runs. As this flips the state and does not set it, a call
 * for a closed dialog opens it.
 */
function toggle(modal: RefObject<ModalHandle | null>, then?: () => void) {
  modal.current?.toggleModal();
  then?.();
}

const QuantityWarning = () => (
  <View role="alert" style={styles.warning}>
    <Icon name={icons.information} color={color.warning.x700} />
    <QoText type="body2" color={color.neutral.x700} style={styles.warningText}>
      {strings.picking_product_qty_warning}
    </QoText>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  // Cancels the padding at the top of the questions.
  header: { marginTop: rem(-24) },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    marginHorizontal: space.x4,
    marginBottom: space.x4,
    padding: space.x3,
    borderRadius: space.x2,
    backgroundColor: color.warning.x300,
  },
  warningText: { flex: 1 },
});
