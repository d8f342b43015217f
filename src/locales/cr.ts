import { appPages } from './appPages';
import { countryLinks } from './countryLinks';
import { invitations } from './es/profile';
import { outsideMexico } from './spanish';
import { type Table } from './tables';

export const cr = {
  language: 'es-CR',
  ...outsideMexico,

  curp: 'Cédula de identidad',

  youNeedAtleastFifty:
    'Necesitas al menos ₡5000 colones para poder depositar en tu cuenta bancaria',
  minimumAmount: (minimum: number) =>
    `El monto a transferir no puede ser inferior a ₡${minimum} colones`,
  rewardAvailable: 'Las ganancias se reflejan en máximo 96 horas',

  noClabeInterbank: 'IBAN',
  bancopelClabeError:
    'Por el momento tu banco no está recibiendo transferencias electrónicas, ingresa un IBAN de otro banco',
  clabeMustBe18: 'El número IBAN debe contener 20 dígitos',
  clabeNumberOfYourAccount: 'Número de cuenta IBAN',
  clabNumberInterbank: 'Número de cuenta bancaria IBAN',
  clabInfoDetails:
    'El número IBAN debe contener 20 dígitos y lo puedes localizar en tu estado de cuenta o desde la aplicación móvil de tu banco.',
  updateClabeInProgressTitle: 'Actualización de IBAN en proceso\n',
  wrongClabeCode: 'Tu cuenta bancaria IBAN no es válida',

  picking: 'Alistador de pedidos',
  userTypePicker: 'Alistador de pedidos',
  userTypePickerDescription: 'Alistarás pedidos en tienda y lo entregarás al repartidor.',
  shopper: 'Alistar y entregar',
  userTypeShopper: 'Alistar y entregar',
  userTypeShopperDescription: 'Alistarás pedidos en tienda y los llevarás a casa del cliente.',
  userTypeMerchadisingDescription:
    'Llenarás los anaqueles de la tienda con productos de la bodega y los mantendrás en orden.',
  questDisabledPicking: 'Tarea exclusiva para usuarios que alistan y entregan pedidos',
  voiceLine1: 'Hola mi nombre es ... y alisto los pedidos en ',

  signupPickState: 'Indica tu Provincia',
  signupPickYourCity: 'Indica tu Distrito',
  signupErrorState: 'Debes seleccionar una provincia',
  signupErrorCity: 'Debes seleccionar un distrito',
  contactUs: ' Contáctanos ',
  sendUsMessage: ' o envíanos un mensaje directo en\n',
  emptyNotices: 'Aquí aparecerán notificaciones con información para vos',
  completeMoreActivities: 'Completa más actividades para generar más ganancias y poder retirarlas.',
  exitTaskMessage: 'Perderás toda la información que has completado',

  ...countryLinks('CR'),
  ...invitations(appPages('CR')),
} satisfies Table;
