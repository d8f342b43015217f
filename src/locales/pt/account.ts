/** Phone login, account gate and the dialogs after login. */
export const account = {
  // Phone login
  termsText: 'Aceito os ',
  personalDataTransfer: 'o Uso de dados pessoais',
  and: ' e ',
  comma: ', ',
  enterPhone: 'Digite seu número de telefone',
  wrongPhoneMessage: 'Digite um número de telefone válido',
  resendCode: 'Reenviar código',
  enterVerificationCode: 'Digite o código',
  verificationCodeTitle: 'Enviamos um código por SMS para o número',
  verificationCodeNoValid: 'O código deve ter 4 dígitos',
  verificationCodeWrong: 'O código está incorreto, confira e tente novamente',
  verificationCodeEmpty: 'Digite o código que enviamos para você',
  tutorialTitle1: 'Ganhe dinheiro no seu ritmo',
  tutorialMessage1: 'Separando ou entregando pedidos',
  tutorialTitle2: 'Separe ou embale',
  tutorialMessage2: 'Em diferentes pontos da cidade',
  tutorialTitle3: 'Entregue pedidos',
  tutorialMessage3: 'com seu carro, moto ou van',
  tutorialTitle4: 'Pagamentos diários',
  tutorialMessage4: 'Mais horas conectado, maior o ganho',
  enter_country_name: 'Digite o nome do país',

  // Welcome after registration
  startRegister: '',
  registerUserFromYourPC: '',
  thereWas: 'Ocorreu um ',
  contactUs: ' Contacte-nos ',
  sendUsMessage: ' Ou nos envie uma mensagem direta em ',
  getStarted: 'Começar',
  welcomeTitle: 'Aplicação recebida!',
  welcomeMessage:
    'Olá Dizaradur, recebemos sua documentação. Vamos analisá-la e avisaremos você quando ela for aprovada.\n\nEnquanto isso, aproveite para explorar o app.',

  // Account gate and notices after login
  your_reservation_has_been_cancelled: 'Sua reserva foi cancelada',
  doubleLogin: 'Você entrou em outro aparelho, por isso encerraremos a sessão neste.',
  accountBlockedTitle: 'Sua conta está bloqueada',
  accountBlockedMessage:
    'Você violou os termos e condições da plataforma. Se você acha que isso é um erro, entre em contato conosco.',
  please_checkin_once_again: 'Faça o check-in mais uma vez, por favor',
  mocked_gps_title: 'Acesso não permitido',
  mocked_gps_message:
    'Você tem um ou mais apps que simulam a localização do seu celular. Não é permitido usar o app da Quorvi nessas condições.',

  // Confirming a deep link that did not come from a notification
  link_asks: 'Você quer fazer o que este link pede?',
  link_checkin_fallback: 'Durante 8 horas você fará check-in sem que verifiquemos sua localização.',
  link_geolocation_fallback:
    'Durante 15 minutos você poderá atualizar uma entrega mesmo longe do destino.',
  // Accepts text or a number because the two print alike: '4321' and 4321 both give "Você
  // supervisionará a loja 4321.". Unlike the neighbouring link texts, which are fixed, this one
  // shows a value, so the user can see which store the link is about before agreeing. Pass the
  // same id that the action will use, since the sentence is all that ties the answer to a store.
  // No name is looked up, and an empty id would leave "a loja ." with nothing to confirm.
  link_supervise_store: (storeId: string | number) => `Você supervisionará a loja ${storeId}.`,
  link_modify_product: 'Ele mudará a resposta de um produto do seu pedido.',
  link_checkout: 'Você fará check-out da sua loja.',

  // Personal data: validation errors
  signupErrorPhoneInvalid: 'Por favor, informe um número de telefone válido',
  signupErrorFriendCodeInvalid: 'Por favor, informe um código válido',
  emptyPhone: 'Informe seu número de telefone',
  wrongEmail: 'O formato está incorreto',
  emptyEmail: 'Informe seu e-mail',
  wrongBirthday: 'Deve ser maior de 18 anos para realizar tarefas',
  emptyInput: 'Você precisa responder a esta pergunta para continuar',
  emptyName: 'Informe seu nome',
  emptyLastName1: 'Informe seu sobrenome',
  emptyLastName2: 'Informe seu segundo sobrenome',
  emptyDocumentID: 'Informe o número do seu documento',
  rutInputSignupEmpty: 'Informe seu RUT',
  rutInputSignupCharactersError: 'Sua RUT deve ser do tipo 1234567-1',
  rutInputSignupFormatError: 'O dígito verificador do seu RUT não está correto',
  addressInputSignupCharactersError: 'Você não pode incluir caracteres especiais',
  addressInputSignupEmpty: 'Informe seu endereço',
  signupDocumentTypeError: 'Selecione o tipo do seu documento',
  signupDocumentNumberError: 'Informe um número válido',
  signupCurpError: 'Informe uma CURP válida',
  signupRFCNumberError: 'Informe um RFC válido',
  signupErrorCep: 'Por favor, insira o número com este formato: xxxxx-xxx',
  cpfFormatError: 'Por favor, insira o número com este formato: xxx.xxx.xxx-xx',
  CEPErrorValidation: 'O numero deve ter oito digitos e deve ter hifen depois do quinto digito',
  CEPError: 'Deve inserir seu CEP',

  // Personal data: labels
  email: 'E-mail',
  birthday: 'Data de nascimento',
  names: 'Nome',
  signupRFCNumber: 'RFC',

  // App version
  updateTitle: 'Atualize seu app',
  updateRecommended:
    'Há uma nova versão do app. Atualize para aproveitar novos recursos e melhorias',
  updateRequired:
    'Seu app está desatualizado. Atualize agora para a versão mais recente e continue ganhando dinheiro',
  upgrade: 'Atualizar',
  notNow: 'Agora não',
  upgradeForcedTitle: 'Você não pode fazer check-in neste momento',
  upgradeForcedMessage:
    'Para realizar tarefas na loja em que você se registrou, é obrigatório atualizar o app.',
  upgradeRecommendedTitle: 'Atualize seu app',
  upgradeRecommendedMessage:
    'Para realizar tarefas na loja em que você se registrou, recomendamos atualizar o app e evitar possíveis falhas.',

  // Dialogs after login
  updated_privacy_policy_title: 'Atualizamos nossas políticas',
  updated_privacy_policy_message_pdt: 'Veja como usamos seus dados em',
  updated_privacy_policy_link_pdt: 'Uso de dados pessoais',
  updated_privacy_policy_message_pp: 'e como cuidamos deles na',
  updated_privacy_policy_link_pp: 'Política de Privacidade',
  updated_privacy_policy_cta: 'Aceito',
  // Parameters follow the same order as `referralInAppMessage` in the Spanish store texts: amount,
  // code, symbol. The sentence prints them as symbol, amount, code, so (20, 'BRL', 'R$') gives
  // "ganhe R$20 BRL por cada amigo". Keep the order equal in every language, because callers use
  // one call for all of them and the two string arguments could be swapped without a type error.
  // The amount is joined as it arrives: the number 1500 prints as "1500", and a caller that wants
  // separators or decimals passes a formatted string.
  referralModalText: (amount: number | string, currencyCode: string, currencySymbol: string) =>
    `Compartilhe seu código e ganhe ${currencySymbol}${amount} ${currencyCode} por cada amigo que você indicar para fazer tarefas com a gente.`,
  referralModalTitle: 'Indique seus amigos e ganhe!',
  referralModalShareButton: 'Compartilhar código',
  referralModalHowItWorksButton: 'Como funciona?',
  referredModalTitle: 'Que bom ter você aqui!',
  // The name stands in the middle of the sentence, so the text is a function and not two halves
  // joined by the screen: 'Ana' gives "graças a Ana e juntos vocês podem...". It is inserted
  // whole, with no shortening and no fallback for a missing name; an empty string would leave
  // "graças a  e juntos". Show this text only when the referrer's name is known. The name is also
  // not escaped here, so it needs `plainName` first if the dialog parses `<b>` markup, where a "<"
  // in a name could otherwise be read as the start of a tag.
  referredModalText: (referrer: string) =>
    `Sabemos que você chegou até aqui graças a ${referrer} e juntos vocês podem começar a ganhar dinheiro extra.`,
  referredModalLearnAndWin: 'Saiba como funciona e ganhe indicando mais amigos',
  referredModalReferralPlan: 'Ver plano de indicações',
  referralCodeSuccesfullyCopied: 'Código copiado',
};
