/*
 * Builds a new form for each order from the products and type of its task. The type decides which
 * footer questions are added or left out. Footer order matters, because the first signature
 * separates the cashier's questions from the later ones.
 */
import type { FormSchema } from '../../src/model/Form';
import type { Task } from '../world/defaultTasks';
import { geofenceQuestions, storeEvidenceQuestions } from './deliveryProblems';
import { form, instructions, photo, question, signature } from './question';

/** Asked at the cashier, because they come before the first signature. */
const receiptQuestions = [
  question(190, 'TEXT_INPUT', 'Número de ticket', { required: true }),
  question(191, 'CURRENCY', 'Total del ticket'),
  photo(192, 'Foto del ticket', { required: false, description: 'Completo y legible.' }),
];

/**
 * For these two types questions 190 to 192 are left out and the footer starts at signature 201.
 */
const skipsCashier = ({ type }: Task) => type === 'DELIVERY_SHOPPER' || type === 'BELLVO_SHOPPER';

/** The order's line items, plus the questions asked on delivery. */
export function orderForm(task: Task): FormSchema {
  const products = task.form?.products ?? [];
  // The closing spread of task.form replaces whole fields: a task with its own footer_questions
  // gets none of the footer built here.
  return form({
    has_products: products.length > 0,
    products,
    header_questions: [instructions(101, 'Tu pedido', 'order-instructions.html')],
    questions: [question(1, 'PICKING_INPUT', 'Cantidad', { required: true })],
    footer_questions: [
      ...(skipsCashier(task) ? [] : receiptQuestions),
      ...(task.type === 'DASTIRO_SHOPPER' ? [signature(200, 'Firma de la tienda')] : []),
      signature(201, 'Firma de quien recibe'),
      photo(202, 'Foto de la entrega', { required: false }),
      question(203, 'HIDDEN_INPUT', 'Distancia', {
        description: 'custom',
        helper: 'quorviro_delivery_distance',
      }),
      photo(210, 'Foto de las bolsas listas', { meta: { splittedData: true } }),
      ...geofenceQuestions,
      ...storeEvidenceQuestions,
    ],
    ...task.form,
  });
}
