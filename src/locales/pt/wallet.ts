/**
 * Supplies the Brazilian Portuguese texts for the balance, withdrawal, bank account, top-up and
 * bill screens as one flat object. Entries are looked up by key through `strings`, and a key
 * absent from the Portuguese table is read from the Spanish one instead. Four entries are
 * functions, which the reader hands back uncalled, so the calling code passes the numbers itself.
 * `getString` lets only plain strings through and gives an empty string for those four. Line
 * breaks and the spaces that end some values are part of the text, so trimming them changes what
 * is shown.
 */
export const wallet = {
  // Balance
  currentBalance: 'Saldo atual',
  all: 'Todas',
  makeTransactions: 'Fazer Transações',
  movementHistory: 'Histórico de movimentações',
  earnings: 'Ganhos',
  withdrawals: 'Saques',
  seeAll: 'Ver tudo',
  noEarnings:
    'Você não tem ganhos nas datas selecionadas.\nMude as datas ou comece a fazer tarefas e a ganhar com a Quorvi.',
  bonuses: 'Bônus',
  tasks_under_review_without_payment:
    'Se o pagamento de alguma tarefa ainda não apareceu, é porque ela continua em análise.',

  // Transactions
  earningsOfDay: 'Ganhos do dia',
  noEarningsForThisDay: 'Você não teve ganhos neste dia',
  completedTasks: 'Tarefas concluídas',

  // Transaction titles, keyed by the transactions service's reason types
  BONUS: 'Bônus',
  COORDINATOR_PAYMENT: 'Pagamento Coordenador',
  CORRECTION: 'Correção',
  OTHER: 'Outros',
  BILLQ7: 'Pagamento usando saldo',
  REDEMPTION: 'Retirada de fundos',
  REDEMPTION_DESCRIPTION: 'A transferência para a conta',
  REFERRAL_BONUS: 'Bonus por indicação',
  REIMBURSEMENT: 'Reembolso',
  REWARD: 'Recompensa',
  SUPERVISOR_PAYMENT: 'Pagamento Surpe',
  TAX_RETENTION: 'Tarifa de retenção',
  VAT_RETURN: 'Imposto tipo VAT',
  ADVANCE_WITHDRAW: 'Custo de retirada',
  ADVANCE_WITHDRAW_DESCRIPTION: 'Custo da sua transação',

  // Transaction detail
  accountNumber: 'Número da conta',
  order_summary_total: 'Total',
  order: 'Ordem',
  deliveredIn: 'Entregue em',
  madeDistance: 'Distância percorrida',
  enlistedItems: 'Itens separados',
  quorviPayment: 'Pagamento Quorvi',

  // Redemption options
  withdrawFunds: 'Retirada de saldo',
  from: 'A partir de',
  transactions: 'Transações',
  addRfc: 'Adicionar RFC',
  addRfcMessage:
    'Ainda não temos o seu RFC e, sem ele, você não consegue sacar o seu dinheiro.\n\nClique em "Adicionar RFC" para informá-lo.',

  // Balance below the minimum
  youNeedAtleastFifty: 'É necessário pelo menos R$100,00 para sacar o seu saldo.',
  completeMoreActivities: 'Faça mais atividades para ganhar mais dinheiro e poder sacar.',
  viewActivities: 'Ver atividades',

  // Bank account
  termsOfUse: 'Termos e Condições',
  privacy: 'a Política de Privacidade ',
  accept: 'Aceitar',
  save: 'Salvar',
  noClabeInterbank: 'Número da conta bancária',
  bank: 'Banco',
  bancopelClabeError:
    'No momento o seu banco não está recebendo transferências eletrônicas, informe uma conta de outro banco',
  fullName: 'Nome completo',
  clabeMustBe18: 'O número da conta deve ter 14 caracteres',
  confirmDataEntered: 'Confirme os dados informados',
  clabeNumberOfYourAccount: 'Número da sua conta',
  edit: 'Editar',
  bankInfoSaved: 'Seus dados bancários\nforam salvos',
  clabNumberInterbank: 'Número da conta \nou chave PIX',
  clabInfoDetails:
    'Você encontra o número da sua conta e as suas chaves PIX no extrato ou no aplicativo do seu banco.\n',
  securityAlert: 'Alerta de segurança',
  securityAlertDetails:
    'Se você alterar seus dados bancários agora, por segurança só poderá fazer saques depois de 24 horas.',
  updateClabeInProgressTitle: 'Atualização da conta em andamento\n',
  updateClabeInProgressDetails: 'Você vai receber um e-mail quando as alterações forem feitas.',
  wrongClabeCode: 'Número da conta bancária inválido',

  // PIX key types. Also data: the backend's account form sends the same strings as option values,
  // and the selected type is matched against them.
  pixEmail: 'Email',
  pixPhone: 'Telefone',
  pixCPF: 'CPF',
  pixCNPJ: 'CNPJ',
  pixElectronic: 'Chave Aleatória',
  // Builds the message only; whoever calls it has to compare the length and choose the minimum.
  // The number is inserted as given and the noun stays plural, so the wording suits minimums of
  // two or more: 11 gives "O número de conta deve conter mínimo 11 digitos".
  pixError: (digits: number) => `O número de conta deve conter mínimo ${digits} digitos`,

  // Withdrawal
  availableFreeWithdrawals: (left: number) =>
    `Você tem ${left} ${
      left === 1 ? 'retirada gratuita disponível' : 'retiradas gratuitas disponíveis'
    }`,
  // `allowed` is the quota that has been used up, not a remaining count like `left` above. Exactly
  // 1 selects the singular with its article, and every other number, 0 included, takes the plural:
  // (1, 2) reads "o 1 saque gratuito disponível" and (3, 2) reads "os 3 saques gratuitos
  // disponíveis". Article, noun and adjective change together, which is why the whole phrase sits
  // inside the condition. `feePercent` is printed directly before the "%", so a fee of two percent
  // is passed as 2, not 0.02.
  noAvailableFreeWithdrawals: (allowed: number, feePercent: number) =>
    `Você já usou ${
      allowed === 1
        ? `o ${allowed} saque gratuito disponível`
        : `os ${allowed} saques gratuitos disponíveis`
    }. Sua retirada custará ${feePercent}%`,
  accountName: 'Nome da conta',
  withdrawMoney: 'Sacar dinheiro',
  amountToWithdraw: 'Digite o valor do saque',
  destinationAccount: 'Conta de destino',
  amountGreaterThanBalance: 'O valor da transferência é maior que o seu saldo atual',
  amountAndCostGreaterThanBalance:
    'O valor da transferência e o seu custo são maiores que o seu saldo atual',
  // The number goes in without currency formatting: 100 gives "R$100", 1000 gives "R$1000" and
  // 100.5 gives "R$100.5", so a caller that needs other wording for cents has to change this
  // template. The amount in `youNeedAtleastFifty` is written into its text and does not follow the
  // value passed here; when the minimum changes, that string has to be edited separately.
  minimumAmount: (minimum: number) =>
    `A quantidade transferida não pode ser menor que R$${minimum}`,

  // Confirmation of a withdrawal
  free: 'Grátis',
  transactionDetail: 'Detalhes da transação',
  depositSentAccount: 'Depósito enviado para a conta',
  withdrawAmount: 'Valor do saque',
  withdrawalCost: 'Custo do saque',
  total: 'Total',
  note: 'Observação',
  periodOfReceivingMoney:
    'Você vai receber o seu pagamento em 1 a 2 dias úteis, dependendo do seu banco.',
  confirmAcceptingPolicy: 'Ao confirmar que aceito ',
  confirmDeposit: 'Confirmar depósito',
  editTransaction: 'Editar transação',
  withdrawInProcess: 'Depósito em andamento',
  processDescription:
    'O depósito na sua conta pode levar de 1 a 2 dias úteis.\n\nAvisaremos você assim que ele for feito.',

  // Top-ups and bills
  invalidNumberTitle: 'Número de telefone inválido',
  invoiceNumber: 'Número da fatura',
  select: 'Selecionar',
  selectOperator: 'Selecione a Operadora',
  selectOption: 'Escolha uma Opção',
  enterAmount: 'Digite o valor',
  barcodeScanner: 'Ler código de barras',
  enterManually: 'Digitar Manualmente',
  invalidAmount: 'O valor é inválido',
  invalidBillNumber: 'O número da fatura é inválido',
  enterAmountManually: 'Não conseguimos identificar o valor. Por favor, digite-o manualmente.',
  tryAnotherInvoiceNumber: 'Código inválido. Por favor, tente outro.',
  emptyList: 'A lista está vazia',
  transactionInProgress: 'Esta transação já está em andamento',

  // Result of a payment
  paymentSummary: 'Resumo do pagamento',
  processingPayment: 'Processando pagamento',
  processingPaymentDescription:
    'Estamos processando o seu pagamento. Em alguns minutos a confirmação chega nas suas notificações.',
  cellphone: 'Celular',
  operator: 'Operadora',
  amount: 'Valor',
  errorOccured: 'Ocorreu um erro',
  recharchingError: 'Sentimos muito, tivemos problemas ao fazer a recarga.',
  paymentUnconfirmed:
    'Não conseguimos confirmar este pagamento e ele pode ter sido realizado. Confira suas movimentações antes de tentar novamente.',
  retryPayment: 'Tentar pagar novamente',
  insufficientFundsError: 'Pagamento recusado por saldo insuficiente',
  insufficientFundsErrorDescription:
    'O seu saldo não é suficiente para este pagamento.\n\nFaça mais tarefas para ganhar mais dinheiro.',
  rechargeSummary: 'Resumo da recarga',
};
