/**
 * Supplies the Spanish wording for what follows picking: reviewing a batch, the store's audit,
 * paying at the cashier, tracking order statuses and cancelling a task. The entries are strings
 * read by key, apart from three functions that insert figures, a payment method or an error
 * detail. Some texts also serve as data, being matched on screen or sent out, so a change of
 * wording there reaches beyond the display. Other texts depend on their neighbours: the three
 * barcode instructions form one sentence in order, and the cancellation steps carry their own
 * numbers, so moving or inserting a step means renumbering the rest.
 */
export const review = {
  // Review of a batch's orders
  start_delivery_after_review_all_the_orders:
    'Inicia la entrega después de revisar todos los pedidos.',
  proceed_to_review_return: 'Procede a la revisión',
  start_the_return_of_all_orders_to_finalize_delivery:
    'Inicia la devolución de todos los pedidos para finalizar la entrega.',
  you_must_finish_reviewing_all_orders: 'Debes terminar de revisar todos los pedidos.',
  you_are_ready_to_start_delivery: '¡Ya puedes iniciar la entrega!',
  order_ready_please_review_other_orders_to_continue:
    '¡Pedido listo! Por favor revisa los otros pedidos para continuar',
  review_the_orders_copy: 'Entra a cada pedido para revisarlo antes de salir de la tienda.',
  start_the_delivery: 'Inicia la entrega',
  start_the_delivery_copy: 'Cuando termines de revisar los pedidos podrás salir a entregarlos.',
  complete_the_evidence: 'Completa la evidencia',
  complete_the_evidence_copy: 'Entra a cada pedido y sube la evidencia de su devolución.',
  orderCompleted: 'Completo',
  orderWithPendings: 'Con pendientes',
  reviewOrdersScreenSubTitle: 'Al completar un pedido, pásalo a revisión',

  // Order summary
  customer_comments: 'Comentarios del cliente',
  order_product_found: 'Productos encontrados',
  order_product_added: 'Productos agregados durante el pedido',
  order_summary_details: '¿Necesitas consultar la lista de productos?   >',
  audit_warning_title: 'Solo un detalle más...',
  // Only inserts the figures it is given and does not check that they agree. For an order of 20
  // products with an expected rate of 90, the minimum is 18, so 17 picked gives "17 productos de
  // 20", "al menos 18 productos" and "al menos 90%". The rate must be a percentage, since the sign
  // is added here and 0.9 would show as "0.9%". The minimum is a string and is printed as it
  // comes, so any rounding has to happen earlier. Picked and total are both numbers, and swapping
  // them would go unnoticed by the compiler.
  audit_warning_copy: (picked: number, total: number, minimum: string, expected: number) =>
    `Esta orden tiene recolectados ${picked} productos de ${total}, pero la tienda pide al menos ${minimum} productos para continuar. (fill rate esperado, al menos ${expected}%)`,
  audit_warning_cta: 'Ir a la lista de productos',
  audit_warning_cancel: 'Entiendo, quiero continuar a caja',
  deleted: 'Eliminados',
  modified: 'Modificados',
  go_to_validate: 'Ir a validar',
  replacement_subtitle: 'Productos agregados durante la orden',
  products_founds: 'Productos encontrados',
  // The payment method is placed after "en" and before the full stop, in the middle of a sentence.
  // It should therefore be a lower case Spanish name without punctuation of its own: "efectivo"
  // gives "No olvides cobrar los productos adicionales en efectivo." An internal identifier for
  // the method would be shown to the user unchanged, because no translation takes place here.
  dont_forget_to_charge_for_additional_products_in: (method: string) =>
    `No olvides cobrar los productos adicionales en ${method}.`,

  // Review step
  the_barcode_sync_failed_do_you_want_to_try_again:
    'La sincronización del código de barras falló, ¿quieres intentar de nuevo?',
  // The detail may be a number, such as a status code, or a text, and either is turned into
  // characters by the template: 502 ends the question with "(502)". It is shown untranslated, so
  // it should be short and fit to be read by the user. The parentheses are always printed, so the
  // caller needs some value to pass even when the cause is unknown. The barcode failure text above
  // asks a similar question but has no place for a detail.
  upstream_error_retry: (detail: string | number) =>
    `El envío de la orden falló, quieres intentar nuevamente? (${detail})`,
  audit_notice_copy: 'Completaste el picking, pero la tienda nos pide pasar a Auditoría',
  audit_notice_cta: 'Ya pasé la auditoría.',
  audit_notice_cancel: 'Ir a mis pedidos',
  audit_schedule_title: 'Ups, algo salió mal',
  audit_schedule_copy:
    'La tienda nos pide volver al proceso de picking y revisar que todo esté bien.',
  audit_schedule_cta: 'Ir a la lista de picking',
  audit_waiting_title: 'Todo está bien',
  audit_waiting_copy:
    'El pedido está bien, solo debes esperar unos minutos más mientras la tienda lo procesa internamente.',
  audit_waiting_cta: 'Consultar estado',

  // Cashier
  errorConfirm: 'El proceso de confirmación de la tarea falló, ¿quieres intentar de nuevo?',
  goToTasks: 'Volver a las tareas',
  go_to_checkout: 'Ir a caja',
  start_delivery: 'Iniciar entrega',
  you_can_no_longer_modify_the_cart: 'Ya no podrás modificar el carrito',
  order_number: 'Número de orden',
  request_id: 'ID de solicitud',
  cashier: 'Caja',
  order_has_already_been_invoiced_ask_at_cashier: 'Esta orden ya fue facturada, pregunta en caja.',
  barcode_instruction1: 'Al pagar, pide en caja que escaneen este código como',
  barcode_instruction2: 'número de orden',
  barcode_instruction3: '(con pistola, no con la balanza)',
  select_cashier: 'Elegir caja',
  select_a_cashier: 'Selecciona una caja',
  write_the_cashier_number: 'Escribe el número de la caja',
  select_a_cashier_help:
    'Ingresa un número de máximo 2 dígitos que\ncorresponda al número de una de las cajas en tienda.',
  go_to_e_commerce_cashier: 'Ir a la caja de e-commerce.',
  change_cashier: 'Cambiar caja',
  validate: 'Validar',
  validate_order: 'Validar pedido',
  ask_the_cashier_for_the_verification_pin:
    'Pide en caja el PIN de verificación para validar la disponibilidad del pedido.',
  pin_has_not_been_entered: 'No ingresaste el PIN',
  type_the_verification_pin_to_continue: 'Escribe el PIN de verificación para continuar.',
  incorrect_pin: 'PIN incorrecto',
  please_try_again: 'Por favor intenta de nuevo.',
  // Also sent to the backend, as the reason why the task ends after too many wrong PINs
  order_is_not_available: 'El pedido no está disponible',
  this_order_has_been_cancelled_please_take_a_new_task:
    'Este pedido fue cancelado, por favor toma una nueva tarea.',

  // Orders picked in the client's own app. A row is recognised by its status text, so the texts
  // of the statuses, `completed` among them, must differ from one another.
  picking_completed: 'Picking completado',
  pending_delivery: 'Entrega pendiente',
  pending_evidence: 'Evidencia pendiente',
  without_starting: 'Sin iniciar',
  picking_in_progress: 'Picking en progreso',
  cancelled: 'Cancelado',
  items: 'Artículos',
  item: 'Artículo',
  order_options: 'Opciones del pedido',
  welcome_to_batching_bv_copy:
    '¡Completa dos pedidos por reserva!\n\nAhora puedes reservar dos pedidos al mismo tiempo, sin penalización ni cancelación por tiempo.',
  access_your_orders_easily: 'Entra fácilmente a tus pedidos',
  access_your_orders_easily_copy:
    'Desde aquí entras a cada uno de tus pedidos. Mientras tanto, los demás no se cancelarán.',
  order_status: 'Estado del pedido',
  order_status_copy: 'Revisa aquí cómo va cada uno de tus pedidos.',
  cancel_task: 'Cancela la tarea',
  cancel_task_copy: 'Si es necesario, puedes cancelar la tarea desde aquí.',
  finished_task: 'Tarea terminada',
  finished_task_copy: 'Este círculo te indica qué pedidos ya terminaste.',
  select_one_order_to_start_picking: 'Selecciona un pedido para iniciar el picking',

  // Order drawer
  do_you_have_issues: '¿Tienes problemas?',
  found_product: 'Encontraste el producto',
  check_carta_porte: 'Consultar carta porte',
  carta_porte_error_message: 'No pudimos mostrar la carta porte',

  // Cancelling a task
  questCancelled: '¡Cancelada!',
  cancelTaskTitle: 'Cancelar tarea',
  instructions: 'Instrucciones',
  bellvoCancellationInstructionsTitle: '¿Qué hago ahora?',
  bellvoCancellationInstructions1: '1. Ve al área de servicio a domicilio.',
  bellvoCancellationInstructions2: '2. Pide una hoja de pedido impresa.',
  bellvoCancellationInstructions3: '3. Termina el pedido manualmente con esa hoja.',
  bellvoCancellationInstructions4: '4. Vuelve a la tienda y pide que sellen la hoja de pedido.',
  bellvoCancellationInstructions5:
    '5. Toma una foto de la hoja y súbela como evidencia en la tarea.',
  reason_for_cancellation: 'Motivo de cancelación\nde la orden',
  // Both are sent to analytics verbatim
  for_order_problems: 'Por problemas con el pedido',
  for_personal_motives: 'Por motivos personales',
  are_you_sure_you_want_to_cancel_this_task: '¿Seguro que quieres cancelar esta tarea?',
  yes_cancel_task: 'Sí, cancelar tarea',
  you_could_be_reprimanded_if_you_frequently_cancel_tasks:
    'Podrías recibir una sanción si cancelas tareas con frecuencia.',
};
