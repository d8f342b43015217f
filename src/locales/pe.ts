/*
 * Builds Peru's overrides, where a later entry replaces an earlier one with the same key: the
 * texts written here win over `peruAndChile`, and the links and invitations spread last win over
 * both.
 */
import { appPages } from './appPages';
import { countryLinks } from './countryLinks';
import { invitations } from './es/profile';
import { peruAndChile } from './spanish';
import { type Table } from './tables';

/** Overrides the Colombian table. */
export const pe = {
  language: 'es-PE',
  ...peruAndChile,

  youNeedAtleastFifty: 'Necesitas al menos S/ 30.00 para poder depositar en tu cuenta bancaria',
  // 50 gives "S/ 50".
  minimumAmount: (minimum: number) => `El monto a transferir no puede ser inferior a S/ ${minimum}`,

  noClabeInterbank: 'Código de Cuenta Interbancaria (CCI)',
  clabNumberInterbank: '',
  clabeMustBe18: 'El número de cuenta debe contener 20 dígitos',
  clabInfoDetails: 'El número de cuenta debe contener 20 dígitos',

  signupPickYourCity: 'Indica tu provincia',

  ...countryLinks('PE'),
  ...invitations(appPages('PE')),
} satisfies Table;
