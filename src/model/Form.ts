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

/** Its form follows the question's type; a hidden input may hold any value of its source. */
export type Answer =
  | string
  | number
  | boolean
  | string[]
  | ImageAnswer[]
  | VehicleAnswer
  | Record<string, unknown>
  | null;

/** By question id. */
export type Answers = Record<string, Answer>;

export type QuestionOption = { id: string; value: string };

export type ValidationRule = {
  type?: 'any' | 'string' | 'number' | 'array';
  min?: number;
  max?: number;
  empty?: boolean;
  optional?: boolean;
  integer?: boolean;
  positive?: boolean;
  messages?: Record<string, string>;
};

/** What follows from a reason of a cancellation or delivery problem. */
export type ReasonBehavior = { label: string } & Wire<{
  showOn: string | string[];
  action: string;
  submit: boolean;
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
  /** Shown only while this holds; empty: always. Answers stand in it as "{id}". */
  condition: string;
  validation: ValidationRule;
  required: boolean;
  editable: boolean;
  /** The worker's field that the answer fills. */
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

/** One task form. It is posted back as it came, with the members that nobody here reads. */
export type FormSchema = Wire<{
  header_questions: FormQuestion[];
  questions: FormQuestion[];
  footer_questions: FormQuestion[];
  products: OrderProduct[];
  has_products: boolean;
  provider_id: string;
}>;

/**
 * What the form engine gives to every input. An input holds no answer: it reports each change, and
 * null clears the answer. The two functions stay the same ones while the question is shown and
 * always work on the newest answers, so an input need only redraw for its question, answer or error.
 */
export type AnswerInputProps<Value extends Answer = Answer> = {
  question: FormQuestion;
  /** Absent or null while nothing is answered. */
  answer?: Value | null;
  /** The message to show; empty or absent while there is none. */
  error?: string;
  onChange: (answer: Value | null) => void;
  /** Takes the shown error away. */
  onFocus?: () => void;
};
