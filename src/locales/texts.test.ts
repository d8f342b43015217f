/*
 * Checks the real language tables instead of fixtures, so rewording a covered text means updating
 * its expectation here. The template tests call the Spanish, English and Portuguese objects
 * directly, while the status test goes through `tables` and so also covers the merged country
 * tables.
 */
import { en } from './en';
import { es } from './es';
import { pt } from './pt';
import { tables } from './tables';

/** Each template has its own plural threshold: check zero, one and many. */
describe('plurals', () => {
  // The templates run while this list is built, and "%s" names each case after the text produced.
  // Zero differs between templates: plural in `availableFreeWithdrawals`, singular in the Spanish
  // `accept_or_reject_replacements`.
  test.each([
    [es.availableFreeWithdrawals(0), 'Tienes 0 retiros gratuitos disponibles'],
    [es.availableFreeWithdrawals(1), 'Tienes 1 retiro gratis disponible'],
    [en.availableFreeWithdrawals(0), 'You have 0 free withdrawals available'],
    [pt.availableFreeWithdrawals(1), 'Você tem 1 retirada gratuita disponível'],
    [
      es.noAvailableFreeWithdrawals(1, 2),
      'Ya utilizaste el 1 retiro gratuito disponible.  Tu retiro tendrá un costo de 2%',
    ],
    [es.accept_or_reject_replacements(0), 'acepte o rechace 0 <b>reemplazo.</b>'],
    [en.accept_or_reject_replacements(2), 'accept or reject 2 <b>replacements.</b>'],
    [
      es.messageSuggestedProductSuccessBody(1),
      'Se envió un mensaje al cliente con la 1 sugerencia de reemplazo.',
    ],
    [
      pt.messageSuggestedProductSuccessBody(2),
      'Uma mensagem foi enviada ao cliente com o 2 sugestões substituição.',
    ],
    [es.messageClientFinishResponseBody(3, 0), 'El cliente aceptó 3 sugerencias de reemplazos.'],
    [
      es.messageClientFinishResponseBody(3, 2),
      'El cliente aceptó 3 y rechazó 2 sugerencias de reemplazos.',
    ],
    [
      en.messageClientNotFinishAnswerBody(1),
      'The client was able to respond 1 replacement suggestion.',
    ],
    [
      es.reattempts_modal_confirm_body(1),
      'Tendrás que intentarlo 1 vez más antes de finalizar tu ruta.',
    ],
    [
      en.reattempts_warning(3),
      '<b>Remember:</b> You must try <b>3 times</b> on the same day before returning the order.',
    ],
  ])('%s', (text, expected) => expect(text).toBe(expected));
});

test('a product name is truncated and escaped', () => {
  // Thirty characters is the longest name kept whole; the 31-character one below is cut to thirty
  // plus "...".
  const thirty = 'x'.repeat(30);
  expect(es.messageRestoreProduct(thirty)).toBe(`${thirty} fue <b>restaurado</b>`);
  expect(en.messageRestoreProduct(`${thirty}y`)).toBe(`${thirty}... was <b>restored</b>`);
  // A word joiner after "<" keeps a name from being read as a tag, while the template's own bold
  // tags stay intact.
  expect(pt.messageRestoreProduct('Café <b>')).toBe('Café <\u2060b> foi <b>restaurado</b>');
});

test.each(Object.keys(tables) as (keyof typeof tables)[])(
  'order statuses have distinct texts in %s',
  (code) => {
    const table = tables[code]();
    const statuses = [
      table.completed,
      table.cancelled,
      table.pending_evidence,
      table.picking_completed,
      table.picking_in_progress,
      table.without_starting,
      table.pending_delivery,
    ];
    // Missing texts are filtered out of the set but still counted in `statuses.length`, so a gap
    // fails just as a duplicate does: six distinct texts against seven statuses.
    expect(new Set(statuses.filter(Boolean)).size).toBe(statuses.length);
  },
);
