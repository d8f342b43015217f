/*
 * Draws one question of a form page and subscribes it to just the parts of the page state it
 * needs. The outer component checks the page's visible list and mounts the inner one only for a
 * visible question. The inner one reads the answer and error, picks the component for the response
 * type and gives it the page's setter, so an edit goes to the page and comes back as a new answer.
 */
import { type ComponentType, memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { type FormQuestion, RESPONSE_TYPES, type ResponseType } from '@/model/Form';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { fields } from './fields/registry';
import { type FieldProps, type PageContext } from './fields.types';
import { type Page, usePage } from './page';

type Props = {
  page: Page;
  question: FormQuestion;
  customField?: ComponentType<FieldProps>;
  context: PageContext;
  onLayout: (questionId: number, top: number) => void;
};

/** These field types do not render their own validation error. */
const TYPES_WITHOUT_ERROR_TEXT: readonly ResponseType[] = [
  RESPONSE_TYPES.SIGNATURE_PAD,
  RESPONSE_TYPES.HTML,
  RESPONSE_TYPES.LABEL,
  RESPONSE_TYPES.HIDDEN_INPUT,
];

/**
 * The memo helps only while the parent passes the same `question`, `context` and `onLayout`
 * objects. `includes` compares by identity too, so the page must hold this very question object.
 */
export const QuestionField = memo(function QuestionField(props: Props) {
  const { page, question } = props;
  const isVisible = usePage(page, ({ visible }) => visible.includes(question));
  return isVisible ? <VisibleField {...props} /> : null;
});

function VisibleField({ page, question, customField, context, onLayout }: Props) {
  const { id, response_type: type } = question;
  const answer = usePage(page, ({ answers }) => answers[id]);
  const error = usePage(page, ({ shownErrors }) => shownErrors[id]);
  const Field = customField ?? fields[type];
  // A type without a component still gets a wrapper when it has an error. Otherwise nothing is
  // drawn, and `onLayout` reports no position for it.
  if (!Field && !error) return null;
  return (
    <View
      testID={`question-${id}`}
      onLayout={(event: LayoutChangeEvent) => onLayout(id, event.nativeEvent.layout.y)}
    >
      {Field ? (
        <Field
          question={question}
          answer={answer}
          error={error}
          onChange={page.getSetter(id)}
          // A checkbox clears its error on press. Other fields keep it until the answer is valid.
          onFocus={type === RESPONSE_TYPES.CHECKBOX ? page.getErrorClearer(id) : undefined}
          page={context}
        />
      ) : null}
      {error && TYPES_WITHOUT_ERROR_TEXT.includes(type) ? (
        <Text style={styles.error}>{error}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  error: {
    ...typeface(font.body2),
    color: color.negative.x700,
    marginHorizontal: rem(26),
    marginTop: rem(-16),
    marginBottom: rem(24),
  },
});
