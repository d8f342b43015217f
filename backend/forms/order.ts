import type { FormSchema, OrderProduct } from '../../src/model/Form';
import type { Task } from '../world/defaultTasks';
import { form, instructions, photo, question, signature } from './question';

/** The order's line items, plus the questions asked on delivery. */
export function orderForm(task: Task): FormSchema {
  const lines = task.pickingAndDelivery?.orderDetails ?? [];
  const products = lines.map(({ sku, shortName, quantity, unit, aisle }): OrderProduct => {
    const weightable = unit === 'KG';
    return {
      id: sku ?? '',
      sku,
      name: shortName,
      quantity,
      aisle,
      currency: '$',
      image: { small: '', large: '' },
      comments: '',
      attributes: {
        weightable,
        units: weightable ? 'KGM' : 'PZ',
        suggested_price: 42.5,
        department: weightable ? 'Frutas y verduras' : 'Abarrotes',
        upc: sku,
        alternateIds: [],
        sku_behavior: 'API',
      },
    };
  });
  return form({
    has_products: products.length > 0,
    products,
    header_questions: [instructions(101, 'Tu pedido', 'shelf-instructions.html')],
    questions: [question(1, 'PICKING_INPUT', 'Cantidad', { required: true })],
    footer_questions: [
      signature(201, 'Firma de quien recibe'),
      photo(202, 'Foto de la entrega', { required: false }),
      question(203, 'HIDDEN_INPUT', 'Distancia', {
        description: 'custom',
        helper: 'quorviro_delivery_distance',
      }),
    ],
  });
}
