import { appPages } from './appPages';
import { countryLinks } from './countryLinks';
import { invitations } from './es/profile';
import { colombiaAndChile, outsideMexico, peruAndChile } from './spanish';
import { type Table } from './tables';

export const cl = {
  language: 'es-CL',
  ...outsideMexico,
  ...colombiaAndChile,
  ...peruAndChile,

  rutInputSignup: 'Ingresa tu RUT',
  rutInputSignupCharactersError: 'Tu RUT debe ser de tipo 1234567-1 o 12345678-K',
  addressInputSignup: 'Ingresa tu dirección',
  addressInputSignupCharactersError:
    'No puedes incluir caracteres especiales en tu dirección (¡!¿?"$%&#/=+-*/:;,.)',

  // Money and the bank
  youNeedAtleastFifty: 'Necesitas al menos $40.000 para poder depositar en tu cuenta bancaria',
  minimumAmount: (minimum: number) => `El monto a transferir no puede ser inferior a $ ${minimum}`,
  amountToWithdraw: 'Monto a retirar',
  destinationAccount: 'Cuenta destino',
  bankInfoSaved: 'Se guardó tu información bancaria',
  noClabeInterbank: 'Número de cuenta bancaria',
  clabeNumberOfYourAccount: 'Número de cuenta',
  clabNumberInterbank: '',
  clabeMustBe18: 'El número de cuenta debe contener entre 7 y 45 dígitos',
  clabInfoDetails: 'El número de cuenta debe contener al menos 7 dígitos',
  securityAlertDetails:
    'Por tu seguridad no podrás realizar retiros hasta dentro de 24 horas si cambias tu información bancaria ahora.',

  vehiclePlate: 'Patente',
  ensurancePicture: 'Sube una foto de tu SOAP vigente',

  // A reserved shift is a "cita"
  shiftReservationTabTitle: 'Citas',
  reserveShift: 'Reservar cita',
  reserveShiftTitle: 'Reservar cita',
  reserveShifts: 'Reservar citas',
  scheduledShiftsTitle: 'Citas reservadas',
  watchShifts: 'Ver citas',
  slotNotAvailable: 'Cita no disponible',
  bookingLimitReachedMessage: 'Por ahora no puedes reservar más citas.',
  noReservationsAvailable: 'Las citas están agotadas en esta tienda.',
  cancelBookingWarning:
    'Debes cancelar al menos 24h antes, si no confirmas y llegas tarde, a los 20 minutos cancelamos tu cita.',
  turnCancelled: 'Cita cancelada',
  yourTurnWasCancelled: 'Tu cita fue cancelada.',
  youCannotReserveThisTurn: 'No puedes reservar esta cita',
  thisTurnIsInConflit: 'Ya tienes una cita que se cruza con este horario',
  reserveYourTurns: 'Reserva tus citas en la tienda que elegiste como te enseñamos en el curso.',
  bookingInStoreNamed: (store: string) => `Vas a reservar el cupo de la siguiente cita en ${store}`,
  youStartShiftAt: (store: string) => `Empezaste tu cita en ${store}`,
  shiftInProgress: (slot: string) => `Cita en progreso: ${slot}`,

  // Login
  tutorialTitle1: 'Gana más de $180.000 a la semana',
  tutorialMessage1: 'Recibe tu dinero el mismo día en tu cuenta bancaria',
  tutorialTitle2: 'Visita tiendas y ordena productos',
  tutorialMessage2: 'El app te enseña a hacer cada tarea',
  tutorialTitle3: 'Haz tareas a cualquier hora y en cualquier lugar',
  tutorialMessage3: 'Tú decides dónde y cuándo',
  tutorialTitle4: 'Súmate a una gran comunidad',
  tutorialMessage4: 'Cientos de Quorviros ya están generando ganancias',
  termsOfUse: '(1) los Términos y Condiciones',
  privacy: '(2) la Política de Privacidad de Quorvi',
  locationPermissionMessage:
    'Activa tu ubicación para empezar a recibir tareas cercanas a ti.\n\nEn configuración selecciona "Permitir siempre".',

  // Addresses and the profile
  signupPickState: 'Indica tu región',
  signupPickYourCity: 'Indica tu comuna',
  signupErrorState: 'Debes seleccionar una región',
  signupErrorCity: 'Debes seleccionar una comuna',
  editMyInfo: 'Editar mis datos',
  seeMyCourses: 'Ver mis cursos',
  about_this_app_version: 'Ver lo nuevo en Quorvi App',

  // Orders and products
  order_review: 'Revisar orden',
  order_id: 'Orden ID',
  order_ids: 'Orden IDs',
  new_order: 'Nuevo pedido',
  found_product: 'Producto encontrado',
  add_product: 'Agregar Producto',
  report_problem: 'Reportar un problema',
  are_you_sure_you_want_to_remove_this_product:
    '¿Estás seguro de que quieres eliminar este producto?',
  waiting_for_tasks_from: 'Esperando tareas de:',
  waiting_for_more_tasks_from: 'Esperando más tareas de:',
  due_delivery_time: 'Hora máx. De entrega, ',

  // Same wording as the base table, in one line or with fewer commas
  networkError: 'Hubo un error por favor inténtalo de nuevo',
  networkServerError: 'Hubo un error en nuestro servidor por favor inténtalo más tarde',
  networkErrorUpdateStatus:
    'Hubo un error al sincronizar el estado. Por favor revisa tu conexión a internet e intenta de nuevo',
  signupErrorPhoneInvalid: 'Por favor ingresa un número de teléfono válido',
  signupErrorOption: 'Por favor selecciona una opción',
  permissionsMessage:
    'Quorvi necesita acceso a la cámara y las fotos de tu celular y a tu ubicación GPS. Ve a los ajustes y activa los permisos. Tu ubicación nos permite comprobar que hiciste tus tareas en el lugar correcto. ¡Activar la cámara y el GPS no consume tus datos!',
  locationRequestMessage:
    'Activa tu ubicación así podremos mostrarte las tareas cerca de ti. ¿Quieres compartirla con nosotros?',
  doubleLogin: 'Cerraremos la sesión en este dispositivo porque la iniciaste en otro.',
  noTasksMessage:
    'No hay tareas disponibles en tu zona. Mueve tu ubicación en el mapa para encontrar tareas.',
  checkin_required_copy:
    'Para continuar debes marcar tu entrada con el botón de la parte superior derecha.',
  yes_disconnect: 'Sí quiero desconectarme',
  yes_cancel_task: 'Sí quiero cancelar la tarea',
  will_you_complete_the_task_no: 'Solo quiero cancelarla',
  dastiro_task_cancelled: 'La tarea fue cancelada. Por favor consulta con un coordinador',
  the_barcode_sync_failed_do_you_want_to_try_again:
    'La sincronización del código de barras falló. ¿Quieres intentar de nuevo?',
  remember_the_customers_name_is: 'Recuerda que el nombre del cliente es:',
  something_failed_with_update: 'Algo falló con la actualización',
  accountBlockedMessage:
    'Incumpliste los términos y condiciones de la plataforma. Si crees que es un error contáctanos.',
  shopperPenaltyMessage: 'Tu reserva ha sido cancelada por inactividad',
  emptyReservations: 'No has reservado tareas aún. Ve al mapa, elige una tienda y reserva.',
  code_not_found_try_again: 'Código no encontrado intenta de nuevo',
  code_not_found_to_add_new_products_first_call_to_customer:
    'Código no encontrado\npara agregar productos nuevos primero llama al cliente',
  voiceTitle: 'Instrucciones para llamar al cliente',
  voiceLine2:
    'Te llamaba en relación a tu pedido. Ya tenemos todo lo que pediste y queríamos saber si necesitabas agregar algo más.',
  voiceLabel: 'Ingresa el número de teléfono del cliente que encontrarás en la hoja del pedido',
  voiceCantConnect: 'No se pudo conectar. Intenta de nuevo',
  voiceGreeting: (name: string) => `Hola ${name} espera te estamos conectando`,
  you_ignore_consecutive_tasks_you_wont_receive_tasks_until_tomorrow: (count: number) =>
    `Ignoraste ${count} tareas seguidas no recibirás tareas hasta mañana.`,

  ...countryLinks('CL'),
  ...invitations(appPages('CL')),
} satisfies Table;
