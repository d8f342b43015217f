/**
 * Supplies the Portuguese texts for registration, from personal data, place and pictures through
 * documents to paid training and the first store. Eight entries are functions: seven insert a
 * reward amount and the last inserts the person's name. In the amount templates the first $ is a
 * literal currency sign and the second opens the placeholder, so both are needed. Other figures,
 * such as '$8.000' per week, the $500 already earned and the 4 courses, are plain text and do not
 * follow any argument, so a change of rewards means editing them by hand.
 */
export const signup = {
  // Layout of the first flow
  signupTitle: 'Cadastro',
  signupExitTitle: 'Quer sair do cadastro?',
  signupExitMessage: 'Vamos encerrar a sua sessão e você poderá continuar o cadastro depois.',
  signupExitCancel: 'Cancelar',
  signupExitConfirm: 'Sair',

  // Identity and pictures
  documentID: 'CPF',
  documentFrontPicture:
    'Frente do documento de identificação (deve possuir a informação do CPF)\nEx: RG, CNH e carteiras de conselhos',
  emptyDocumentFrontPicture: 'Hey, para prosseguir, você precisa inserir a documentação solicitada',
  documentBackPicture:
    'Verso do documento de identificação (deve possuir a informação do CPF)\nEx: RG, CNH e carteiras de conselhos',
  emptyDocumentBackPicture: 'Hey, para prosseguir, você precisa inserir a documentação solicitada',
  selfiePicture: 'Selfie segurando o seu documento de identificação',
  emptySelfiePicture: 'Hey, para prosseguir, você precisa inserir a sua foto de perfil',
  rutInputSignup: 'RUT',
  addressInputSignup: 'Endereço',

  // Place, source and referral code
  signupPickState: 'Informe o seu estado',
  signupPickYourCity: 'Informe a sua cidade',
  signupHowFoundOut: 'Como você conheceu a Quorvi?',
  signupFriendPhone: 'Alguém indicou você ou você tem um código?',
  signupFriendCodePlaceholder: 'Digite o código',
  signupErrorState: 'Você precisa selecionar um estado',
  signupErrorCity: 'Você precisa selecionar uma cidade',
  signupErrorOption: 'Por favor, selecione uma opção',
  referralErrorMinAmountTasks:
    'Quem compartilhou este código ainda não concluiu tarefas suficientes para indicar pessoas',
  referralMaxAmountReferrals: 'Este código já atingiu o número máximo de indicações',
  referralNotFound: 'Não encontramos este código. Confira e tente novamente',
  userAlreadyRegistered:
    'Olá Dizaradur! Já existe uma conta cadastrada neste aparelho e não é permitido ter mais de uma. Se precisar de ajuda, fale com a nossa central de ajuda.',
  cep: 'CEP',
  CEPPlaceholder: '41600-120',

  // Task types
  signupFinish: 'Concluir',
  kindOfTasksToDo: 'Que tipo de tarefas você quer fazer?',

  // Welcome
  lastname: 'Sobrenome',
  signupWelcomeMessage: 'Para começar, conte um pouco sobre você',
  signupTypeOfCar: 'Qual veículo você tem?',
  typeOfVehicleCar: '🚘 Carro (a melhor opção)',
  typeOfVehicleMoto: '🛵 Moto',
  typeOfVehicleVan: '🚛 Van',
  typeOfVehicleNone: 'Não tenho veículo',
  selectVehicleType: 'Selecione o tipo do seu veículo',
  signupHeaderTitle: 'Faça parte da Quorvi',
  signupFriendPhoneCaption: 'Se você não tem um código, deixe este campo vazio',

  // What the work is
  signupInfoTitle: 'O que faz um Quorviro?',
  signupInfoText: 'Faz tarefas em lojas próximas, nos horários que escolhe.',
  signupInfoSubtitle: 'Há duas formas de ganhar dinheiro:',
  signupInfoOptionShopper: 'Shopper',
  signupInfoOptionDelivery: 'Entregador',
  signupInfoOptionShopperDescription:
    'Você separa os produtos do pedido na loja e leva até o cliente.',
  signupInfoOptionDeliveryDescription:
    'Você retira na loja o pedido já pronto e leva até o cliente.',
  signupInfoPromotion: 'Como quorviro você pode ganhar 🚀 ',
  signupInfoPromotionSecond: 'fazendo tarefas em lojas',
  signupFrom: 'mais de',
  signupInfoPromotionValue: '$8.000',
  signupInfoPromotionPeriodicy: 'por semana',
  signupInfoScreenCTA: 'Vamos lá!',

  // Steps and headers
  signupIdentityTitle: 'Identidade',
  signupPicturesTitle: 'Fotos',
  signupTrainingTitle: 'Treinamento',
  signupIdentityHeaderTitle: 'Confirme a sua identidade',
  signupPicturesHeaderTitle: 'Adicione as suas fotos',
  signupTrainingHeaderTitle: 'Conclua o seu treinamento',

  // Documents
  signupSelectPlaceholder: 'Selecione uma opção',
  signupDocumentType: 'Tipo de documento',
  signupDocumentNumber: 'Número do documento',
  signupDocumentNumberPlaceholder: 'Digite o número',
  signupRFCNumberPlaceholder: 'Digite o RFC',
  signupAcademicLevel: 'Escolaridade',
  signupAcademicLevelError: 'Selecione a sua escolaridade',

  // Help
  signupFooterQuestion: 'Dúvidas?',
  signupFooterQuestionAction: 'Fale com a gente',
  signupFooterQuestionMessage: 'Oi! Preciso de ajuda',

  // Training
  signupTrainingInfoTitle: (amount: number) =>
    `Ganhe seus primeiros $${amount} completando o treinamento`,
  // The amount is the reward for one course, not the total. With 100 the text promises $100 for
  // each of 4 courses, which adds up to 400. The 4 is fixed in the sentence, so it has to be
  // changed here if the number of courses changes.
  signupTrainingStep1: (amount: number) =>
    `Complete 4 cursos online e ganhe $${amount} por cada um`,
  signupTrainingStep2: 'Escolha a loja onde você quer praticar',
  // Announces the reward for the practical part in the store, which is separate from the reward
  // per course in the first step. With 200 the sentence ends in ganhará $200.
  signupTrainingStep3: (amount: number) =>
    `Você vai aprender a fazer tarefas no curso e ganhará $${amount}`,
  // Speaks of completing the courses in the plural, so the amount that fits is their sum: four
  // courses at 100 each call for 400 here, whereas signupTrainingStep1 takes the 100.
  signupTrainingScreenTitle: (amount: number) => `Ganhe $${amount} completando os cursos`,
  signupTrainingScreenText:
    'Você só poderá sacar o seu dinheiro depois de concluir pelo menos duas tarefas na loja. ',
  signupTrainingInStore: 'Treinamento na loja',
  onlineCurse: 'CURSO ONLINE',
  classroomCurse: 'AULA PRESENCIAL',
  onlineCursePending: 'PENDENTE',
  onlineCurseCompleted: 'CONCLUÍDO',
  // Label for a reward already earned, where 100 gives +$100. The plus sign is fixed text, so pass
  // the amount unsigned; zero is shown as +$0 and not hidden.
  onlineCurseRewardGained: (amount: number) => `+$${amount}`,
  // Counterpart of onlineCurseRewardGained for a course not yet completed: the same 100 reads Vai
  // ganhar $100. Choosing between the two is up to the caller, since neither checks the state of
  // the course.
  onlineCurseReward: (amount: number) => `Vai ganhar $${amount}`,
  // Names the store training alone, so it should receive the same amount that signupTrainingStep3
  // promised, without the course rewards added.
  signupFinishedModalTitle: (amount: number) => `Você ganhou $${amount} pelo treinamento na loja`,
  signupFinishedModalCopy:
    'Você poderá sacar seu dinheiro quando fizer sua primeira tarefa real na loja.',
  goToSelectStore: 'Escolher loja',

  // Training finished
  downloadItHere: 'Baixe aqui',
  // The line break after Ótimo splits the title in two, so the view must allow at least two lines.
  // The name is inserted exactly as given: 'Ana' ends the title with Quorviro, Ana! and an empty
  // name would leave the comma directly before the exclamation mark.
  signupTrainingFinishedTitle: (name: string) => `Ótimo\nVocê é um Quorviro, ${name}!`,
  signupTrainingFinishedCopy:
    'Comece a fazer suas primeiras tarefas para poder sacar os $500 que já ganhou.',
  toStart: 'Para começar',
  signupTrainingFinishedCopy1: 'Escolha no app a loja onde você quer fazer tarefas.',
  signupTrainingFinishedCopy2: 'Vá sempre de preto e com o seu documento em mãos.',
  signupTrainingFinishedCopy3: 'Mostre a sua credencial para entrar na loja:',
  signupTrainingFinishedCopy4:
    'No seu WhatsApp você tem o número do seu líder e o grupo da sua loja.',
  signupTrainingFinishedCopy5: 'Instale o Caminel, o app para entregar os pedidos:',
  downloadLink: 'Baixar o app',
  great: 'Ótimo!',

  // Store of the training
  goToStore: 'Ir para a loja',
};
