import { shortName } from '../markup';

export const forms = {
  // Evidence camera
  permissionsMessage:
    'A Quorvi precisa acessar sua câmera, suas fotos e sua localização por GPS. Abra as configurações do celular e ative as permissões. Sua localização nos permite comprovar que as tarefas foram feitas no lugar certo. Ativar a câmera e o GPS não consome seus dados!',
  givePermissions: 'Dar permissões',
  takePhoto: 'Tirar foto',
  discardPhoto: 'Descartar foto',
  flipCamera: 'Trocar de câmera',
  pictureNotSaved:
    'Não conseguimos salvar a imagem. Verifique se há espaço no seu celular e tente de novo.',
  allowInBrowserSettings: 'Permita nas configurações deste site, ao lado do endereço no navegador.',
  locationDisabled: 'Precisamos da sua localização para usar a câmera. Ative o GPS do seu celular.',

  // Photos and signatures
  cameraPhoto: 'Tirar foto',
  galleryPhoto: 'Escolher da galeria',
  sign_here: 'Assine aqui',
  invalid_location_title: 'Sua localização\nnão está correta',
  invalid_location_copy:
    'Detectamos que você não está na localização do cliente, isso pode marcar o pedido como não entregue. Quer continuar?',
  sign_without_location: 'Se você continuar sem ela, o pedido pode ser marcado como não entregue.',
  nextScreen: 'Próximo',

  // Validation errors
  validationRequired: 'Este campo é obrigatório',
  validationNumber: 'Este campo deve ser um número',
  validationNumberInteger: 'Este campo deve ser um número inteiro',
  validationNumberPositive: 'Este campo deve ser um número positivo',
  validationArrayEmpty: 'Este campo não pode ficar vazio',
  validationArrayMax: 'Este campo tem itens demais (máximo: {0})',
  validationStringEmpty: 'Este campo não pode ficar vazio',
  validationStringMax: 'Este texto é muito longo (tamanho máximo: {0})',
  validationStringMin: 'Este texto é muito curto (tamanho mínimo: {0})',
  youNeedToEnterA: 'É necessário informar um',

  // Products of an order
  addProductWithoutStockCopy: 'Confirme a quantidade de produtos antes de continuar',
  addProductNotAvailableCopy:
    'Se você continuar, vai adicionar o produto que está marcado como pendente... Quer continuar?',
  picking_product_qty_warning:
    'O produto será adicionado a Não disponíveis para você ligar para o cliente e ver o que colocar no lugar',
  confirmation: 'Confirmação',
  get_weight_from_scale: 'Obter o peso da balança',
  messageMovedProductToPendingList: (name: string) =>
    `${shortName(name)} <b>adicionado a Pendente</b>`,
  messageDeletedProduct: (name: string) => `${shortName(name)} <b>foi removido.</b>`,
  messageUpdatedProduct: (name: string) => `${shortName(name)} foi <b>atualizado.</b>`,
  scannerMessageProductAddedSuccess: (name: string) =>
    `${shortName(name)} <b>Adicionado ao carrinho</b>`,
  replacementRemovedAndRestoredOriginal:
    'A substituição foi removida e o produto original foi restaurado.',

  // Loading and submission
  errorDescription: 'Parece que houve um erro ao carregar esta tela.',
  errorRetry: 'Tentar novamente',
  incorrectForm: 'Houve um problema ao iniciar esta tarefa',
  questCompleted: 'Concluída!',
  rewardAvailable: 'O valor será adicionado em seu saldo em até 96 horas 4 dias úteis',
  you_have_already_submitted_this_task_previously: 'Você já enviou esta tarefa anteriormente',
  next_delivery: 'Próxima entrega',
  tasks_group_completed: 'Grupo de tarefas concluído',
  please_correct_submission:
    'Você não fez correções na sua tarefa, corrija os campos para que ela não seja rejeitada.',
};
