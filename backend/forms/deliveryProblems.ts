/*
 * Defines the questions for a failed handover, an arrival outside the geofence and a return to the
 * store. The first is a complete form; the other two are plain question lists for use in another
 * form. `reasonQuestion` serves the form and the geofence list, deriving the options from the same
 * entries that it stores as behaviours, so the labels agree. Each group has its own id range,
 * because ids must stay unique within a form.
 */
import type { FormQuestion, ReasonBehavior } from '../../src/model/Form';
import { form, options, photo, question } from './question';

/**
 * Kept as a string, the type a correlative has when it arrives in a URL query.
 */
export const PROBLEM_FORM_CORRELATIVE = '3';

/** Its last option, "Otro", takes free text and has no behaviour. */
const reasonQuestion = (id: number, behaviors: ReasonBehavior[], meta: FormQuestion['meta'] = {}) =>
  question(id, 'DROPDOWN_TEXT', 'Motivo', {
    required: true,
    question_options: options(...behaviors.map(({ label }) => label), 'Otro'),
    meta: { ...meta, name: 'reason', behaviors },
  });

/** Why an order could not be handed over, and the evidence of the attempt. */
export const problemForm = form({
  header_questions: [
    reasonQuestion(351, [
      {
        label: 'El cliente no está',
        isReattemptsEnable: true,
        recommendations: [
          { icon: 'phone', label: 'Llama al cliente al menos dos veces.' },
          { icon: 'clock', label: 'Espera diez minutos en la puerta.' },
          { icon: 'supervised', label: 'Pregunta al vigilante o en la recepción.' },
        ],
      },
      {
        label: 'El cliente no puede pagar',
        isReattemptsEnable: true,
        recommendations: [
          { icon: 'card', label: 'Intenta el cobro con otra tarjeta.' },
          { icon: 'cash', label: 'Pregunta si puede pagar en efectivo.' },
        ],
      },
      {
        label: 'El cliente rechazó el pedido',
        recommendations: [{ icon: 'check', label: 'Revisa que el pedido regrese completo.' }],
      },
    ]),
  ],
  footer_questions: [
    photo(352, 'Foto de la fachada', { description: 'Que se vea el número.' }),
    question(353, 'TEXT_AREA', 'Comentarios'),
  ],
});

/**
 * Marks both geofence questions alike. `reasonQuestion` spreads it before setting `name` and
 * `behaviors`, so a key of either name added here would be overwritten there, but not in the
 * photo.
 */
const geofenceMeta = {
  geofenceProblems: true,
  hideOnFooter: true,
  hideOnSoftReject: true,
  sendInProgressStatus: ['AT_DROPOFF', 'AT_DROPOFF_RETRYING'],
};

/** Asked when the arrival is marked outside the geofence. */
export const geofenceQuestions = [
  reasonQuestion(
    220,
    [
      { label: 'La dirección es incorrecta', action: 'CORRECT_ADDRESS' },
      { label: 'El cliente me citó en otro lugar', action: 'DEFAULT' },
      { label: 'Mi GPS está fallando', action: 'DEFAULT' },
    ],
    geofenceMeta,
  ),
  photo(221, 'Foto del lugar', { required: false, meta: geofenceMeta }),
];

/**
 * Both store questions need the same flags, so that they are shown and hidden together.
 */
const returnMeta = { showOnlyUploadEvidence: true, hideOnSoftReject: true };

/** Asked when an order is back at the store. */
export const storeEvidenceQuestions = [
  question(230, 'TEXT_INPUT', '¿Quién recibe en la tienda?', { required: true, meta: returnMeta }),
  photo(231, 'Foto del comprobante', {
    description: 'Con el sello de la tienda.',
    meta: returnMeta,
  }),
];
