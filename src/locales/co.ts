import { appPages } from './appPages';
import { countryLinks } from './countryLinks';
import { invitations } from './es/profile';
import { colombiaAndChile, outsideMexico } from './spanish';
import { type Table } from './tables';

export const co = {
  language: 'es-CO',
  ...outsideMexico,
  ...colombiaAndChile,

  youNeedAtleastFifty:
    'Necesitas al menos $30,000 pesos para poder depositar en tu cuenta bancaria',
  minimumAmount: (minimum: number) =>
    `El monto a transferir no puede ser inferior a $${minimum} pesos`,

  noClabeInterbank: 'Número de cuenta bancaria',
  clabeNumberOfYourAccount: 'Número de tu cuenta bancaria',
  clabNumberInterbank: 'Número de \ncuenta bancaria',
  clabeMustBe18: 'El número de cuenta debe contener entre 8 y 16 dígitos',
  clabInfoDetails: 'El número de cuenta debe contener mínimo 8 dígitos',

  ensurancePicture: 'Sube una foto de tu SOAT vigente',
  signupPickState: 'Indica tu departamento',
  signupPickYourCity: 'Indica tu ciudad',
  signupErrorState: 'Debes seleccionar un departamento',
  signupErrorCity: 'Debes seleccionar una ciudad',
  contactUs: 'NA',

  ...countryLinks('CO'),
  ...invitations(appPages('CO')),
} satisfies Table;
