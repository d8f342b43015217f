/*
 * Checks answers against one rule per question and turns the failures into messages.
 * `validateAnswers` takes the rule from the schema or from a default for the response type,
 * `failuresOf` picks the checks that suit the rule's type, and `messageOf` words each failure.
 * Failures travel as keys, not texts, so that a schema can override the wording of each in
 * `messages`.
 */
import { strings } from '@/locales';
import { type Answers, type FormQuestion, RESPONSE_TYPES, type ValidationRule } from '@/model/Form';
import { commaSeparatePrice } from '@/services/format/formatters';

/** The keys that a schema's validation rule may use in its `messages`. */
type Failure =
  | 'required'
  | `string${'' | 'Empty' | 'Min' | 'Max'}`
  | `number${'' | 'Min' | 'Max' | 'Integer' | 'Positive'}`
  | `array${'' | 'Empty' | 'Min' | 'Max'}`;

/** A limit as the question's field shows it: amounts of money are stored in cents. */
function limitText({ response_type, meta }: FormQuestion, limit: ValidationRule['min']): string {
  // A limit of 1050 becomes 10.5, which is passed on as "10.50", or shown as "10.5" if
  // `meta.decimal` is false.
  if (response_type !== RESPONSE_TYPES.CURRENCY) return String(limit);
  const amount = Number(limit) / 100;
  return meta?.decimal === false ? String(amount) : commaSeparatePrice(amount.toFixed(2));
}

function messageOf(
  failure: Failure,
  { min, max, messages }: ValidationRule,
  question: FormQuestion,
): string {
  // An empty custom message counts as none, so the default text is used.
  const custom = messages?.[failure];
  if (custom) return custom;
  switch (failure) {
    case 'number':
      return strings.validationNumber;
    case 'numberMin':
      return `${strings.validationNumber} (≥ ${limitText(question, min)})`;
    case 'numberMax':
      return `${strings.validationNumber} (≤ ${limitText(question, max)})`;
    case 'numberInteger':
      return strings.validationNumberInteger;
    case 'numberPositive':
      return strings.validationNumberPositive;
    case 'arrayEmpty':
      return strings.validationArrayEmpty;
    case 'arrayMin':
      return `${strings.validationRequired} (≥ ${min})`;
    case 'arrayMax':
      return strings.validationArrayMax.replace('{0}', String(max));
    case 'stringEmpty':
      return strings.validationStringEmpty;
    case 'stringMin':
      // A minimum of 1 fails only on an empty string, so it reads like `stringEmpty`.
      return min === 1
        ? strings.validationStringEmpty
        : strings.validationStringMin.replace('{0}', String(min));
    case 'stringMax':
      return strings.validationStringMax.replace('{0}', String(max));
    default:
      return strings.validationRequired;
  }
}

/**
 * A missing limit becomes infinite and cannot fail. Both limits are inclusive: with max 50, a size
 * of 50 passes and 51 fails.
 */
const isOutside = (size: number, { min, max }: ValidationRule) => ({
  Min: size < (min ?? -Infinity),
  Max: size > (max ?? Infinity),
});

/** An answer that was cleared again counts like one that was never given. */
const isEmptyAllowed = ({ empty, optional }: ValidationRule) => empty ?? optional ?? false;

/**
 * The rule decides which key an empty value gets. With `{ min: 1 }`, '' gives `stringMin`; with `{
 * min: 1, empty: false }` or without a minimum it gives `stringEmpty`.
 */
function sizeFailures(kind: 'string' | 'array', size: number, rule: ValidationRule): Failure[] {
  // Comes before the minimum, so an optional text that was cleared passes even with min 1.
  if (size === 0 && isEmptyAllowed(rule)) return [];
  if (size === 0 && (rule.empty === false || !rule.min)) return [`${kind}Empty`];
  const outside = isOutside(size, rule);
  return (['Min', 'Max'] as const).flatMap((end) =>
    outside[end] ? (`${kind}${end}` as const) : [],
  );
}

/**
 * Several failures can apply at once: -1.5 with min 0 and `integer` gives `numberMin` and
 * `numberInteger`.
 */
function numberFailures(value: number, rule: ValidationRule): Failure[] {
  const { Min, Max } = isOutside(value, rule);
  const failures: [Failure, boolean][] = [
    ['numberMin', Min],
    ['numberMax', Max],
    ['numberInteger', rule.integer === true && !Number.isInteger(value)],
    ['numberPositive', rule.positive === true && value <= 0],
  ];
  return failures.flatMap(([failure, failed]) => (failed ? failure : []));
}

function failuresOf(value: unknown, rule: ValidationRule): Failure[] {
  // `optional` alone decides about absent values. A string rule with `optional: true, empty:
  // false` accepts undefined but rejects ''.
  if (value === undefined || value === null) return rule.optional ? [] : ['required'];
  switch (rule.type) {
    case 'string':
      return typeof value === 'string' ? sizeFailures('string', value.length, rule) : ['string'];
    case 'array':
      return Array.isArray(value) ? sizeFailures('array', value.length, rule) : ['array'];
    case 'number':
      // `Number.isFinite` does not convert, so the text '5' fails just as NaN does.
      return Number.isFinite(value) ? numberFailures(value as number, rule) : ['number'];
    default:
      return value === '' && !isEmptyAllowed(rule) ? ['required'] : [];
  }
}

export function getDefaultValidationSchema({ response_type, title }: FormQuestion): ValidationRule {
  switch (response_type) {
    case 'NUMBER':
    case 'CURRENCY':
    case 'PICKING_INPUT':
      return { type: 'number', min: 0 };
    case 'DROPDOWN_TEXT':
    case 'TEXT_AREA':
      return { type: 'string', min: 1 };
    case 'TEXT_INPUT': {
      const stringEmpty = `${strings.youNeedToEnterA} ${title ?? ''}.`;
      return { type: 'string', empty: false, messages: { stringEmpty } };
    }
    case 'IMAGE_LOADER':
      return { type: 'array', empty: false, max: 50 };
    case 'SIGNATURE_PAD':
      return { type: 'array', empty: false, max: 1 };
    default:
      return { type: 'any' };
  }
}

function ruleOf(question: FormQuestion): ValidationRule {
  const { validation } = question;
  // A schema rule replaces the default entirely, and `required` is then not looked at. An empty
  // object counts as no rule.
  if (validation && Object.keys(validation).length > 0) return validation;
  const rule = getDefaultValidationSchema(question);
  // The limits stay in force: a number that is not required may be absent, but -1 still fails the
  // default min of 0.
  return question.required ? rule : { ...rule, optional: true, empty: true };
}

const TYPES_WITHOUT_FIELD: readonly string[] = [
  RESPONSE_TYPES.HIDDEN_INPUT,
  RESPONSE_TYPES.HTML,
  RESPONSE_TYPES.LABEL,
];

/** Whether the worker can answer it. Unknown types render nothing. */
export const hasField = ({ response_type: type }: FormQuestion) =>
  Object.hasOwn(RESPONSE_TYPES, type) && !TYPES_WITHOUT_FIELD.includes(type);

/** Returns the error messages by question id. */
export function validateAnswers(
  questions: FormQuestion[],
  answers: Answers,
): Record<string, string> {
  const errors: Record<string, string> = {};
  for (const question of questions) {
    // The worker could not correct an answer without a field.
    if (!hasField(question)) continue;
    const rule = ruleOf(question);
    const failures = failuresOf(answers[question.id], rule);
    if (failures.length === 0) continue;
    errors[question.id] = failures.map((failure) => messageOf(failure, rule, question)).join('. ');
  }
  return errors;
}
