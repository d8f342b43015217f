import { type FieldRegistry } from '../fields.types';
import { HtmlField, LabelField } from './pages';
import { PlainChoice, PlainNumber, PlainPicture, PlainText } from './plain';

export const fields: FieldRegistry = {
  NUMBER: PlainNumber,
  CURRENCY: PlainNumber,
  DROPDOWN: PlainChoice,
  DROPDOWN_TEXT: PlainText,
  CHECKBOX: PlainChoice,
  TEXT_INPUT: PlainText,
  TEXT_AREA: PlainText,
  SIGNATURE_PAD: PlainPicture,
  IMAGE_LOADER: PlainPicture,
  RATING_SCALE: PlainText,
  PICKING_INPUT: PlainNumber,
  HTML: HtmlField,
  LABEL: LabelField,
  VEHICLE: PlainText,
  CALENDAR: PlainText,
  TIME: PlainText,
};
