/**
 * Supplies the Spanish wording for check-in, task assignment, invitations, shift booking and
 * reservation fulfilment as one flat object read by key. Most values are fixed strings, and the
 * entries whose sentence holds a variable part are arrow functions that must be called with it.
 * The two lists of reasons are arrays whose items double as data, so rewording an item changes the
 * reported value as well as the label. Two wordings, the low battery one and Otro, stand in both
 * lists, so a reported text does not tell by itself whether the invitation was rejected or timed
 * out.
 */
export const orders = {
  // Check-in and check-out
  userTypeShopper: 'Shopper',
  checkin: 'Checkin',
  you_are_far_from_store: '¡Estás lejos de la tienda! Para tomar tareas acércate a la tienda',
  detecting_your_gps_location: 'Detectando tu ubicación GPS',
  // Spaced letter by letter for the receipt, which shows them in capitals.
  entry_record_as: 'R e g i s t r o   d e\ne n t r a d a   c o m o',
  checkout_record: 'R e g i s t r o   d e\ns a l i d a',
  date_and_time_of_checkin: 'Fecha y hora',
  store: 'Tienda',
  entry_registration_code: 'Código de registro de entrada',
  checkout_registration_code: 'Código de registro de salida',
  you_will_start_receiving_tasks_in: 'Empezarás a recibir tareas en',
  when_you_leave_store_you_will_atu_stop_receiving_tasks:
    'Cuando salgas de la tienda dejarás de recibir tareas automáticamente',
  you_are_checking_out_of_the_store: '¡Estás haciendo checkout fuera de la tienda!',
  your_payment_may_be_affected: 'Tu pago podría verse afectado',
  yes_disconnect: 'Sí, desconectarme',
  this_sector_includes_the_following_stores: 'Este sector incluye las siguientes tiendas:',
  // The count is the remainder, not the total: with five stores of which two are already listed,
  // the caller subtracts and passes 3, which gives "Y 3 más". Nothing is compared here, so zero
  // still yields a line, "Y 0 más", and the decision to show it belongs to the caller.
  and__more: (count: number) => `Y ${count} más`,
  cluster: 'Sector',
  checkout_warning_title: '¿Sigues ahí?',
  checkout_warning_copy: 'Ignoraste algunas tareas, haz checkin de nuevo para recibir tareas.',
  checkout_warning_cancel: 'Quiero descansar por ahora',

  // A store's tasks while the store assigns them
  check_in_to_start_receiving_orders: 'Haz checkin para empezar a tomar tareas',
  you_are_far_from_store_comeback: '¡Estás lejos de la tienda! Regresa pronto',
  tasks_in_progress: 'Tareas en progreso:',
  waiting_for_more_tasks_from: 'Estamos buscando tareas para ti',
  see_tasks: 'Ver tareas',
  tasks_ignored: 'tareas ignoradas',
  // A count of 3 gives "Ignoraste 3 tareas seguidas, no recibirás tareas hasta mañana." The plural
  // is part of the fixed text, so the sentence is worded for two or more. The end of the pause,
  // tomorrow, is fixed as well: if the rule for it changes, this wording has to change too,
  // because no argument carries it.
  you_ignore_consecutive_tasks_you_wont_receive_tasks_until_tomorrow: (count: number) =>
    `Ignoraste ${count} tareas seguidas, no recibirás tareas hasta mañana.`,
  restDayTasks: 'Tareas para el resto del día',
  nextSlotTasks: 'Tareas en las próximas dos horas',
  usersOnline: 'Usuarios conectados',
  acceptanceRate: 'Tasa de aceptación de hoy',
  auto_assignment_active: 'Asignación automática activa',
  auto_assignment_active_copy: 'A partir de ahora volverás a recibir asignaciones.',
  auto_assignment_inactive: 'Asignación automática en mantenimiento',
  auto_assignment_inactive_copy:
    'Te avisaremos cuando esté activa otra vez. Mientras tanto puedes tomar tareas de la lista.',
  go_to_start: 'Ir al inicio',

  // Invitations and assignments
  however_we_will_try_to_assign_your_task: 'Aun así intentaremos asignar tu tarea',
  taskAlreadyTaken: 'Otro usuario ya tomó la tarea.',
  disappears_in: 'Desaparece en:',
  new_order: 'Nueva orden',
  order_ids: 'IDs de orden',
  review_the_orders: 'Revisa los pedidos',
  assigned_task: 'Tarea asignada',
  reject: 'Rechazar',
  delivery_window: 'Horario de entrega',
  order_lost: '¡Orden perdida!',
  choose_timeout_reason: 'Selecciona el motivo por el que no tomaste esta orden.',
  choose_reject_reason: 'Selecciona el motivo por el que rechazaste esta orden.',
  please_choose_one_option: 'Por favor elige una opción.',
  // The chosen text itself is the reason that the backend receives and counts.
  invitation_rejected_reason: [
    'Ya la trae otro Quorviro',
    'Ya me voy a desconectar',
    'El supervisor me pidió rechazar',
    'Estoy con poca batería',
    'Otro',
  ],
  invitation_timeout_reasons: [
    'No la vi',
    'Se pasó el tiempo y no alcancé a tomarla',
    'Estoy con poca batería',
    'Otro',
  ],
  invitationExpired: 'Lo sentimos, falló tu respuesta debido a que la invitación ha expirado.',
  forceAssignmentsModalTitle: 'Prepárate para recibir asignaciones',
  forceAssignmentsModalCopy:
    'Te asignaremos tareas automáticamente para que aproveches mejor tu tiempo',

  // Reserved shifts
  taskReservationTabTitle: 'Tareas',
  shiftReservationTabTitle: 'Turnos',
  dontHaveReserves: 'No tienes reservas',
  makeReserveToReceiveOrders: 'Para recibir órdenes durante tu conexión debes tener una reserva',
  reserveShifts: 'Reservar turnos',
  scheduledShiftsTitle: 'Turnos reservados',
  previousShiftsTitle: 'Anteriores',
  areYouSure: '¿Estás seguro?',
  youMayLostThisReserve:
    'No tendrás penalización por cancelar esta reserva, pero alguien más puede tomarla y no podrás recuperarla.',
  turnCancelled: 'Turno cancelado',
  yourTurnWasCancelled: 'Tu turno fue cancelado.',

  // Booking calendar
  selectStore: 'Selecciona una tienda',
  reserve: 'Reservar',
  noReservationsAvailable: 'Los turnos están agotados en esta tienda.',
  bookInAdvance: 'Te recomendamos reservar con anticipación la próxima vez.',
  confirmBooking: 'Confirmar reserva',
  // The store name is inserted as received and closes the sentence without a full stop, so
  // "Centro" gives "Vas a reservar el cupo del siguiente turno en Centro". The sentence announces
  // the shift but does not contain its day or hours, so it makes sense only next to something that
  // shows them.
  bookingInStoreNamed: (store: string) => `Vas a reservar el cupo del siguiente turno en ${store}`,
  cancelBookingWarning:
    'Debes cancelar al menos 24h antes, si no confirmas y llegas tarde, a los 20 minutos cancelamos tu turno.',
  slotNotAvailable: 'Turno no disponible',
  slotNotAvailableMessage: 'Lo sentimos, el horario que intentas reservar no está disponible.',
  slotInformativeMessage:
    'Recibirás tareas en este rango de horas, pero puedes completarlas fuera del horario de tu reserva',
  turnReserved: 'Reservado',
  // The slot arrives as finished text because no date is formatted here. It follows "para"
  // directly, so it has to read on from that word, article included: "el lunes a las 10:00" gives
  // "Reservaste para el lunes a las 10:00". A raw timestamp would be printed just as it came.
  yourTurnWasReserved: (slot: string) => `Reservaste para ${slot}`,
  youCannotReserveThisTurn: 'No puedes reservar este turno',
  thisTurnIsInConflit: 'Ya tienes un turno que se cruza con este horario',

  // Reserved tasks and reservation fulfilment
  emptyReservations: 'No has reservado tareas aún.\nVe al mapa, elige una tienda y reserva.',
  goToMap: 'Volver al mapa',
  not_fulfilled_reservations: 'No has cumplido tus reservas',
  cant_reserve_until: 'No podrás reservar sino hasta el domingo a las 9:00 pm',
  reservation_fulfillment: 'VER CUMPLIMIENTO DE MIS RESERVAS',
  maximum_reserve: 'Reserva\nMáxima',
  current_reserves: 'Reservas\nActuales',
  reservations_fulfilled: 'Reservas\nCumplidas',
  fulfilled: 'Cumplidas',
  not_fulfilled: 'No cumplidas',
};
