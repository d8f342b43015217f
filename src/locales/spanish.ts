/*
 * Groups Spanish wording that several countries share, so that one edit serves them all. Each
 * group is partial, because the country tables are laid over the full Spanish table and need only
 * what differs from it. No key occurs in two of the groups, so the order in which they are spread
 * relative to each other does not matter. `satisfies Table` rejects a misspelt key or a value of
 * the wrong type at compile time, yet keeps the exact set of keys in the inferred type.
 */
import { type Table } from './tables';

/** Strings shared by Colombia, Costa Rica and Chile that differ from Mexico's. */
export const outsideMexico = {
  emptyLastName1: 'Debes ingresar tu primer apellido',
  emptyLastName2: 'Debes ingresar tu segundo apellido',
  surname: 'Primer apellido',
  motherMaidenName: 'Segundo apellido',
  documentBackPicture: 'Foto del reverso de tu documento de identidad',
  wrongBirthday: 'Debes ser mayor de 18 años para realizar tareas',
  userTypeMerchadising: 'Mercaderista',
  tabNameAccount: 'Mis ganancias',
  updateRequired:
    'Tienes una versión anterior del app. Actualízala para seguir generando ganancias',
  welcomeMessage: 'Elige el lugar donde quieres hacer tareas y empieza a generar ganancias.',
  notAvailable: 'Agotado temporalmente',
  errorOops: 'Error',
  validationNumberInteger: 'Este campo debe ser un número entero',

  // Not available in these countries: some retailers' orders, and invoicing.
  luro_referral: 'NA',
  bellvoConfirmation: 'NA',
  goToBellvoApp: 'NA',
  startRegister: '',
  registerUserFromYourPC: '',
} satisfies Table;

/** In these countries the worker carries a "carnet" and assembles orders. */
export const colombiaAndChile = {
  curp: 'Cédula de ciudadanía',
  digitalID: 'CARNET DIGITAL',
  credentialValidUntil: 'Carnet válido hasta el',
  myDigitalId: 'Mi carnet digital',
  seeMyDigitalID: 'Mi carnet digital',
  digitalIdDisclaimer:
    'Este carnet es personal e intransferible y acredita a la persona indicada en él como trabajador independiente. No acredita a su portador como empleado de Quorvi ni de la empresa para la que se realiza el servicio. Quorvi no se hace responsable del mal uso de este carnet.',
  rewardAvailable: 'Las ganancias se reflejan en máximo 96 horas hábiles',
  bancopelClabeError:
    'Por el momento tu banco no está recibiendo transferencias electrónicas, ingresa una cuenta de otro banco',
  updateClabeInProgressTitle: 'Actualización de cuenta bancaria en proceso\n',
  wrongClabeCode: 'El número de cuenta no es válido',
  picking: 'Armador de pedidos',
  userTypePicker: 'Armador de pedidos',
  userTypePickerDescription: 'Armarás pedidos en tienda y los entregarás al repartidor.',
  shopper: 'Armar y entregar',
  userTypeShopper: 'Armar y entregar',
  userTypeShopperDescription: 'Armarás pedidos en tienda y los llevarás a casa del cliente.',
  questDisabledPicking: 'Tarea exclusiva para usuarios que arman y entregan pedidos',
  voiceLine1: 'Hola mi nombre es ... y armo los pedidos en ',
  termsText: 'Certifico que he leído, entendido y aceptado ',
} satisfies Table;

/**
 * Peru's table starts from Colombia's while Chile's starts from the Spanish one, so wording that
 * Peru has in common with Colombia can be inherited and need not be listed here. "NA" is an
 * ordinary string to the readers: once in a country's table it hides the Spanish text, and
 * removing the entry brings the inherited text back.
 */
export const peruAndChile = {
  yes_cancel: 'Sí, cancelar',
  will_you_complete_the_task_yes: 'Sí, lo haré manualmente',
  contactUs: ' Contáctanos ',

  // Task and store types that these countries do not have
  inventory: 'NA',
  promotory: 'NA',
  convenienceStore: 'NA',
  bellvoCancellationInstructionsTitle: 'NA',
  bellvoCancellationInstructions1: 'NA',
  bellvoCancellationInstructions2: 'NA',
  bellvoCancellationInstructions3: 'NA',
  bellvoCancellationInstructions4: 'NA',
  bellvoCancellationInstructions5: 'NA',
} satisfies Table;
