/*
 * Supplies the Spanish wording for the profile area, from the menu and metrics to referrals,
 * account deletion and notifications, and builds the invitation messages that users share. A
 * factory function takes the app's store pages and returns the messages with those links already
 * inside. The main object calls it once, while the module loads, with the pages for MX, and
 * spreads the result among its own keys. The factory has to stay above the object, because a const
 * cannot be used before its declaration has run. Being exported, it can also produce the same
 * messages with other pages.
 */
import { type AppPages, appPages } from '../appPages';

/** Shared through messaging apps, which render text between asterisks in bold. */
export const invitations = ({ googlePlay, appStore }: AppPages) => ({
  // The code comes before the symbol here, whereas referralScreenTitle takes the symbol straight
  // after the currency. Three of the arguments are strings, so a wrong order compiles. With 100,
  // MXN, ABC1 and $ the second paragraph offers "$100 MXN" and shows ABC1 between asterisks. Those
  // asterisks must touch the code, since a space inside them can stop the bold from working. The
  // store links stay outside the asterisks so that none becomes part of an address. Joining with
  // two line breaks leaves a blank line between paragraphs.
  referralShareCodeMessage: (amount: number, currency: string, code: string, symbol: string) =>
    [
      '¡Ganemos dinero juntos! 🤑',
      `Empieza pronto a hacer tareas y gana ${symbol}${amount} ${currency} extra al registrarte con mi código: *${code}*`,
      '¿Qué debes hacer?',
      `1. *Descarga el app de Quorvi en Google Play:* ${googlePlay}`,
      `Si prefieres la App Store, descárgalo aquí: ${appStore}`,
      '2. *Abre el app y crea una cuenta.*',
      '3. Mientras creas tu cuenta te preguntaremos si alguien te refirió: *ingresa mi código.*',
      '4. Termina de crear tu cuenta. Al final tendrás *toda la información* para ganar tu bono.',
      'Si necesitas ayuda, escríbeme. *¡Hagámoslo juntos!* ✌',
    ].join('\n\n'),
  shareAppLinks: `¡Hola! Únete a Quorvi y gana dinero extra haciendo tareas en tiendas. Descarga el app y conoce más.\n\nApp Store: ${appStore}\nPlay Store: ${googlePlay}.`,
});

/**
 * A metric's texts are found by adding _title or _description to its name:
 * quest_submit_complete_rate leads to "% Revisiones aprobadas" through the first suffix. A new
 * metric therefore needs both keys, spelled exactly so. The training text
 * complete_mandatory_courses ends in a comma and a space because unlock_tasks completes the
 * sentence. The invitation messages are spread in after the referral texts, so an equal key
 * written above the spread would be replaced by them, and one written below would replace them.
 */
export const profile = {
  // Menu
  seeMyCourses: 'Mis cursos',
  seeMyDigitalID: 'Mi credencial digital',
  logout: 'Cerrar sesión',
  help_center: 'Centro de ayuda',
  checking_updates: 'Buscando actualizaciones...',
  downloading_update: 'Descargando actualización...',
  something_failed_with_update: 'Ups, algo falló con la actualización',
  you_are_checking_out_when_you_have_orders_in_progress:
    '¡No puedes hacer checkout cuando tienes pedidos en progreso!',
  about_this_app_version: 'Novedades de esta versión',
  data_privacy: 'Privacidad de datos',
  yourInfo: 'Tu información',

  // Metrics: the key of a title or a description begins with the name of the metric
  meaningOfYourMetrics: 'Qué significan tus métricas',
  quest_complete_before_delivery_window_end_time_rate_title: 'Entregas a tiempo',
  quest_complete_before_delivery_window_end_time_rate_description:
    'Tareas que completaste antes del fin de la ventana de entrega.',
  quest_complete_before_pickup_window_end_time_rate_title: 'A tiempo',
  quest_complete_before_pickup_window_end_time_rate_description:
    'Tareas de picking que completaste antes del fin de su ventana de entrega.',
  quest_reserve_start_rate_title: 'Asistencia a reservas',
  quest_reserve_start_rate_description: 'Reservas a las que asististe.',
  quest_start_abort_rate_title: 'Reservas abandonadas',
  quest_start_abort_rate_description: 'Reservas que empezaste y abandonaste.',
  quest_start_before_delivery_window_end_time_rate_title: 'Entregas iniciadas a tiempo',
  quest_start_before_delivery_window_end_time_rate_description:
    'Entregas que iniciaste antes del fin de la ventana de entrega.',
  quest_start_before_pickup_window_end_time_rate_title: 'Picking iniciado a tiempo',
  quest_start_before_pickup_window_end_time_rate_description:
    'Tareas que iniciaste antes del fin de la ventana de recolección.',
  quest_start_soft_reject_rate_title: 'Tareas devueltas',
  quest_start_soft_reject_rate_description:
    'Pedidos que te devolvimos para corregir durante la revisión.',
  quest_start_submit_rate_title: '% Tareas revisadas',
  quest_start_submit_rate_description:
    'Tareas que enviaste a revisión en comparación con las que iniciaste.',
  quest_submit_before_delivery_window_end_time_rate_title: 'Revisiones a tiempo',
  quest_submit_before_delivery_window_end_time_rate_description:
    'Tareas que enviaste a revisión antes del fin de la ventana de entrega.',
  quest_submit_before_pickup_window_end_time_rate_title: 'Revisiones de picking a tiempo',
  quest_submit_before_pickup_window_end_time_rate_description:
    'Tareas que enviaste a revisión antes del fin de la ventana de recolección.',
  quest_submit_complete_rate_title: '% Revisiones aprobadas',
  quest_submit_complete_rate_description:
    'Tareas completadas en comparación con las que enviaste a revisión.',

  // Digital ID
  credentialValidUntil: 'Credencial\nválida hasta el',
  digitalID: 'CREDENCIAL DIGITAL',
  forStoreAccess: 'PARA ACCESO A TIENDAS',
  digitalIdDisclaimer:
    'Esta credencial es personal e intransferible y acredita a la persona indicada en ella como contratista independiente. No acredita a su portador como empleado de Quorvi ni de la empresa para la que se realiza el servicio. Quorvi no se hace responsable del mal uso de esta credencial.',
  permissionsTitle: 'Para guardar tu credencial, permite que el app acceda a tus fotos.',
  curp: 'CURP',

  // Profile update
  enterGender: 'Género',
  emptyGender: 'Selecciona tu género',
  male: 'Masculino',
  female: 'Femenino',
  invalidCurp: 'Ingresa una CURP válida',
  updateData: 'Actualizar datos',
  updateDataSuccess: 'Tus datos se actualizaron con éxito',
  updateDataFail: 'No pudimos actualizar tus datos. Inténtalo de nuevo',
  surname: 'Apellido Paterno',
  motherMaidenName: 'Apellido Materno',

  // Trainings
  you_can_complete_tasks: '¡Ya puedes realizar tareas! ',
  complete_mandatory_courses: 'Completa tus entrenamientos obligatorios, ',
  complete_optional_courses: 'Completa también tus cursos opcionales.',
  unlock_tasks: 'y desbloquea más tareas.',
  no_courses_available: 'No hay cursos disponibles por ahora',
  no_courses_assigned: 'No tienes cursos asignados',
  optional: 'Opcional',
  complete_courses: 'Completa los cursos de cada marca para hacer sus tareas',
  categories: 'Categorías',
  search_by_brand: 'Busca por marca',

  // Referrals
  referralButton: 'Invita a tus amigos',
  referralShareTitle: 'Comparte tu código',
  // The printed order differs from the argument order: 50, MXN and $ give "gana desde $50 MXN por
  // cada amigo". The amount is inserted without formatting, so 1500 appears as 1500, with no
  // thousands separator.
  referralScreenTitle: (amount: number, currency: string, symbol: string) =>
    `Comparte tu código y gana desde ${symbol}${amount} ${currency} por cada amigo que invites`,
  referralScreenText: 'Tu amigo también ganará un extra si se registra con tu código.',
  referralHowItWorksButton: '¿Cómo funciona?',
  // The number of tasks goes first and the reward second. Both are numbers, so the compiler does
  // not notice a swap. With 5, 200, MXN and $ it reads "Completa 5 tareas y ganarás desde $200 MXN
  // extra gracias a tu amigo."
  referredScreenTitle: (tasks: number, amount: number, currency: string, symbol: string) =>
    `Completa ${tasks} tareas y ganarás desde ${symbol}${amount} ${currency} extra gracias a tu amigo.`,
  referredScreenHowItWorks: '¿Cómo funciona?',
  referredScreenTimeToCompleteGoal: 'Tiempo para cumplir tu meta',
  // Expects whole days: 7 gives "7 días", but 2.5 would print "2.5 días", so a remaining time has
  // to be rounded before the call. The plural is fixed.
  referredScreenDays: (days: number) => `${days} días`,
  referredScreenYourProgress: 'Tu progreso',
  // Progress comes first and the goal second, so 3 and 5 give "Llevas 3 / 5 tareas". Nothing caps
  // the first number: a sixth task would show "6 / 5" unless the caller limits it.
  referredScreenTasksProgress: (approved: number, needed: number) =>
    `Llevas ${approved} / ${needed} tareas`,
  referredWantToRefeerTitle: '¿Quieres tu propio código?',
  // The closing "consíguelo" refers to the code named in the title just above, so the text depends
  // on being shown under that title. With 5 it asks for at least 5 tasks.
  referredWantToRefeerText: (tasks: number) =>
    `Anímate a completar al menos ${tasks} tareas y consíguelo.`,
  referralShareCodeButton: 'Compartir mi código',
  referralProgramCommingSoon: '¡Muy pronto podrás ganar por invitar a tus amigos!',
  inviteToDownload: 'Compartir el app',
  inviteYourFriends: '¡Invita a tus amigos a\nunirse a Quorvi!',
  takeIntoConsideration: 'Ten en cuenta',
  noActiveCampaigns: 'Por ahora no hay campañas activas que den un bono por invitar.',
  ...invitations(appPages('MX')),

  // Privacy and account deletion
  data_privacy_message: (helpCenter: string) =>
    `Comuníquese con nosotros a través del "${helpCenter}" para resolver sus preguntas y consultas sobre la privacidad de datos, incluida la eliminación de cuentas/datos`,
  deleteAccountButton: 'Eliminar mi cuenta',
  deleteAccountTitle: '¿Quieres eliminar tu cuenta?',
  deleteAccountMessage:
    'Ya no podrás entrar al app con ella. Si tienes saldo, retíralo antes de eliminarla.',
  deleteAccountError:
    'Hubo un error al eliminar tu cuenta.\nPor favor, inténtalo de nuevo más tarde.',
  deleteAccountConfirmTitle: 'Cuenta eliminada',
  deleteAccountConfirmMessage: 'Eliminamos tu cuenta y cerraremos tu sesión.',

  // Notifications
  emptyNotices: 'Aquí aparecerán notificaciones con información para ti',
  task_approved: 'Tarea aprobada',
  task_rejected: 'Tarea rechazada',
  attempts: 'intentos',
  task_received: 'Tarea recibida',
  resend: 'Reenviar',
  sorry_this_task_is_no_longer_available: 'Lo sentimos, esta tarea ya no está disponible',
};
