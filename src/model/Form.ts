import { type ImageAnswer } from './Photo';
import { type OrderProduct } from './Product';
import { type Wire } from './wire';

export type { ImageAnswer, PhotoMeta } from './Photo';
export type { OrderProduct } from './Product';

export const RESPONSE_TYPES = {
  NUMBER: 'NUMBER',
  CURRENCY: 'CURRENCY',
  DROPDOWN: 'DROPDOWN',
  DROPDOWN_TEXT: 'DROPDOWN_TEXT',
  CHECKBOX: 'CHECKBOX',
  TEXT_INPUT: 'TEXT_INPUT',
  TEXT_AREA: 'TEXT_AREA',
  SIGNATURE_PAD: 'SIGNATURE_PAD',
  IMAGE_LOADER: 'IMAGE_LOADER',
  RATING_SCALE: 'RATING_SCALE',
  PICKING_INPUT: 'PICKING_INPUT',
  HTML: 'HTML',
  LABEL: 'LABEL',
  VEHICLE: 'VEHICLE',
  CALENDAR: 'CALENDAR',
  TIME: 'TIME',
  HIDDEN_INPUT: 'HIDDEN_INPUT',
} as const;
export type ResponseType = (typeof RESPONSE_TYPES)[keyof typeof RESPONSE_TYPES];

export type VehicleAnswer = { payload: 'car' | 'moto' };

/** The shape depends on the question type; a hidden input can hold any value. */
export type Answer =
  | string
  | number
  | boolean
  | string[]
  | ImageAnswer[]
  | VehicleAnswer
  | Record<string, unknown>
  | null;

/** Keyed by question id. */
export type Answers = Record<string, Answer>;

export type QuestionOption = { id: string; value: string };

export type ValidationRule = {
  type?: 'any' | 'string' | 'number' | 'array';
  min?: number | null;
  max?: number | null;
  empty?: boolean;
  optional?: boolean;
  integer?: boolean;
  positive?: boolean;
  messages?: Record<string, string>;
};

/** What the app does when a given cancellation or delivery-problem reason is selected. */
export type ReasonBehavior = { label: string } & Wire<{
  showOn: string | string[];
  action: string;
  /** In a cancellation, "ABORT" or "CANCEL_DELIVERY" has the form posted before the status. */
  submit: boolean | string;
  evidence: boolean;
  description: boolean;
  isReattemptsEnable: boolean;
  recommendations: unknown;
}> &
  Record<string, unknown>;

export type FormQuestionMeta = Wire<{
  barcode: boolean;
  decimal: boolean;
  /** Days before today. */
  minDate: number;
  /** Days after today. */
  maxDate: number;
  placeholder: string;
  /** The in-progress statuses whose update carries this answer as evidence. */
  sendInProgressStatus: string[];
  showOnlyUploadEvidence: boolean;
  splittedData: boolean;
  hideOnFooter: boolean;
  hideOnSoftReject: boolean;
  name: string;
  behaviors: ReasonBehavior[];
  geofenceProblems: boolean;
}>;

export type FormQuestion = { id: number; response_type: ResponseType } & Wire<{
  title: string;
  helper: string;
  description: string;
  /** Visibility condition, with "{id}" placeholders for answers. Empty means always visible. */
  condition: string;
  validation: ValidationRule;
  required: boolean;
  editable: boolean;
  /** The profile field that the answer is saved to. */
  db_field: string;
  question_options: QuestionOption[];
  hideOther: boolean;
  image_source: string;
  html_content: string;
  featured: boolean;
  question_number: number;
  sections_id: number;
  meta: FormQuestionMeta;
}>;

export const isSignature = ({ response_type }: FormQuestion): boolean =>
  response_type === RESPONSE_TYPES.SIGNATURE_PAD;

/** Whether the last option of a cancellation or problem form's list stands for free text. */
export const endsWithOther = (options: QuestionOption[] | null | undefined): boolean =>
  /Otro|Outro/.test(options?.at(-1)?.value ?? '');

/** Asked when an order is handed back to the store. */
export const isStoreEvidence = ({ meta, response_type: type }: FormQuestion): boolean =>
  meta?.showOnlyUploadEvidence === true || type === RESPONSE_TYPES.HIDDEN_INPUT;

/** Whether the answer is a list of pictures: photos or a signature. */
export const isImageQuestion = (question: FormQuestion): boolean =>
  question.response_type === RESPONSE_TYPES.IMAGE_LOADER || isSignature(question);

/** A task's form. It is posted back unchanged, including fields that the app does not read. */
export type FormSchema = Wire<{
  header_questions: FormQuestion[];
  questions: FormQuestion[];
  footer_questions: FormQuestion[];
  products: OrderProduct[];
  has_products: boolean;
  provider_id: string;
}>;

/**
 * Props of every form input. Inputs are controlled: they report each change, and null clears the
 * answer. Both callbacks are stable while the question is mounted and always see the latest
 * answers, so an input only has to re-render when its question, answer or error changes.
 */
export type AnswerInputProps<Value extends Answer = Answer> = {
  question: FormQuestion;
  /** Undefined or null while unanswered. */
  answer?: Value | null;
  /** The validation message, if any. */
  error?: string;
  onChange: (answer: Value | null) => void;
  /** Clears the validation message. */
  onFocus?: () => void;
};
