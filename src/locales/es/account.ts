/** Phone login, account gate and the dialogs after login. */
export const account = {
  // Phone login. The terms line is concatenated from fragments and links, spaces included.
  termsText: 'Acepto los ',
  personalDataTransfer: 'la Transferencia de Datos Personales',
  and: ' y ',
  comma: ', ',
  enterPhone: 'Ingresa tu número de teléfono',
  wrongPhoneMessage: 'Ingresa un número de teléfono válido',
  resendCode: 'Reenviar código',
  enterVerificationCode: 'Ingresa el código',
  verificationCodeTitle: 'Te enviamos un código por SMS al número',
  verificationCodeNoValid: 'El código debe tener 4 dígitos',
  verificationCodeWrong: 'El código es incorrecto, revísalo e inténtalo de nuevo',
  verificationCodeEmpty: 'Ingresa el código que te enviamos',
  tutorialTitle1: 'Gana dinero a tu ritmo',
  tutorialMessage1: 'Alistando o entregando pedidos',
  tutorialTitle2: 'Alista o empaca',
  tutorialMessage2: 'En distintos puntos de la ciudad',
  tutorialTitle3: 'Entrega pedidos',
  tutorialMessage3: 'con tu carro, moto o van',
  tutorialTitle4: 'Pagos diarios',
  tutorialMessage4: 'Más horas conectado, mayor ganancia',
  enter_country_name: 'Escribe el nombre del país',

  // Welcome after registration, concatenated from fragments and links
  startRegister: 'Comenzamos tu registro también\nen Rendalo, para finalizarlo,\ningresa a ',
  registerUserFromYourPC: ' desde tu computadora',
  thereWas: 'Hubo un ',
  contactUs: ' para darte de alta en\n Rendalo contáctanos a través de\n Whatsapp ',
  sendUsMessage: ' o mándanos un mensaje directo en\n',
  getStarted: 'Comenzar',
  welcomeTitle: 'Bienvenido Quorviro',
  welcomeMessage: 'Elige el lugar donde quieres hacer tareas y empieza a ganar dinero.',

  // Account gate and notices after login
  your_reservation_has_been_cancelled: 'Tu reserva fue cancelada',
  doubleLogin: 'Iniciaste sesión en otro dispositivo, por eso cerraremos la sesión en este.',
  accountBlockedTitle: 'Tu cuenta está bloqueada',
  accountBlockedMessage:
    'Incumpliste los términos y condiciones de la plataforma.\nSi crees que es un error, contáctanos.',
  please_checkin_once_again: 'Por favor haz checkin una vez más',
  mocked_gps_title: 'Acceso no permitido',
  mocked_gps_message:
    'Tienes una o mas apps que simulan la ubicación de tu celular. No es permitido utilizar el app de Quorvi en estas condiciones.',

  // Confirming a deep link that did not come from a notification
  link_asks: '¿Quieres hacer lo que pide este enlace?',
  link_checkin_fallback: 'Durante 8 horas harás checkin sin que revisemos tu ubicación.',
  link_geolocation_fallback:
    'Durante 15 minutos podrás marcar una entrega aunque estés lejos del destino.',
  link_supervise_store: (storeId: string | number) => `Supervisarás la tienda ${storeId}.`,
  link_modify_product: 'Cambiará la respuesta de un producto de tu pedido.',
  link_checkout: 'Harás checkout de tu tienda.',

  // Personal data: validation errors. An empty string would mean that the field is valid.
  signupErrorPhoneInvalid: 'Por favor, ingresa un número de teléfono válido',
  signupErrorFriendCodeInvalid: 'Por favor, ingresa un código válido',
  emptyPhone: 'Debes ingresar tu número de teléfono',
  wrongEmail: 'El formato es incorrecto',
  emptyEmail: 'Debes ingresar tu correo electrónico',
  wrongBirthday: 'Debes ser mayor de edad para realizar tareas',
  emptyInput: 'Debes responder esta pregunta para continuar',
  emptyName: 'Debes ingresar tu nombre',
  emptyLastName1: 'Debes ingresar tu apellido paterno',
  emptyLastName2: 'Debes ingresar tu apellido materno',
  emptyDocumentID: 'Debes ingresar tu número de identificación',
  rutInputSignupEmpty: 'Debes ingresar tu RUT',
  rutInputSignupCharactersError: 'Tu RUT debe ser de tipo 1234567-1',
  rutInputSignupFormatError: 'El dígito verificador de tu RUT no es correcto',
  addressInputSignupCharactersError: 'No puedes incluir caracteres especiales',
  addressInputSignupEmpty: 'Debes ingresar tu dirección',
  signupDocumentTypeError: 'Selecciona tu tipo de documento',
  signupDocumentNumberError: 'Ingresa un número válido',
  signupCurpError: 'Ingresa una CURP válida',
  signupRFCNumberError: 'Ingresa un RFC válido',
  signupErrorCep: 'Por favor ingresa el número en este formato: xxxxx-xxx',
  cpfFormatError: 'Por favor ingrese el número en este formato: xxx.xxx.xxx-xx',

  // Personal data: labels
  email: 'Correo electrónico',
  birthday: 'Fecha de nacimiento',
  names: 'Nombre(s)',
  signupRFCNumber: 'RFC',

  // App version
  updateTitle: 'Actualiza tu app',
  updateRecommended:
    'Hay una nueva versión del app. Actualiza para disfrutar de nuevas funciones y mejoras',
  updateRequired: 'Tienes una versión anterior del app. Actualízala para seguir ganando dinero',
  upgrade: 'Actualizar',
  notNow: 'Ahora no',
  upgradeForcedTitle: 'No puedes hacer checkin en este momento',
  upgradeForcedMessage:
    'Para realizar tareas en la tienda que registraste, es obligatorio que actualices el app.',
  upgradeRecommendedTitle: 'Actualiza tu app',
  upgradeRecommendedMessage:
    'Para realizar tareas en la tienda que registraste, te recomendamos actualizar el app y así evitar posibles fallas.',

  // Dialogs after login
  updated_privacy_policy_title: 'Actualizamos nuestras políticas',
  updated_privacy_policy_message_pdt: 'Conoce cómo transferimos tus datos en la',
  updated_privacy_policy_link_pdt: 'Transferencia de Datos Personales',
  updated_privacy_policy_message_pp: 'y cómo los cuidamos en la',
  updated_privacy_policy_link_pp: 'Política de Privacidad',
  updated_privacy_policy_cta: 'Acepto',
  referralModalText: (amount: number | string, currencyCode: string, currencySymbol: string) =>
    `Comparte tu código y gana desde ${currencySymbol}${amount} ${currencyCode} por cada amigo que invites a realizar tareas`,
  referralModalTitle: '¡Invita a tus amigos y gana!',
  referralModalShareButton: 'Compartir código',
  referralModalHowItWorksButton: '¿Cómo funciona?',
  referredModalTitle: '¡Qué bueno tenerte aquí!',
  referredModalText: (referrer: string) =>
    `Sabemos que has llegado hasta aquí gracias a ${referrer} y juntos podrán empezar a ganar dinero extra.`,
  referredModalLearnAndWin: 'Conoce cómo funciona y gana invitando a más amigos',
  referredModalReferralPlan: 'Ver plan de referidos',
  referralCodeSuccesfullyCopied: 'Código copiado',
};
