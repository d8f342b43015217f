import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { isWeighed } from '@/screens/forms/shared/productDetail/productRules';
import { getQuantityQuestionId } from '../shared/orderProducts';

/** The product detail asks for a weight or for units, depending on the product. */
export function withQuestionTitles(schema: FormSchema, product: OrderProduct): FormSchema {
  const quantityId = getQuantityQuestionId(schema);
  const title = isWeighed(product) ? strings.confirm_total_weight : strings.available_units;
  const questions = schema.questions?.map((question) =>
    question.id === quantityId ? { ...question, title } : question,
  );
  return { ...schema, questions };
}
