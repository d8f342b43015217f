/**
 * Supplies the Spanish wording for registration, from identity, pictures and referral code to the
 * training and its rewards. Fixed texts are strings, while entries that mention a reward or a name
 * are functions. The reward functions write the dollar sign themselves and take only the number,
 * unlike the referral texts of the profile, which receive a symbol and a currency. Some figures
 * are written into fixed strings, such as the $300 of the closing message, and do not follow those
 * arguments. The condition of two finished tasks before a withdrawal is worded in three separate
 * entries, which have to change together.
 */
export const signup = {
  // Layout of the first flow
  signupTitle: 'Registro',
  signupExitTitle: '¿Quieres salir del registro?',
  signupExitMessage: 'Cerraremos tu sesión y podrás continuar con tu registro en otro momento.',
  signupExitCancel: 'Cancelar',
  signupExitConfirm: 'Salir',

  // Identity and pictures
  documentID: 'Número de Documento de Identidad',
  documentFrontPicture: 'Foto del frente de tu documento de identidad',
  emptyDocumentFrontPicture: 'Debes agregar la foto del frente de tu documento',
  documentBackPicture: 'Foto de la parte de atrás de tu documento de identidad',
  emptyDocumentBackPicture: 'Debes agregar la foto de la parte de atrás de tu documento',
  selfiePicture: 'Selfie sosteniendo tu documento de identidad',
  emptySelfiePicture: 'Debes agregar tu selfie con el documento',
  rutInputSignup: 'RUT',
  addressInputSignup: 'Dirección',

  // Place, source and referral code
  signupPickState: 'Indica tu estado',
  signupPickYourCity: 'Indica tu municipio/alcaldía',
  signupHowFoundOut: '¿Cómo te enteraste de Quorvi?',
  signupFriendPhone: '¿Alguien te refirió o tienes un código?',
  signupFriendCodePlaceholder: 'Ingresa el código',
  signupErrorState: 'Debes seleccionar un estado',
  signupErrorCity: 'Debes seleccionar un municipio/alcaldía',
  signupErrorOption: 'Por favor, selecciona una opción',
  referralErrorMinAmountTasks:
    'Quien te compartió este código aún no completa las tareas necesarias para referir',
  referralMaxAmountReferrals: 'Este código ya llegó al máximo de personas referidas',
  referralNotFound: 'No encontramos este código. Revísalo e inténtalo de nuevo',
  userAlreadyRegistered:
    '¡Hola Quorviro! Ya existe una cuenta registrada en este dispositivo. Si necesitas ayuda, entra al centro de ayuda en nuestro sitio web.',

  // Task types
  signupFinish: 'Finalizar',
  kindOfTasksToDo: '¿Qué tipo de tareas quieres hacer?',

  // Welcome
  lastname: 'Apellidos',
  signupWelcomeMessage: 'Cuéntanos un poco de ti para empezar',
  signupTypeOfCar: '¿Qué vehículo tienes?',
  typeOfVehicleCar: '🚘 Carro (la mejor opción)',
  typeOfVehicleMoto: '🛵 Moto',
  typeOfVehicleVan: '🚛 Camioneta',
  typeOfVehicleNone: 'No tengo vehículo',
  selectVehicleType: 'Selecciona tu tipo de vehículo',
  signupHeaderTitle: 'Únete a Quorvi',
  signupFriendPhoneCaption: 'Si no tienes un código, deja este espacio vacío',

  // What the work is
  signupInfoTitle: '¿Qué hace un Quorviro?',
  signupInfoText: 'Hace tareas en tiendas cercanas, en los horarios que elige.',
  signupInfoSubtitle: 'Hay dos formas de ganar dinero:',
  signupInfoOptionShopper: 'Shopper',
  signupInfoOptionDelivery: 'Delivery',
  signupInfoOptionShopperDescription:
    'Eliges los productos del pedido en la tienda y se los llevas al cliente.',
  signupInfoOptionDeliveryDescription:
    'Recoges en la tienda el pedido ya preparado y se lo llevas al cliente.',
  signupInfoPromotion: 'Como quorviro puedes ganar 🚀 ',
  signupInfoPromotionSecond: 'haciendo tareas en tiendas',
  signupFrom: 'más de',
  signupInfoPromotionValue: '$8.000',
  signupInfoPromotionPeriodicy: 'semanal',
  signupInfoScreenCTA: '¡Empecemos!',

  // Steps and headers
  signupIdentityTitle: 'Identidad',
  signupPicturesTitle: 'Fotos',
  signupTrainingTitle: 'Entrenamiento',
  signupIdentityHeaderTitle: 'Confirma tu identidad',
  signupPicturesHeaderTitle: 'Agrega tus fotos',
  signupTrainingHeaderTitle: 'Completa tu entrenamiento',

  // Documents
  signupSelectPlaceholder: 'Selecciona una opción',
  signupDocumentType: 'Tipo de documento',
  signupDocumentNumber: 'Número de documento',
  signupDocumentNumberPlaceholder: 'Ingresa el número',
  signupRFCNumberPlaceholder: 'Ingresa RFC',
  signupAcademicLevel: 'Nivel de estudios',
  signupAcademicLevelError: 'Selecciona tu nivel de estudios',

  // Help
  signupFooterQuestion: '¿Preguntas?',
  signupFooterQuestionAction: 'Chatea con nosotros',
  signupFooterQuestionMessage: 'Hola! Necesito ayuda',

  // Training
  signupTrainingInfoTitle: (amount: number) =>
    `Gana tus primeros $${amount} completando tu entrenamiento`,
  // The amount is for one course, not for the set: 50 promises $50 for each of 4 courses, 200
  // altogether. The number of courses is part of the text, so offering more or fewer means editing
  // it. In the template the first dollar sign is printed and the second opens the placeholder.
  signupTrainingStep1: (amount: number) =>
    `Completa 4 cursos online, te pagamos $${amount} por cada uno`,
  signupTrainingStep2: 'Elige la tienda en la que quieres practicar',
  // This amount is the reward for learning in the store and is separate from the payment per
  // online course in the first step. Passing 100 ends the sentence with "obtendrás $100".
  signupTrainingStep3: (amount: number) =>
    `Aprenderás a hacer tareas en tienda en un curso y obtendrás $${amount}`,
  // Reads as a single sum for the courses together. Nothing is added up here, so with four courses
  // at 50 each the caller has to pass 200.
  signupTrainingScreenTitle: (amount: number) => `Gana $${amount} completando los cursos`,
  signupTrainingScreenText:
    'Solo podrás retirar tu dinero una vez termines al menos dos tareas en tienda. ',
  signupTrainingInStore: 'Entrenamiento en tienda',
  onlineCurse: 'CURSO EN LÍNEA',
  classroomCurse: 'CURSO PRESENCIAL',
  onlineCursePending: 'PENDIENTE',
  onlineCurseCompleted: 'COMPLETADO',
  // The plus sign is fixed text and marks money already earned, so 50 gives "+$50". The number
  // should be positive, as a negative one would print both signs.
  onlineCurseRewardGained: (amount: number) => `+$${amount}`,
  // Uses the present tense for a reward still to be earned: 50 gives "Ganas $50".
  onlineCurseReward: (amount: number) => `Ganas $${amount}`,
  // Covers the training in the store only. The copy below adds that the money can be withdrawn
  // after two completed tasks, so the title should not be shown without it.
  signupFinishedModalTitle: (amount: number) => `Ganaste $${amount} por el entrenamiento en tienda`,
  signupFinishedModalCopy: 'Podrás retirar tu dinero cuando completes al menos dos tareas.',
  goToSelectStore: 'Elegir tienda',

  // Training finished
  downloadItHere: 'Descárgala aquí',
  // The line break sets "Genial" on a line of its own, so the display has to respect it. The name
  // is inserted as received: "Ana" ends the second line with "Ana!", and a full name would
  // lengthen the heading.
  signupTrainingFinishedTitle: (name: string) => `Genial\nEres un Quorviro, ${name}!`,
  signupTrainingFinishedCopy:
    'Empieza a hacer tus primeras tareas. Para retirar los $300 que ganaste en tu registro debes terminar al menos 2 tareas reales.',
  toStart: 'Para empezar',
  signupTrainingFinishedCopy1: 'Elige en el app la tienda en la que quieres hacer tareas.',
  signupTrainingFinishedCopy2: 'Ve siempre de negro y con tu identificación a la mano.',
  signupTrainingFinishedCopy3: 'Muestra tu credencial para entrar a la tienda:',
  signupTrainingFinishedCopy4:
    'En tu WhatsApp tienes el número de tu líder y el grupo de tu tienda.',
  signupTrainingFinishedCopy5: 'Instala Caminel, el app para entregar los pedidos:',
  downloadLink: 'Descargar el app',
  great: '¡Genial!',

  // Store of the training
  goToStore: 'Ir a la tienda',
};
