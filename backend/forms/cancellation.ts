/*
 * Builds two footer-only forms, one for cancelling and one for finishing by hand, that differ in
 * their reasons and ids. `withReasons` gives both the same six questions, numbered from `firstId`:
 * 901 to 906 and 911 to 916. A seventh question would still fit, but the ranges must not meet.
 */
import type { FormQuestion, FormSchema, ReasonBehavior } from '../../src/model/Form';
import { form, options, photo, question } from './question';

/**
 * Used twice by the CANCELLATION form: the labels become the dropdown's options, and the whole
 * list goes into the question's `meta`. "Otro" is added only as an option, so it has no entry
 * here.
 */
const behaviors: ReasonBehavior[] = [
  { label: 'Tuve un imprevisto', action: 'ABORT', description: true },
  { label: 'El cliente canceló el pedido', action: 'CANCEL_DELIVERY' },
  { label: 'La tienda está cerrada', action: 'CANCEL_DELIVERY', evidence: true },
  {
    label: 'Mi vehículo se averió',
    action: 'ABORT',
    submit: 'ABORT',
    evidence: true,
    description: true,
  },
  {
    label: 'El cliente no está en el domicilio',
    showOn: 'AT_DROPOFF',
    submit: 'CANCEL_DELIVERY',
    evidence: true,
  },
  { label: 'El cliente rechazó el pedido', showOn: 'AT_DROPOFF', description: true },
];

/**
 * Carries a reference instead of a value: `description` names the source and `helper` the path
 * within it, as in "quest" and "store.id".
 */
const hidden = (id: number, db_field: string, source: string, path: string) =>
  question(id, 'HIDDEN_INPUT', db_field, { db_field, description: source, helper: path });

/** The ids differ from an order form's: both keep their answers in the same record. */
const withReasons = (firstId: number, title: string, reason: Partial<FormQuestion>): FormSchema =>
  form({
    footer_questions: [
      question(firstId, 'DROPDOWN', title, { required: true, ...reason }),
      question(firstId + 1, 'TEXT_AREA', 'Cuéntanos qué pasó', { meta: { name: 'description' } }),
      photo(firstId + 2, 'Evidencia', { required: false, meta: { name: 'evidence' } }),
      hidden(firstId + 3, 'storeId', 'quest', 'store.id'),
      hidden(firstId + 4, 'workerPhone', 'user', 'phone'),
      hidden(firstId + 5, 'appVersion', 'custom', 'app_version'),
    ],
  });

/** By form type. */
export const cancellationForms: Record<string, FormSchema | undefined> = {
  CANCELLATION: withReasons(901, '¿Por qué cancelas?', {
    question_options: options(...behaviors.map(({ label }) => label), 'Otro'),
    meta: { name: 'reason', behaviors },
  }),
  MANUALLY: withReasons(911, '¿Por qué terminas a mano?', {
    question_options: options('El app de Bellvo no abre', 'No aparece el pedido', 'Otro'),
    meta: { name: 'reason' },
  }),
};
