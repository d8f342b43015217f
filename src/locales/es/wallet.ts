/**
 * Supplies the Spanish wording for the wallet, from the balance and transaction list through bank
 * details and withdrawals to bill payments. Lower-case keys are read by name, whereas the
 * upper-case ones must match the service's reason types letter for letter, because `getString`
 * lookups are case-sensitive and yield an empty text for an unknown code. Country tables replace
 * single entries: Peru swaps the CLABE texts for an account number of 20 digits instead of 18 and
 * states its own minimum. A key renamed here therefore has to be renamed in those tables too, or
 * the override no longer applies.
 */
export const wallet = {
  // Balance
  currentBalance: 'Saldo actual',
  all: 'Todas',
  makeTransactions: 'Realizar Transacciones',
  movementHistory: 'Historial de movimientos',
  earnings: 'Ganancias',
  withdrawals: 'Retiros',
  seeAll: 'Ver todo',
  noEarnings:
    'No tienes ganancias para las fechas seleccionadas.\nCambia las fechas o empieza a hacer tareas y a ganar con Quorvi.',
  bonuses: 'Bonos',
  tasks_under_review_without_payment:
    'Si no ves el pago de alguna de tus tareas, es porque todavía está en revisión.',

  // Transactions
  earningsOfDay: 'Ganancias del día',
  noEarningsForThisDay: 'No tuviste ganancias este día',
  completedTasks: 'Tareas completadas',

  // Transaction titles, keyed by the transactions service's reason types
  BONUS: 'Bonificación',
  COORDINATOR_PAYMENT: 'Pago Coordinador',
  CORRECTION: 'Corrección',
  OTHER: 'Otros',
  BILLQ7: 'Pago de servicios',
  REDEMPTION: 'Retiro de fondos',
  REDEMPTION_DESCRIPTION: 'Transferencia a cuenta',
  REFERRAL_BONUS: 'Bonificación de referido',
  REIMBURSEMENT: 'Reembolso',
  REWARD: 'Recompensa',
  SUPERVISOR_PAYMENT: 'Pago Supervisor',
  TAX_RETENTION: 'Retención impuestos',
  VAT_RETURN: 'Impuesto tipo VAT',
  ADVANCE_WITHDRAW: 'Costo de retiro',
  ADVANCE_WITHDRAW_DESCRIPTION: 'Costo de tu transacción',

  // Transaction detail
  accountNumber: 'Número de cuenta',
  order_summary_total: 'Total',
  order: 'Pedido',
  deliveredIn: 'Entregado en',
  madeDistance: 'Distancia recorrida',
  enlistedItems: 'Items alistados',
  quorviPayment: 'Pago de Quorvi',

  // Redemption options
  withdrawFunds: 'Retiro de fondos',
  from: 'Desde',
  transactions: 'Transacciones',
  addRfc: 'Agregar RFC',
  addRfcMessage:
    'Aún no tenemos tu RFC y sin él no puedes retirar tu dinero.\n\nHaz clic en "Agregar RFC" para ingresarlo.',

  // Balance below the minimum
  youNeedAtleastFifty: 'Necesitas al menos $50 pesos para poder depositar en tu cuenta bancaria',
  completeMoreActivities: 'Completa más actividades para ganar más dinero y poder retirarlo.',
  viewActivities: 'Ver actividades',

  // Bank account
  termsOfUse: 'Términos y Condiciones',
  privacy: 'la Política de Privacidad ',
  accept: 'Aceptar',
  save: 'Guardar',
  noClabeInterbank: 'CLABE interbancaria',
  bank: 'Banco',
  bancopelClabeError:
    'Por el momento Bancopel no está recibiendo transferencias electrónicas, ingresa una CLABE de otro banco',
  fullName: 'Nombre completo',
  clabeMustBe18: 'El número CLABE debe contener 18 dígitos',
  confirmDataEntered: 'Confirma los datos ingresados',
  clabeNumberOfYourAccount: 'Número CLABE de tu cuenta',
  edit: 'Editar',
  bankInfoSaved: 'Se guardó tu información\nbancaria',
  clabNumberInterbank: 'Número de CLABE \ninterbancaria',
  clabInfoDetails:
    'El número CLABE debe contener 18 dígitos y lo puedes localizar en tu estado de cuenta o desde la aplicación móvil de tu banco.\n',
  securityAlert: 'Alerta de seguridad',
  securityAlertDetails:
    'Si cambias tu información bancaria ahora, por tu seguridad no podrás realizar retiros hasta dentro de 24 horas.',
  updateClabeInProgressTitle: 'Actualización de CLABE en proceso\n',
  updateClabeInProgressDetails:
    'Recibirás un correo electrónico cuando los cambios estén realizados.',
  wrongClabeCode: 'CLABE interbancaria errada',

  // Withdrawal
  availableFreeWithdrawals: (left: number) =>
    left === 1
      ? `Tienes ${left} retiro gratis disponible`
      : `Tienes ${left} retiros gratuitos disponibles`,
  // Takes the total number of free withdrawals allowed, unlike `availableFreeWithdrawals`, which
  // takes the number still left. Article, noun and adjective all change with the count, so the
  // whole phrase is chosen and not just an ending: 1 gives "el 1 retiro gratuito disponible", 3
  // gives "los 3 retiros gratuitos disponibles". Any value other than exactly 1, including 0,
  // takes the plural in both templates. The fee must already be a percentage, because only the
  // sign is appended: 3 prints "3%", while the fraction 0.03 would print "0.03%".
  noAvailableFreeWithdrawals: (allowed: number, feePercent: number) =>
    `Ya utilizaste ${
      allowed === 1
        ? `el ${allowed} retiro gratuito disponible`
        : `los ${allowed} retiros gratuitos disponibles`
    }.  Tu retiro tendrá un costo de ${feePercent}%`,
  accountName: 'Nombre de la cuenta',
  withdrawMoney: 'Retirar dinero',
  amountToWithdraw: 'Ingresa la cantidad a retirar',
  destinationAccount: 'Cuenta de destino',
  amountGreaterThanBalance: 'El monto a transferir es mayor a tu saldo actual',
  amountAndCostGreaterThanBalance: 'El monto a transferir y su costo son mayores a tu saldo actual',
  // The first dollar sign is literal and the second opens the placeholder, so 50 prints "$50";
  // dropping one of them would lose the currency sign. The wording says "no puede ser inferior",
  // which means that the minimum itself is an acceptable amount and only smaller ones deserve this
  // message. The number is printed with no digit grouping or fixed decimals: 1500 stays "1500" and
  // 12.5 stays "12.5". This is the text for Mexico and the base for other countries: the tests
  // expect "$50 pesos" for Colombia and "S/ 50" for Peru, so the currency format belongs in the
  // table and not in the caller.
  minimumAmount: (minimum: number) => `El monto a transferir no puede ser inferior a $${minimum}`,

  // Confirmation of a withdrawal
  free: 'Gratis',
  transactionDetail: 'Detalle de la transacción',
  depositSentAccount: 'Depósito enviado a la cuenta',
  withdrawAmount: 'Monto del retiro',
  withdrawalCost: 'Costo del retiro',
  total: 'Total',
  note: 'Nota',
  periodOfReceivingMoney: 'Recibirás tu pago en un plazo de 1 a 2 días hábiles según tu banco.',
  confirmAcceptingPolicy: 'Al confirmar acepto ',
  confirmDeposit: 'Confirmar depósito',
  editTransaction: 'Editar transacción',
  withdrawInProcess: 'Depósito en proceso',
  processDescription:
    'El depósito de fondos a tu cuenta puede tomar de 1 a 2 días hábiles.\n\nTe notificaremos una vez sea realizado.',

  // Top-ups and bills
  invalidNumberTitle: 'Número de teléfono inválido',
  invoiceNumber: 'Número de factura',
  select: 'Seleccionar',
  selectOperator: 'Seleccione el Operador',
  selectOption: 'Elige una Opción',
  enterAmount: 'Escribe el monto',
  barcodeScanner: 'Escanear código de barras',
  enterManually: 'Ingresar Manualmente',
  invalidAmount: 'El monto no es válido',
  invalidBillNumber: 'El número de factura no es válido',
  enterAmountManually: 'No detectamos el monto. Por favor ingrésalo manualmente.',
  tryAnotherInvoiceNumber: 'Por favor intenta otro código o escribe el monto.',
  emptyList: 'La lista esta vacía',
  transactionInProgress: 'Esta transacción está en proceso',

  // Result of a payment
  paymentSummary: 'Resumen de pago',
  processingPayment: 'Procesando pago',
  processingPaymentDescription:
    'Estamos procesando tu pago y en pocos minutos recibirás la confirmación en tus notificaciones.',
  cellphone: 'Celular',
  operator: 'Operador',
  amount: 'Monto',
  errorOccured: 'Ocurrió un error',
  recharchingError: 'Lo sentimos, tuvimos problemas realizando la recarga.',
  paymentUnconfirmed:
    'No pudimos confirmar este pago y es posible que se haya realizado. Revisa tus movimientos antes de intentarlo de nuevo.',
  retryPayment: 'Reintentar pago',
  insufficientFundsError: 'Pago rechazado por fondos insuficientes',
  insufficientFundsErrorDescription:
    'Tu saldo no alcanza para realizar este pago.\n\nHaz más tareas para ganar más dinero.',
  rechargeSummary: 'Resumen de la recarga',
};
