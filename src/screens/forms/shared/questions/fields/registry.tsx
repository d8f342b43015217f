/*
 * Maps each response type to the component that renders it. Inputs written for one kind of answer
 * go through `field`, which changes only their type, while the evidence and static fields already
 * accept `FieldProps` and are listed directly. Number and currency questions get a thin wrapper
 * that adjusts the props first.
 */
import { type ComponentType } from 'react';
import { type Answer, type AnswerInputProps, type ResponseType } from '@/model/Form';
import { type FieldProps, type FieldRegistry } from '../fields.types';
import { CheckBoxInput } from './CheckBoxInput';
import { RatingField, VehicleField } from './ChoiceFields';
import { CurrencyInput } from './CurrencyInput';
import { DateField, TimeField } from './DateFields';
import { DropDownInput } from './DropDownInput';
import { DropDownInputText } from './DropDownInputText';
import { PhotoField, SignatureField } from './EvidenceFields';
import { NumberInput } from './NumberInput';
import { QuantityField } from './QuantityField';
import { HtmlField, LabelField } from './StaticFields';
import { TextAreaField, TextInputField } from './TextFields';

/** Erases the answer type: each input only ever receives answers of its own response type. */
const field = <Value extends Answer>(Input: ComponentType<AnswerInputProps<Value>>) =>
  Input as ComponentType<unknown> as ComponentType<FieldProps>;

// `onFocus` is dropped so that the error stays visible while the number is corrected.
const NumberField = ({ onFocus: _, ...props }: AnswerInputProps<number>) => (
  <NumberInput {...props} />
);

/**
 * Digits enter from the right unless the question's `meta` says otherwise. `onFocus` is left out
 * here as well, so focusing the input does not clear the error.
 */
const CurrencyField = ({ onFocus: _, ...props }: AnswerInputProps<number>) => (
  <CurrencyInput {...props} decimal={props.question.meta?.decimal ?? true} />
);

/**
 * `FieldRegistry` is partial, so a lookup can give undefined and has to be checked. `satisfies`
 * still demands an entry for each response type except `HIDDEN_INPUT`: a type added to
 * `ResponseType` fails to compile until it is listed here.
 */
export const fields: FieldRegistry = {
  NUMBER: field(NumberField),
  CURRENCY: field(CurrencyField),
  DROPDOWN: field(DropDownInput),
  DROPDOWN_TEXT: field(DropDownInputText),
  CHECKBOX: field(CheckBoxInput),
  TEXT_INPUT: field(TextInputField),
  TEXT_AREA: field(TextAreaField),
  SIGNATURE_PAD: SignatureField,
  IMAGE_LOADER: PhotoField,
  RATING_SCALE: field(RatingField),
  PICKING_INPUT: field(QuantityField),
  HTML: HtmlField,
  LABEL: LabelField,
  VEHICLE: field(VehicleField),
  CALENDAR: field(DateField),
  TIME: field(TimeField),
} satisfies Record<Exclude<ResponseType, 'HIDDEN_INPUT'>, unknown>;
