/**
 * Supplies the Spanish wording for finding a store, checking in, booking shifts and working
 * through tasks. Fixed texts are plain strings, while texts with a value in the middle are
 * functions that the caller fills, so the sentence order stays in the language table and not in
 * the screens. Some strings are only the first half of a sentence: `cancel_reservation_message`
 * and `voiceLine1` end in a space, and trimming it would glue the next word to them. Keys must be
 * unique across the files of this folder, which the locale tests check.
 */
export const stores = {
  // Map and list of stores. `ops` and the message share one line.
  noTasksMessage:
    'No hay tareas disponibles en tu zona, por favor mueve tu ubicación en el mapa para encontrar tareas.',
  ops: 'Ops! ',
  blocked: 'Bloqueada',
  you_are_offline: 'Estas desconectado',
  select_a_store_on_the_map: 'Selecciona una tienda en el mapa para conectarte y recibir tareas',
  receive_orders_from_stores_in_all_: 'Recibe pedidos de tiendas en todo ',
  // The arguments come as amount, code, symbol, but the sentence prints symbol, amount, code:
  // (500, 'MXN', '$') gives "Gana hasta $500 MXN extra...". Code and symbol are both strings, so
  // swapping them still compiles and prints "MXN500 $". The amount is inserted without rounding or
  // digit grouping, so a caller that wants "1,500" passes that string instead of the number 1500.
  referralInAppMessage: (amount: number | string, currencyCode: string, currencySymbol: string) =>
    `Gana hasta ${currencySymbol}${amount} ${currencyCode} extra compartiendo tu código de referido`,
  referralInAppMessageCTA: 'Consulta el plan de referidos',
  filterBy: 'Filtrar por:',

  // Tabs and search of a store's tasks
  inventory: 'Inventario',
  shopper: 'Picking + Envío',
  sales: 'Ventas',
  luro_referral: 'Referidos LURO',
  others: 'Otros',
  reservation: 'Reservas',
  noTasksAtStore: 'Por ahora no hay tareas para ti en esta tienda',
  search_by_order_id: 'Busca por ID de orden',
  you_are_at: 'Estás en',
  // Also data: tasks whose brand name contains exactly this text belong to this tab.
  whatsapp: 'Whatsapp',
  supervisor: 'Supervisor',

  // Check-in and shifts
  reserveShift: 'Reservar turno',
  carousel_check_in: 'Conéctate para recibir tareas y desconéctate cuando quieras terminar tu día',
  carousel_check_in_substitution: 'Ofrece sustitutos cuando no encuentres un producto',
  carousel_check_in_good_picking: '¡Selecciona los productos con amor y buena calidad!',
  checkin_required_title: 'Un paso más...',
  checkin_required_copy:
    'Para continuar debes marcar tu entrada, el botón está en la parte superior derecha.',
  waiting_for_tasks_from: 'Estamos buscando tareas para ti',
  reservationsOverlapCopy:
    'Ya reservaste un slot en una ventana de tiempo similar, por favor elige otra',
  // The store name goes in exactly as received, at the end of the sentence. An empty name would
  // leave the text hanging after "en", so call this only once the store is known.
  youStartShiftAt: (store: string) => `Empezaste tu turno en ${store}`,
  // Expects a slot that is already readable text, since no time or date is formatted here: '9:00 -
  // 11:00' gives "Turno en progreso: 9:00 - 11:00".
  shiftInProgress: (slot: string) => `Turno en progreso: ${slot}`,
  reserveToRecieveOrders: 'Reserva para recibir órdenes durante tu conexión.',
  watchShifts: 'Ver turnos',
  reserveToTakeAnOrder: 'Reserva para tomar esta orden',
  bannerBookShifts: 'Reserva tus turnos',
  bannerBookShiftsDescription:
    'Reserva las horas en las que quieres recibir tareas en esta tienda.',
  bannerBookShiftsLink: 'Ver turnos disponibles >',

  // Task cards
  startTask: 'Comenzar tarea',
  deliveries: 'Envíos',
  questDisabledDefault: 'Tarea exclusiva para promotores VIP',
  questDisabledMysteryShopper: 'Tarea exclusiva para auditores de tienda',
  questDisabledPicking: 'Tarea exclusiva para shoppers',
  domiciles: 'Domicilios',
  pickup: 'Recogida',
  bellvoConfirmation:
    'En cuanto recibamos la confirmación de Bellvo, podrás subir la evidencia de tu tarea',
  shopperPenaltyMessage: 'Tu reserva ha sido cancelada\npor inactividad',
  shopperPunishmentPeriod: 'No podrás usar el app hoy ni mañana',
  endOfPicking: 'Fin de picking: ',
  picking_unstarted: 'Picking sin iniciar',
  // Takes the worker's name as given, without shortening or escaping it. If the result goes to a
  // view that parses `<b>` tags, the name has to pass through `plainName` first.
  assigned_to: (worker: string) => `Asignado a ${worker}`,
  // Counterpart of `picking_unstarted` once somebody is picking: 'Ana' gives "En picking por Ana".
  // The name is needed here, while the unstarted text has none to show.
  picking_by: (worker: string) => `En picking por ${worker}`,
  // Same shape as `picking_by` for the checkout stage, so a card can swap one for the other with
  // the same argument as the order advances.
  in_chashier_by: (worker: string) => `En caja por ${worker}`,
  dummyTaskCta: 'Comenzar',

  // Actions on a task. The brand's name follows the reservation prompt.
  yes_cancel: 'Si, cancelar',
  cancel_reservation_title: 'Cancelar reserva',
  cancel_task_title: 'Cancelar tarea',
  cancel_reservation_message: 'Estás seguro de que quieres cancelar tu reserva de ',
  missingDataTitle: 'Información incompleta',
  errorInProgressLimitReached: 'Tienes una tarea en progreso',
  cancelTaskButton: 'Cancelar tarea',
  pleaseChooseTheReason: 'Por favor selecciona el motivo para cancelar esta tarea.',
  will_you_complete_the_task: '¿Completarás la tarea?',
  will_you_complete_the_task_yes: 'Si, lo haré manualmente',
  will_you_complete_the_task_no: 'No, solo quiero cancelarla',
  will_you_complete_the_task_warning:
    'Si no completas la tarea manualmente, podrías recibir una penalización',
  alert_refresh_reservation: 'El batch ya no está disponible.',
  assign_task: 'Asignar tarea',
  assign_task_copy:
    'Escribe el número de teléfono de la persona que recibirá la tarea. El número debe incluir el código de país. Ejemplo +525512345678',
  carta_porte_modal_title: 'Carta porte requerida',
  carta_porte_modal_body:
    'La ley mexicana exige la carta porte para trasladar mercancía.\n\nPuedes consultarla en el menú de cada orden.',
  modal_is_delivery_user_header: '¿También realizarás la entrega?',
  modal_is_delivery_user_body: 'El pago podría verse modificado si realizas las dos tareas',
  modal_is_delivery_user_yes: 'Si, realizaré el envío',
  modal_is_delivery_user_no: 'No, solamente el picking',

  // Tasks on an external page, and the script for calling the customer
  exitTaskTitle: '¿Deseas salir de la tarea?',
  exitTaskMessage: 'Perderás toda la información que has capturado',
  voiceTitle: 'Instrucciones para\nLlamar al cliente',
  voiceHeader: 'Llama al cliente y preséntate así',
  voiceLine1: 'Hola mi nombre es ... y preparo los pedidos en ',
  voiceLine2:
    'Te llamaba en relación a tu pedido.\nYa tenemos todo lo que pediste y queríamos saber si necesitabas agregar algo más.',
  voiceLabel: 'Ingresa el número de teléfono del cliente, lo encontrarás en la hoja del pedido',
  voiceReturn: 'Volver',
};
