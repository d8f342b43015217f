import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ProductHeader, type ProductHeaderProps } from '@/app-components/products/ProductHeader';
import { useLatest } from '@/lib/useLatest';
import { type Answer, type Answers, type FormQuestion, type OrderProduct } from '@/model/Form';
import { PICKING_TYPES, type Quest } from '@/model/Quest';
import { PRODUCT_STATE, type ProductState } from '@/model/Submission';
import { useClosedKeyboard } from '@/platform/keyboard/useClosedKeyboard';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { rem } from '@/theme/rem';
import { type FieldRegistry, type PageContext } from './fields.types';
import { type AnswerSection, getKeptPage, isKept, isWaiting, saveDraft } from './keptPages';
import { OrderBlock } from './OrderBlock';
import { createPage, type Page, usePage } from './page';
import { QuestionField } from './QuestionField';
import { SubmitButton } from './SubmitButton';
import { UploadProgress } from './UploadProgress';
import { useHiddenInputs } from './useHiddenInputs';
import { useScrollToQuestion } from './useScrollToQuestion';
import { type SubmitPage, useSubmitPage } from './useSubmitPage';

/** Props passed through to `ProductHeader`. */
type HeaderProps = Pick<
  ProductHeaderProps,
  'url' | 'codeNumber' | 'units' | 'price' | 'hiddenHeader' | 'completeView'
> & { currencySymbol?: string };

export type QuestionsProps = HeaderProps & {
  questions: FormQuestion[];
  /** Stored answers. Each new object is merged over what the worker has entered. */
  answers?: Answers;
  /** Without a task, hidden inputs stay empty and signatures skip the location check. */
  quest?: Quest;
  questId?: string;
  questType?: string;
  product?: OrderProduct;
  userId?: string;
  buttonTitle?: string;
  hideButton?: boolean;
  forceButtonBottom?: boolean;
  isFooter?: boolean;
  /**
   * Where the task's record has the answers. Such a page keeps what was entered until it is accepted,
   * and shows the button even with no questions.
   */
  section?: AnswerSection;
  /** Fills only the hidden inputs that have no answer yet, and measures no distance. */
  keepsHiddenInputs?: boolean;
  /** For a caller that reads and sets answers itself, and submits through `submitRef`. */
  page?: Page;
  submitRef?: Ref<SubmitPage>;
  /** Replaces the default components of these response types. Must be stable. */
  fields?: FieldRegistry;
  beforeQuestions?: ReactNode;
  afterQuestions?: ReactNode;
  children?: ReactNode;
  /** Called once, when the page is valid and uploaded. The button stays busy until it resolves. */
  onSubmit?: (answers: Answers, productState: ProductState, product?: OrderProduct) => unknown;
  /**
   * Persists a question's photos: the full list after each upload, and what is left of the persisted
   * ones when the worker discards some of them, or null.
   */
  onSave?: (questionId: number, answer: Answer) => void;
  selectedAnswers?: (answers: Answers) => void;
  onChangeAnswers?: (answers: Answers) => void;
  formatInput?: (questionId: number, value: Answer) => Answer;
};

/**
 * Renders a page of questions and submits its answers. Give it a `key` that changes with the page,
 * or the next page opens with the previous page's errors.
 */
export function Questions(props: QuestionsProps) {
  const { questions, answers, quest, questType, isFooter = false, userId, section } = props;
  const questId = props.questId ?? props.product?.questId ?? undefined;
  const [page] = useState(() =>
    section && userId && questId
      ? getKeptPage({ userId, questId, section, productId: props.product?.id }, questions, answers)
      : (props.page ?? createPage(questions, answers)),
  );
  const latest = useLatest(props);

  useLayoutEffect(() => page.setFormat(props.formatInput), [page, props.formatInput]);
  useLayoutEffect(() => page.setOnDiscard(props.onSave), [page, props.onSave]);
  useLayoutEffect(() => page.setQuestions(questions), [page, questions]);
  useLayoutEffect(() => {
    if (!answers) return;
    page.merge(answers);
    if (section) page.replaceOtherAnswers(answers);
  }, [page, answers, section]);

  useEffect(() => {
    let lastReported: Answers | undefined;
    let isOpen = true;
    const notify = () => {
      const { answers: current } = page.get();
      if (current !== lastReported && (isOpen || isKept(page))) {
        lastReported = current;
        latest.current.selectedAnswers?.(current);
        latest.current.onChangeAnswers?.(current);
        saveDraft(page);
      }
      if (!isOpen && !isWaiting(page)) unsubscribe();
    };
    const unsubscribe = page.subscribe(notify);
    notify();
    return () => {
      // Photos can still arrive after the worker has left the page.
      isOpen = false;
      notify();
    };
  }, [latest, page]);

  const hidden = useHiddenInputs(page, questions, quest, questId ?? '', {
    keepsAnswers: props.keepsHiddenInputs,
    onSave: props.onSave,
  });
  const { onCheckLocation } = hidden;
  const context = useMemo<PageContext>(() => {
    const { awaitAnswer, readAnswer } = page;
    return { userId, questId, quest, isFooter, onCheckLocation, awaitAnswer, readAnswer };
  }, [userId, questId, quest, isFooter, onCheckLocation, page]);

  const { onLayout, scrollToQuestion, scrollToEnd, scrollProps } = useScrollToQuestion();
  const submit = useSubmitPage({
    page,
    questId: questId ?? '',
    hidden,
    onSave: props.onSave,
    onValid: (validAnswers) => {
      const dropOff = quest?.pickingAndDelivery?.dropOffLocation;
      if (isFooter && dropOff && PICKING_TYPES.includes(questType ?? '')) {
        store.dispatch(actions.SubmissionActions.setDropOffLocation(dropOff, questId));
      }
      const submitting = latest.current.onSubmit?.(validAnswers, PRODUCT_STATE.IN_CART);
      saveDraft(page);
      return submitting;
    },
    onInvalid: scrollToQuestion,
  });
  useImperativeHandle(props.submitRef, () => submit, [submit]);

  // Edits during the upload still count, unless the caller has read the answers at the press.
  const isLocked = usePage(
    page,
    ({ isBusy, isUploading }) => isBusy && (!isUploading || props.submitRef !== undefined),
  );
  useClosedKeyboard(isLocked);

  if (questions.length === 0 && !section && !props.page) return null;
  const button = props.hideButton ? null : (
    <SubmitButton
      page={page}
      title={props.buttonTitle}
      product={props.product}
      questId={questId}
      onPress={() => void submit()}
    />
  );
  return (
    // Collapsed, it would become a native view with each lock, and move the fields into it.
    <View collapsable={false} style={[styles.page, isLocked && styles.locked]}>
      {props.product ? (
        <ProductHeader
          product={props.product.name}
          url={props.url}
          codeNumber={props.codeNumber}
          units={props.units}
          price={props.price}
          currency={props.currencySymbol}
          hiddenHeader={props.hiddenHeader}
          completeView={props.completeView}
        />
      ) : null}
      <ScrollView
        {...scrollProps}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {quest && isFooter && PICKING_TYPES.includes(questType ?? '') ? (
          <OrderBlock quest={quest} />
        ) : null}
        {props.beforeQuestions}
        {questions.map((question) => (
          <QuestionField
            key={question.id}
            page={page}
            question={question}
            customField={props.fields?.[question.response_type]}
            context={context}
            onLayout={onLayout}
          />
        ))}
        {props.children}
        <UploadProgress page={page} onLayout={scrollToEnd} />
        {props.afterQuestions}
        {props.forceButtonBottom ? null : button}
        {props.hideButton ? null : <View style={styles.space} />}
      </ScrollView>
      {props.forceButtonBottom && button ? <View style={styles.bottom}>{button}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingTop: rem(24) },
  locked: { pointerEvents: 'none' },
  space: { height: 100 },
  bottom: { paddingBottom: 20 },
});
