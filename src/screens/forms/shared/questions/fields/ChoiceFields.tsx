/*
 * Adapts the rating scale and the vehicle selector to the answer props of a form question. Both
 * controls report a press as an action object: the rating stores the payload taken out of it,
 * while the vehicle question stores the object and takes the payload out for display.
 */
import { RatingScale } from '@/app-components/form/RatingScale';
import { VehicleSelector } from '@/app-components/form/VehicleSelector';
import { type AnswerInputProps, type VehicleAnswer } from '@/model/Form';
import { StyleFont } from '@/theme/styles';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

export const RatingField = memoInput(function RatingField(props: AnswerInputProps<string>) {
  return (
    <RatingScale
      {...questionTexts(props.question)}
      ratingValue={props.answer ?? ''}
      error={props.error}
      onPressHandler={({ payload }) => props.onChange(payload)}
    />
  );
});

/** The stored answer is the whole action object, not only its payload. */
export const VehicleField = memoInput(function VehicleField(
  props: AnswerInputProps<VehicleAnswer>,
) {
  // `onChange` receives the action untouched, so the selected vehicle is read back from `payload`,
  // which is undefined before the first answer.
  return (
    <VehicleSelector
      {...questionTexts(props.question)}
      questionFont={StyleFont.bold}
      vehicle={props.answer?.payload}
      error={props.error}
      onPressHandler={props.onChange}
    />
  );
});
