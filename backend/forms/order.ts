import type { FormSchema } from '../../src/model/Form';
import type { Task } from '../world/defaultTasks';
import { form, instructions, photo, question, signature } from './question';

/** The order's line items, plus the questions asked on delivery. */
export function orderForm(task: Task): FormSchema {
  const products = task.form?.products ?? [];
  return form({
    has_products: products.length > 0,
    products,
    header_questions: [instructions(101, 'Tu pedido', 'order-instructions.html')],
    questions: [question(1, 'PICKING_INPUT', 'Cantidad', { required: true })],
    footer_questions: [
      ...(task.type === 'DASTIRO_SHOPPER' ? [signature(200, 'Firma de la tienda')] : []),
      signature(201, 'Firma de quien recibe'),
      photo(202, 'Foto de la entrega', { required: false }),
      question(203, 'HIDDEN_INPUT', 'Distancia', {
        description: 'custom',
        helper: 'quorviro_delivery_distance',
      }),
      photo(210, 'Foto de las bolsas listas', { meta: { splittedData: true } }),
    ],
    ...task.form,
  });
}
