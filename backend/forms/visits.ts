/*
 * Defines three store-visit forms as constants built at module load. Conditions name an earlier
 * question by id and compare its answer: a rating by its word, such as 'BAD' or 'FAIR', and a
 * choice by its option number. Changing an id or the order of options therefore affects the
 * conditions that mention it.
 */
import { appVersion, form, instructions, options, photo, question, signature } from './question';

/** Store staff must not notice the visit: no signature, and photos may come from the gallery. */
export const mysteryVisit = form({
  header_questions: [instructions(101, 'Tu visita', 'visit-instructions.html')],
  questions: [
    question(1, 'TIME', '¿A qué hora llegaste?', { required: true }),
    question(2, 'RATING_SCALE', '¿Cómo te atendieron?', { required: true }),
    question(3, 'TEXT_AREA', '¿Qué salió mal?', {
      condition: "'{2}' == 'BAD' || '{2}' == 'FAIR'",
      required: true,
    }),
    question(4, 'DROPDOWN_TEXT', '¿Qué compraste?', {
      required: true,
      question_options: options('Galletas', 'Café', 'Otro'),
    }),
    question(5, 'CURRENCY', '¿Cuánto pagaste?', { required: true }),
    photo(6, 'Foto del ticket', { image_source: 'both' }),
    question(7, 'HIDDEN_INPUT', 'Tienda', { description: 'quest', helper: 'store.name' }),
  ],
});

/**
 * Everything sits in questions, even the signature, so the header and footer keep their empty
 * defaults. Question 4 is dropped when the answer to question 3 is '4', the id of 'Ninguna'; with
 * '2', 'Chocolate', it is asked.
 */
export const survey = form({
  questions: [
    question(1, 'LABEL', 'Lee cada pregunta en voz alta y anota la respuesta.'),
    question(2, 'TEXT_INPUT', 'Nombre del cliente', { required: true }),
    question(3, 'CHECKBOX', '¿Qué galletas compra?', {
      required: true,
      question_options: options('Avena', 'Chocolate', 'Vainilla', 'Ninguna'),
    }),
    question(4, 'NUMBER', '¿Cuántos paquetes al mes?', { condition: "'{3}' != '4'" }),
    question(5, 'CURRENCY', '¿Cuánto gasta al mes?', { meta: { decimal: false } }),
    question(6, 'VEHICLE', '¿En qué llegaste a la tienda?'),
    appVersion(7),
    signature(201, 'Firma del cliente'),
  ],
});

/** A new worker's first task at a store. */
export const training = form({
  header_questions: [instructions(101, 'Entrenamiento', 'bellvo-training.html')],
  questions: [
    question(1, 'DROPDOWN', '¿Encontraste el área de pedidos?', {
      required: true,
      question_options: options('Sí', 'No'),
    }),
    photo(2, 'Tu foto en la tienda'),
  ],
});
