export const onboarding = {
  // Welcome video
  signupWelcomeTitle: (name: string) => `Hola, ${name || 'Quorviro'}`,
  iWantToJoin: 'Quiero unirme',

  // Registration
  register: 'Inscripción',
  onboardingRegisterTitle: '1. Inscripción',
  chooseYourUserType: 'Elige tu perfil',

  // Identity
  vehiclePlate: 'Placa',
  vehiclePlateType: 'Tipo de placa',
  hasVaccinationCard: '¿Tienes carné de vacunación?',
  signupCEPNumber: 'Código postal',
  evenPlate: 'Par',
  oddPlate: 'Impar',
  whitePlate: 'Blanca',
  signupErrorPlateNumber: 'Este número no es válido',
  signupErrorPlateNumberExists: 'Este vehículo ya está registrado',
  signupErrorDocumentNumberExists: 'Este número de documento ya está registrado',

  // Photos of the documents
  vehiclePicture: 'Sube una foto de tu vehículo',
  driverLicensePicture: 'Sube una foto de tu licencia de conducir',
  propertieCardPicture: 'Sube una foto de tu tarjeta de propiedad',
  ensurancePicture: 'Sube una foto de tu seguro',
  circulationPermitPicture: 'Sube una foto de tu permiso de circulación',
  vaccinationCardPicture: 'Sube una foto de tu carné de vacunación',
  emptyDocumentError: 'Debes agregar esta foto',
  imageNoUploadedError: 'No pudimos subir esta foto. Inténtalo de nuevo',
  rtvPicture: 'Sube una foto de tu revisión técnica vehicular (RTV)',
  marchamoPicture: 'Sube una foto de tu marchamo',
  emptyDocumentEndDate: 'Ingresa una fecha de vencimiento que aún no haya pasado',
  documentEndDate: 'Fecha de vencimiento de tu documento',
  licenseEndDate: 'Fecha de vencimiento de tu licencia',
  selfieHelper: 'Tu cara y los datos de tu documento deben verse con claridad',

  // Documents completed
  documentsCompleted: 'INSCRIPCIÓN COMPLETADA',
  youAreWelcome: '¡Te damos la bienvenida!',
  keepGoingWithYourProcess: 'Continúa con tu proceso en el app para empezar a hacer tareas.',
  letsChooseFavoriteStore: 'Ahora elige tu tienda favorita',
  theNextStepsChooseStore: 'El siguiente paso es escoger la tienda en la que quieres hacer tareas.',

  // Choice of store and profile
  storeSelection: 'Selección de tienda',
  weAreLookingForIdealStoreForYou: 'Buscamos la tienda ideal para ti...',
  theIdealStoreForYouIs: 'La tienda ideal para ti es',
  iWantThisStore: 'Quiero esta tienda',
  chooseOtherStore: 'Elegir otra tienda',
  onboardingChooseProfileTitle: '2. Elige tu perfil',
  onboardingTrainingTitle: '3. Entrenamiento',
  troublesToLoadPage: 'Tuvimos problemas para cargar esta página',
  storesEmptyStateTitle: 'Por ahora no hay cupo en las tiendas cerca de ti',
  storesEmptyStateDescription: 'Vuelve pronto para ver si ya hay un lugar disponible.',
  theIdealUserTypeForYou: 'El perfil ideal para ti es',
  chosseTheStoreToWork: 'Elige la tienda en la que quieres hacer tareas',

  // Worker types
  userTypeDeliveryTitle: 'Delivery',
  userTypeDeliveryCaption: 'Recoges pedidos en la tienda y los entregas a los clientes.',
  userTypeShopperTitle: 'Shopper',
  userTypeShopperCaption: 'Eliges los productos de cada pedido en la tienda y los entregas.',
  userTypePickerTitle: 'Picker',
  userTypePickerCaption: 'Eliges los productos de cada pedido sin salir de la tienda.',
  userTypePromotorTitle: 'Promotor',
  userTypePromotorCaption: 'Acomodas los productos de una marca y cuidas que no falten.',
  userTypeSellerTitle: 'Vendedor',
  userTypeSellerCaption: 'Das a conocer los productos de una marca y los vendes.',

  // Details of the worker type
  startTraining: 'Empezar entrenamiento',
  completeTrainingsAndWin: (bonus: string, tasks: number) =>
    `Completa la lista de cursos y gana ${bonus} al hacer al menos ${tasks} tareas en tienda.`,
  learnToBeQuorviro: '📘 Aprende a ser Quorviro',
  completeTrainingsAndWork: 'Completa la lista de cursos y empieza a hacer tareas en tienda.',

  // Courses
  coursesLists: 'Lista de cursos',
  completeCoursesAndEarn: (bonus: string, tasks: number) =>
    `Completa los cursos y gana ${bonus} después de hacer ${tasks} tareas en tienda.`,
  completeCoursesAndWork: 'Completa los cursos para empezar a hacer tareas.',
  tenMinutes: '10 mins',
  trainingCompleted: 'ENTRENAMIENTO COMPLETADO',
  forYourTrainingYouWin: (bonus: string) => `Ganarás ${bonus} por el entrenamiento`,
  youAreReadyToStart: '¡Ya puedes empezar!',
  readInstructionsCarefully: 'Lee con atención las instrucciones de cada tarea.',
  youWillBeAbleToWithDrawWhen: (tasks: number) =>
    `Podrás retirar tu dinero cuando hagas al menos ${tasks} tareas con nosotros.`,
  dowloadAndPrintCredential: 'Descarga e imprime tu credencial',

  // Activation
  haveThisInCount: 'Importante recordar:',
  rememberDowloadYourCredential: 'Recuerda mostrar tu credencial de ingreso:',
  dowloadHere: 'Descárgala aquí',
  youHaveYourLeadOnWpp: 'En tu WhatsApp tienes el número de tu líder y el grupo de tu tienda.',
  youAreWelcomeName: (name: string) => `🎉 Te damos la bienvenida, ${name}`,
  whatIsNext: 'Qué sigue: ',
  reserveYourTurns: 'Reserva tus turnos en la tienda que elegiste como te enseñamos en el curso.',
  showUpInStore: 'Preséntate en la tienda a la hora que reservaste.',
  doTheCheckin: 'Haz checkin en el app para recibir tareas.',

  // Training in a store
  noStoresInYourArea: 'Por ahora no hay tiendas en tu zona.',
  forInStoreTrainingYouWillEarn: 'Por el entrenamiento en tienda ganarás:',
  youChose: 'Elegiste',
  important: 'Importante',
  alwaysWearBlack: 'Vístete siempre de negro',
  bringYourEntryCredential: 'Lleva tu credencial de ingreso',
  whenYouAreReadyGoToTheStore: 'Cuando tengas todo listo, ve a la tienda',
  iWillDoItLater: 'Lo haré después',
  questions: '¿Preguntas?',
  chatWithUs: 'Chatea con nosotros',
  startTrainingTitle: 'Estás muy cerca de ganar tus primeros',
  startTrainingCopy: 'Tu misión es hacer un pedido de prueba, te guiaremos paso a paso',
  downloadCredentialTitle: 'Descarga tu credencial de ingreso',
  downloadCredentialText: 'La necesitas para entrar a la tienda. Ábrela y guárdala en tu celular.',
  downloadCredentialButton: 'Descargar credencial',
  alreadyDownloadCredential: 'Ya la descargué',
};
