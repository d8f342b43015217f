export const onboarding = {
  // Welcome video
  signupWelcomeTitle: (name: string) => `Oi, ${name || 'Quorviro'}`,
  iWantToJoin: 'Quero participar',

  // Registration
  register: 'Cadastro',
  onboardingRegisterTitle: '1. Cadastro',
  chooseYourUserType: 'Escolha seu perfil',

  // Identity
  vehiclePlate: 'Placa do veículo',
  vehiclePlateType: 'Tipo da placa',
  hasVaccinationCard: 'Você tem carteira de vacinação?',
  signupCEPNumber: 'CEP',
  evenPlate: 'Par',
  oddPlate: 'Ímpar',
  whitePlate: 'Branca',
  signupErrorPlateNumber: 'O número da placa não é válido',
  signupErrorPlateNumberExists: 'Esta placa já está cadastrada',
  signupErrorDocumentNumberExists: 'Este número de documento já está cadastrado',

  // Photos of the documents
  vehiclePicture: 'Envie uma foto do seu veículo',
  driverLicensePicture: 'Envie uma foto da sua CNH',
  propertieCardPicture: 'Envie uma foto do documento do veículo (CRLV)',
  ensurancePicture: 'Envie uma foto do seu seguro',
  circulationPermitPicture: 'Envie uma foto da sua licença de circulação',
  vaccinationCardPicture: 'Envie uma foto da sua carteira de vacinação',
  emptyDocumentError: 'Você precisa adicionar esta foto',
  imageNoUploadedError: 'Não conseguimos enviar esta foto. Tente novamente',
  rtvPicture: 'Envie uma foto da inspeção do veículo (RTV)',
  marchamoPicture: 'Envie uma foto do seu marchamo',
  emptyDocumentEndDate: 'Informe uma data de validade que ainda não passou',
  documentEndDate: 'Data de validade do seu documento',
  licenseEndDate: 'Data de validade da sua CNH',
  selfieHelper: 'Seu rosto e os dados do documento precisam aparecer com nitidez',

  // Documents completed
  documentsCompleted: 'CADASTRO CONCLUÍDO',
  youAreWelcome: 'Boas-vindas!',
  keepGoingWithYourProcess: 'Continue o seu processo no app para começar a fazer tarefas.',
  letsChooseFavoriteStore: 'Agora escolha a sua loja favorita',
  theNextStepsChooseStore: 'O próximo passo é escolher a loja onde você quer fazer tarefas.',

  // Choice of store and profile
  storeSelection: 'Escolha da loja',
  weAreLookingForIdealStoreForYou: 'Procuramos a loja ideal para si...',
  theIdealStoreForYouIs: 'A loja ideal para você é',
  iWantThisStore: 'Quero esta loja',
  chooseOtherStore: 'Escolher outra loja',
  onboardingChooseProfileTitle: '2. Escolha seu perfil',
  onboardingTrainingTitle: '3. Treinamento',
  troublesToLoadPage: 'Tivemos problemas para carregar esta página',
  storesEmptyStateTitle: 'No momento não há vagas nas lojas perto de você',
  storesEmptyStateDescription: 'Volte em breve para ver se já abriu uma vaga.',
  theIdealUserTypeForYou: 'O perfil ideal para você é',
  chosseTheStoreToWork: 'Escolha a loja onde você quer fazer tarefas',

  // Worker types
  userTypeDeliveryTitle: 'Entregador',
  userTypeDeliveryCaption: 'Você retira os pedidos na loja e entrega aos clientes.',
  userTypeShopperTitle: 'Shopper',
  userTypeShopperCaption: 'Você separa os produtos de cada pedido na loja e faz a entrega.',
  userTypePickerTitle: 'Separador',
  userTypePickerCaption: 'Você separa os produtos de cada pedido sem sair da loja.',
  userTypePromotorTitle: 'Promotor',
  userTypePromotorCaption: 'Você organiza os produtos de uma marca e cuida para que não faltem.',
  userTypeSellerTitle: 'Vendedor',
  userTypeSellerCaption: 'Você apresenta os produtos de uma marca e faz as vendas.',

  // Details of the worker type
  startTraining: 'Começar treinamento',
  completeTrainingsAndWin: (bonus: string, tasks: number) =>
    `Complete os treinamentos e ganhe ${bonus} por cada ${tasks} tarefas concluídas`,
  learnToBeQuorviro: '📘 Aprenda a ser um Quorviro',
  completeTrainingsAndWork: 'Complete os treinamentos e comece a fazer tarefas na loja.',

  // Courses
  coursesLists: 'Lista de cursos',
  completeCoursesAndEarn: (bonus: string, tasks: number) =>
    `Complete os cursos e ganhe ${bonus} após realizar ${tasks} tarefas na loja.`,
  completeCoursesAndWork: 'Complete os cursos para começar a fazer tarefas.',
  tenMinutes: '10 mins',
  trainingCompleted: 'TREINAMENTO CONCLUÍDO',
  forYourTrainingYouWin: (bonus: string) => `Você ganhará ${bonus} pelo treinamento`,
  youAreReadyToStart: 'Você já pode começar!',
  readInstructionsCarefully: 'Leia com atenção as instruções de cada tarefa.',
  youWillBeAbleToWithDrawWhen: (tasks: number) =>
    `Você poderá sacar seu dinheiro após realizar pelo menos ${tasks} tarefas conosco.`,
  dowloadAndPrintCredential: 'Baixe e imprima a sua credencial',

  // Activation
  haveThisInCount: 'Importante lembrar:',
  rememberDowloadYourCredential: 'Lembre-se de mostrar a sua credencial de acesso:',
  dowloadHere: 'Baixe aqui',
  youHaveYourLeadOnWpp: 'No seu WhatsApp você tem o número do seu líder e o grupo da sua loja.',
  youAreWelcomeName: (name: string) => `🎉 Seja bem-vindo(a), ${name}`,
  whatIsNext: 'Próximos passos: ',
  reserveYourTurns: 'Reserve seus turnos na loja que você escolheu, como ensinamos no curso.',
  showUpInStore: 'Chegue à loja no horário que você reservou.',
  doTheCheckin: 'Faça o check-in no app para receber tarefas.',

  // Training in a store
  noStoresInYourArea: 'No momento não há lojas na sua região.',
  forInStoreTrainingYouWillEarn: 'Pelo treinamento na loja você vai ganhar:',
  youChose: 'Você escolheu',
  important: 'Importante',
  alwaysWearBlack: 'Sempre use preto',
  bringYourEntryCredential: 'Leve a sua credencial de acesso',
  whenYouAreReadyGoToTheStore: 'Quando estiver tudo pronto, vá para a loja',
  iWillDoItLater: 'Vou fazer depois',
  questions: 'Perguntas?',
  chatWithUs: 'Fale com a gente',
  startTrainingTitle: 'Falta pouco para você ganhar seus primeiros',
  startTrainingCopy: 'Sua missão é fazer um pedido de teste, nós o guiaremos passo a passo',
  downloadCredentialTitle: 'Baixe a sua credencial de acesso',
  downloadCredentialText:
    'Você precisa dela para entrar na loja. Abra a credencial e salve no seu celular.',
  downloadCredentialButton: 'Baixar credencial',
  alreadyDownloadCredential: 'Já baixei',
};
