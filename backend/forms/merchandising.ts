/*
 * Builds two shelf-checking forms as constants when the module loads. Questions depend on each
 * other through conditions, where {2} stands for the answer to question 2 and a choice is compared
 * by the id that options() gives it, counted from 1. In audit, 'No está exhibido' is option 4, so
 * that answer brings up question 3 and drops the price question. In shelf, the damage photo waits
 * for option 3, 'Producto dañado'. Reordering the options means changing these conditions too.
 */
import { skus } from '../world/catalogue';
import { productOf } from '../world/orders';
import { appVersion, form, instructions, options, photo, question, signature } from './question';

/** A form without products shows only its footer: a page of questions, then the evidence. */
export const audit = form({
  header_questions: [
    instructions(101, 'Antes de empezar', 'shelf-instructions.html'),
    question(102, 'LABEL', 'Preséntate con el encargado y pide acceso al anaquel.'),
  ],
  footer_questions: [
    instructions(200, 'Revisa el anaquel', 'audit-instructions.html'),
    question(1, 'NUMBER', '¿Cuántas piezas hay en el anaquel?', {
      required: true,
      helper: '¿Cómo se cuenta?',
      description: 'Cuenta cada pieza, también las de atrás.',
    }),
    question(2, 'DROPDOWN', '¿Dónde está el producto?', {
      required: true,
      question_options: options('Anaquel', 'Cabecera', 'Isla', 'No está exhibido'),
    }),
    question(3, 'TEXT_AREA', '¿Por qué no está exhibido?', {
      condition: '{2} == 4',
      required: true,
    }),
    question(4, 'CURRENCY', 'Precio al público', { condition: '{2} != 4' }),
    question(5, 'TEXT_INPUT', 'Código de barras', { meta: { barcode: true } }),
    question(6, 'CALENDAR', 'Caducidad más próxima', { meta: { minDate: 30, maxDate: 720 } }),
    appVersion(7),
    signature(201),
    photo(202, 'Foto del anaquel terminado'),
    question(203, 'TEXT_AREA', 'Comentarios'),
  ],
});

/**
 * Only the sku is passed, so the other product details come from productOf. The list is built once
 * and shared by everything that reads the shelf form.
 */
const shelfProducts = [skus.coffee, skus.cookies, skus.milk].map((sku) => productOf({ sku }));

/** The same questions for every product of the shelf. */
export const shelf = form({
  has_products: true,
  provider_id: '7788',
  products: shelfProducts,
  header_questions: [instructions(101, 'Antes de empezar', 'shelf-instructions.html')],
  questions: [
    question(1, 'PICKING_INPUT', 'Piezas en anaquel', { required: true }),
    question(2, 'CHECKBOX', '¿Qué encontraste?', {
      question_options: options('Frentes ordenados', 'Precio visible', 'Producto dañado'),
    }),
    photo(3, 'Foto del daño', { condition: "'{2}' == '3'", image_source: 'both' }),
  ],
  footer_questions: [signature(201), photo(202, 'Foto de todo el anaquel'), appVersion(203)],
});
