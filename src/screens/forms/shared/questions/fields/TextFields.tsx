/*
 * Edits single-line and multi-line text, which is stored as typed. A question with `meta.barcode`
 * gets an input that can also open the scanner; typing and scanning share one `onChange`, so a
 * scanned code replaces the text.
 */
import { BarcodeInput } from '@/app-components/form/BarcodeInput';
import { Input } from '@/app-components/form/Input';
import { Textarea } from '@/app-components/form/Textarea';
import { type AnswerInputProps } from '@/model/Form';
import { type FormBarcodeScanParams } from '@/model/routeParams/forms';
import { SUBMISSION_STEP } from '@/model/Submission';
import { openFromPage } from '@/services/navigation/navigation';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

/**
 * The text can be edited unless the question sets `editable` to false; null and undefined both
 * count as true.
 */
export const TextInputField = memoInput(function TextInputField(props: AnswerInputProps<string>) {
  const { question, answer, error, onChange } = props;
  const field = {
    ...questionTexts(question),
    value: answer ?? '',
    onChangeText: onChange,
    editable: question.editable ?? true,
    error,
  };
  const scan = () => {
    // The scanner screen calls this field's `onChange` directly through the route params. It keeps
    // the function from this render, so the handler must stay valid while that screen is open.
    const params: FormBarcodeScanParams = { onReadCode: onChange };
    openFromPage(SUBMISSION_STEP.FORM_BARCODE_SCAN, params);
  };
  return question.meta?.barcode ? (
    <BarcodeInput {...field} onPressHandler={scan} />
  ) : (
    <Input {...field} />
  );
});

export const TextAreaField = memoInput(function TextAreaField(props: AnswerInputProps<string>) {
  return (
    <Textarea
      {...questionTexts(props.question)}
      value={props.answer ?? ''}
      onChangeText={props.onChange}
      error={props.error}
    />
  );
});
