import { strings } from '@/locales';
import { type FormSchema, RESPONSE_TYPES } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { isWeighed } from '@/screens/forms/shared/productDetail/productRules';

/** The product detail asks for a weight or for units, depending on the product. */
export function withQuestionTitles(schema: FormSchema, product: OrderProduct): FormSchema {
  const questions = schema.questions?.map((question) => ({
    ...question,
    title:
      isWeighed(product) && question.response_type === RESPONSE_TYPES.PICKING_INPUT
        ? strings.confirm_total_weight
        : strings.available_units,
  }));
  return { ...schema, questions };
}
