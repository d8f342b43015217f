export const delivery = {
  // Delivery map
  arrived_destination: 'Llegué a destino',
  due_delivery_time: 'Hora máx. De entrega: ',
  your_location: 'Tu ubicación',
  pickup_the_order_at: 'Recoge el pedido: ',
  you_must_be_located_at_the_store_address_to_continue_with_the_order:
    'Debes estar en la dirección de la tienda para continuar con el pedido.',
  arrived_at_the_store: 'Llegué a la tienda',
  see_full_route: 'Ver ruta completa',
  back_to_store: 'Volver a la tienda',
  returned_order: 'Pedido devuelto',
  full_route_instructions: 'Conoce tu ruta completa',
  full_route_instructions_copy: 'Aquí puedes ver todas tus entregas y cambiar su orden.',
  carta_porte_tooltip: 'En este menú puedes consultar la carta porte de tu pedido.',
  geofence_tooltip_title: 'Marca tu llegada',
  geofence_tooltip_body: 'Presiona este botón cuando estés en la dirección de entrega.',
  updated: 'Actualizada',
  incorrect: 'Incorrecta',

  // Warnings of the delivery map
  geofence_warning_not_closed_title: 'No marcaste tu llegada a destino',
  geofence_warning_not_closed_body: 'Cuéntanos por qué y continúa para completar la tarea.',
  geofence_warning_far_title: 'Aún estás lejos del destino',
  geofence_warning_far_title_question: '¿Aún estás lejos del destino?',
  geofence_warning_far_navigation:
    'Si ya estás en el destino, presiona primero el botón “navegar”.',
  geofence_warning_far_confirmation_allow:
    '¿Seguro que quieres cerrar la orden lejos del destino? Puedes estar infringiendo los términos y condiciones.',
  continue_away_from_destination: 'Continuar lejos del destino',
  geofence_warning_far_confirmation:
    'Recuerda que solo podrás marcar llegué a destino cerca a la dirección de entrega.\n¿Es un error? Repórtalo por soporte.',
  warning_confirm_address_title: 'Por favor confirma la dirección',
  warning_confirm_address_body:
    'Para confirmar la dirección coloca el pin en la ubicación correcta de la casa del cliente.',
  confirm_address: 'Confirmar dirección',
  verificationPin: 'PIN de verificación',
  to_deliver_this_order_you_are_required_to_enter_the_PIN_that_the_customer_receives:
    'Para entregar este pedido debes ingresar el PIN que recibe el cliente.',

  // Early arrivals
  fastTrackTitleModal: 'Parece que llegaste muy pronto',
  fastTrackBodyModal:
    'Tu tiempo de llegada fue inusual y generó una alerta. Presiona “NAVEGAR” cuando inicies la ruta para que tu tiempo de entrega cuente.',
  fastTrackTitleReachedLimitModal: 'Llegaste al máximo de alertas',
  fastTrackBodyReachedLimitModal: (limit: number) =>
    `Has entregado ${limit} pedidos en tiempos muy cortos según la distancia. Este comportamiento infringe los términos y condiciones y puede resultar en el cancelamiento del registro.`,
  fastTrackTitlePassReachedLimitModal: 'Superaste el número máximo de alertas',
  fastTrackBodyPassReachedLimitModal:
    'Estamos revisando tu registro porque varios de tus pedidos se entregaron en tiempos muy cortos según la distancia.',
  fastTrackAlertText: (current: number, total: number) => `ALERTA ${current}/${total}`,
  fastTrackInRevision: 'EN REVISIÓN',

  // Full route
  you_can_reorder_the_route_as_you_prefer: 'Puedes reordenar la ruta como prefieras',
  see_products: 'Ver productos',
  suggested_route: 'Ruta sugerida',
  suggested_route_copy: 'Este es el orden que te recomendamos para entregar más rápido.',
  customize_your_route: 'Personaliza tu ruta',
  customize_your_route_copy: 'Arrastra desde aquí para cambiar el orden de tus entregas.',

  // Call and navigation
  remember_the_customers_name_is: 'Recuerda, el nombre del cliente es:',
  calling: 'Llamando...',
  who_do_you_want_to_call: '¿A quién quieres llamar?',
  select_your_favorite: 'Elige cómo quieres navegar',

  // Pickup at the store
  payment_type: 'Tipo de pago',
  deliver_to: 'Entregar a',
  call: 'Llamar',
  pickup_order: 'Recoger pedido',
  comments_from_: 'Comentarios de ',
  i_already_have_the_order: 'Ya tengo el pedido',
  pick_up_the_product_in_store: 'Recoge el producto en tienda',
  unit: 'Unidad',
  verify_that_the_terminal_has_at_least_50_battery:
    'Verifica que la terminal tenga\nal menos 50% de batería.',
  identifies_orders: 'Identifica los pedidos',
  identifies_orders_copy: 'Toca el nombre de cada cliente para ver los datos de su pedido.',
  pick_up_orders: 'Recoge los pedidos',
  pick_up_orders_copy: 'Marca “Ya tengo el pedido” con cada uno de los clientes para continuar.',
  oh_no_more_tasks_toast_title: 'No podemos asignarte más tareas',
  oh_no_more_tasks_toast_text:
    'Para cumplir con la hora de entrega de los pedidos debes iniciar la ruta en este momento.',
  delivery_modal_title: 'Aún puedes esperar más pedidos',
  delivery_modal_text:
    'Si continúas ya no recibirás más pedidos en esta ruta. ¿Seguro que quieres iniciar?',
  delivery_modal_iniciar: 'Iniciar ruta',
  delivery_modal_volver: 'Volver',
  batch_modal_title: 'Creamos una ruta',
  batch_modal_text:
    'Agrupamos las tareas para optimizar tu ruta de entrega\n\nLa ganancia final es el cálculo de todas las tareas de la ruta.',
  batch_modal_button: 'Entendido',
  batch_total_value_toast_title: 'Tarea agregada',
  batch_total_value_toast_text: (count: number, total: string) =>
    `Ahora tienes una ruta de ${count} tareas con una ganancia total de ${total}`,
  this_order_contains: 'Este pedido contiene',

  // At the customer's door
  proceed_to_signature: 'Continuar a la firma',
  deliver_order: 'Entregar pedido',
  delivery_address: 'Dirección de entrega',
  enter_pin: 'Ingresar PIN',
  correct_address: 'Corregir dirección',
  delivery_instructions: 'Instrucciones de entrega',

  // Steps of the delivery
  try_again: 'Intentar de nuevo',
  pickup_in: 'Recoger en',
  go_to_store: 'Ve a la tienda',
  order_collected: 'Pedido recogido',
  destination: 'Destino',
  head_to_your_destination: 'Dirígete a tu destino',
  see_address: 'Ver dirección',
  go_to_signature: 'Ir a la firma',
  head_to_the_store_to_complete_the_task: 'Dirígete a la tienda para completar la tarea.',
  finalize_order: 'Finalizar pedido',
  go_to_the_order_supervisor_to_finish_the_task:
    'Acércate al supervisor de pedidos para terminar la tarea.',
  reattempts_to: 'Entrega a',

  // Signature
  clear: 'Limpiar',

  // The customer's PIN
  correct_pin: 'PIN correcto',
  continue_to_complete_the_evidences: 'Continúa para completar las evidencias.',
  confirm_pin: 'Confirmar PIN',
  resend_pin_to_customer: 'Reenviar PIN al cliente',
  problems_with_the_PIN: '¿Problemas con el PIN?',
  generate_a_new_PIN_to_send_to_the_customer_to_continue_with_your_order:
    'Genera un nuevo PIN para enviárselo al cliente y continuar con tu pedido.',
  you_can_generate_up_to_2_new_PIN_submissions_to_the_customer:
    'Puedes generar hasta 2 nuevos envíos del PIN al cliente.',
  wait_one_minute_while_the_customer_receives_the_PIN:
    'Espera un minuto mientras el cliente recibe el PIN.',
  pin_instructions_1: 'Pídele al cliente el PIN de verificación e ingrésalo aquí.',
  pin_instructions_2: 'Confirma el PIN para continuar con la entrega.',
  pin_instructions_3: 'Si el cliente no tiene el PIN, puedes reenviárselo.',
  pin_instructions_4: 'Si no puedes ingresar el PIN, pide ayuda a soporte.',
  problems_with_pin: '¿Tienes problemas con el PIN?',
  enter_the_verification_PIN_sent_to_the_customers_cell_phone_to_continue:
    'Ingresa el PIN de verificación que enviamos al celular del cliente para continuar.',
  in: 'En',
  sec: (seconds: number) => `${seconds} seg.`,
  you_will_be_able_to_resend_the_PIN: 'podrás reenviar el PIN.',
  pin_expired: 'PIN vencido',
  you_must_resend_a_new_PIN: 'Debes reenviar un nuevo PIN.',
  too_many_failed_attempts: 'Demasiados intentos fallidos',
  you_have_exceeded_the_attempts_to_enter_the_number_resend_a_new_PIN:
    'Superaste los intentos para ingresar el número. Reenvía un nuevo PIN.',
  pin_blocked: 'PIN bloqueado',
  you_exceeded_the_maximum_number_of_attempts_to_verify_the_PIN:
    'Superaste el número máximo de intentos para verificar el PIN.',
  excessive_resending: 'Demasiados reenvíos',
  you_exceeded_the_maximum_number_of_PIN_resendings_you_must_request_a_new_one_from_support:
    'Superaste el número máximo de reenvíos del PIN. Debes pedir uno nuevo a soporte.',
  pin_sent: 'PIN enviado',
  enter_the_new_PIN_sent_to_the_customer: 'Ingresa el nuevo PIN que enviamos al cliente.',
  first_try_resending_a_new_PIN_to_the_customer:
    'Primero intenta reenviar un nuevo PIN al cliente.',
  login_via_the_go_to_support_button_to_request_a_new_PIN_internally:
    'Ingresa a través del botón <b>Ir a Soporte</b> para solicitar un nuevo PIN internamente.',
  photo_of_the_facade_and_purchase_ticket: 'Foto de la fachada y del ticket de compra',
  go_to_support: 'Ir a Soporte',
  remember_support_will_ask_you: 'Recuerda que soporte te pedirá:',
  id_copied: 'ID copiado',
  copy: 'Copiar',

  // Problems, new attempts and the return to the store
  remember_to_ask: 'Recuerda pedir en la tienda la evidencia de que completaste la tarea.',
  return_order: 'Devolver pedido',
  solved_problem: 'Ya resolví el problema',
  are_you_ready_to_go_back_to_the_store: '¿Todo listo para volver a la tienda?',
  you_must_take_the_order_back_to_the_store_where_you_picked_it_up:
    'Debes llevar el pedido de regreso a la tienda donde lo recogiste.',
  yes_go_to_store: 'Sí, ir a la tienda',
  latest_recommendations: 'Últimas recomendaciones',
  reattempts_evidence: (attempt: number) => `Finalizar intento (${attempt})`,
  reattempts_modal_confirm_title: (attempt: number) =>
    `¿Quieres finalizar el intento (${attempt})? `,
  reattempts_modal_confirm_body: (left: number) =>
    `Tendrás que intentarlo ${left} ${left > 1 ? 'veces' : 'vez'} más antes de finalizar tu ruta.`,
  yes_finish: 'Sí, finalizar',
  reattempts_warning: (perDay: number) =>
    `<b>Recuerda:</b> Debes intentar <b>${perDay} ${perDay > 1 ? 'veces' : 'vez'}</b> el mismo día antes de devolver la orden.`,
  reattempt_upload_title: 'Debes subir la evidencia del intento de entrega.',

  // Arrival away from the customer, wrong addresses
  geofence_screen_not_closed_title: 'Marcaste tu llegada a destino lejos del cliente',
  correct_address_instructions: 'Busca la dirección',
  correct_address_instructions_copy: 'Escribe aquí la dirección correcta del cliente.',
  correct_delivery_address: 'Corrige la dirección de entrega',
  places_the_pin_in_the_correct_address:
    'Coloca el pin en la dirección correcta y entrega el pedido.',
  correct_and_navigate: 'Corregir y navegar',
  correct_and_deliver: 'Corregir y entregar',
  unprocessable_entity:
    'La ubicación ingresada incumple con los límites establecidos de la tienda. Intenta de nuevo.',
  selected_location: 'Ubicación seleccionada',

  // Orders picked in the client's own app
  cancel_order: 'Cancelar orden',
};
