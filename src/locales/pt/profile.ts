/*
 * Supplies the Portuguese texts for the profile area: menu, metrics, digital credential,
 * trainings, referrals, account deletion and notifications. The download addresses are not written
 * in the texts but come from appPages, called with 'BR' while the module loads. Its result goes to
 * a small builder whose two entries are then spread into the exported object, so callers find them
 * beside the plain strings. Because of that, the addresses are fixed from the first import
 * onwards, while amounts, codes and counts are filled in whenever an entry is called.
 */
import { type AppPages, appPages } from '../appPages';

/** Shared through messaging apps, which render text between asterisks in bold. */
const invitations = ({ googlePlay, appStore }: AppPages) => ({
  // The parameter order differs from the order in the text: the symbol comes last in the call but
  // is printed before the amount. With 50, 'BRL', 'ABC1' and 'R$' the second paragraph offers R$50
  // BRL and ends in *ABC1*. Three of the four parameters are strings, so a swapped code and symbol
  // would still compile. The array holds eight paragraphs, and the join puts a blank line between
  // them. Keep both asterisks of a pair inside one paragraph and leave the addresses outside them.
  referralShareCodeMessage: (amount: number, currency: string, code: string, symbol: string) =>
    [
      'Vamos ganhar dinheiro juntos! 🤑',
      `Comece logo a fazer tarefas e ganhe ${symbol}${amount} ${currency} extras ao se cadastrar com o meu código: *${code}*`,
      `1. *Baixe o app da Quorvi no Google Play:* ${googlePlay}`,
      `Se preferir a App Store, baixe por aqui: ${appStore}`,
      '2. *Abra o app e crie uma conta.*',
      '3. Durante o cadastro vão perguntar se alguém indicou você: *digite o meu código.*',
      '4. Termine de criar a sua conta. No final você recebe *todas as informações* para ganhar o seu bônus.',
      'Se precisar de ajuda, fale comigo. *Vamos fazer isso juntos!* ✌️',
    ].join('\n\n'),
  shareAppLinks: `Oi! Venha para a Quorvi e ganhe um dinheiro extra fazendo tarefas em lojas. Baixe o app e saiba mais.\n\nApp Store: ${appStore}\nPlay Store: ${googlePlay}.`,
});

/**
 * Eleven metrics appear here, each with a _title and a _description entry, so a new metric needs
 * both keys. The curp and invalidCurp keys hold texts about the CPF, so search by key and not by
 * wording. Some training texts are halves of a sentence: complete_mandatory_courses ends in a
 * comma and a space, and unlock_tasks continues it in lower case. data_privacy_message receives
 * the help centre label as an argument, since an object literal cannot read its own entries while
 * it is being built; passing the help_center text keeps both labels equal.
 */
export const profile = {
  // Menu
  seeMyCourses: 'Meus cursos',
  seeMyDigitalID: 'Minha credencial digital',
  logout: 'Sair da conta',
  help_center: 'Central de ajuda',
  checking_updates: 'Procurando atualizações...',
  downloading_update: 'Baixando atualização...',
  something_failed_with_update: 'Ops, algo deu errado na atualização',
  you_are_checking_out_when_you_have_orders_in_progress:
    'Você não pode fazer check-out com pedidos em andamento!',
  about_this_app_version: 'Novidades desta versão',
  data_privacy: 'Privacidade de dados',
  yourInfo: 'Suas informações',

  // Metrics: the key of a title or a description begins with the name of the metric
  meaningOfYourMetrics: 'O que significam as suas métricas',
  quest_complete_before_delivery_window_end_time_rate_title: 'Entregas no prazo',
  quest_complete_before_delivery_window_end_time_rate_description:
    'Tarefas que você concluiu antes do fim da janela de entrega.',
  quest_complete_before_pickup_window_end_time_rate_title: 'No prazo',
  quest_complete_before_pickup_window_end_time_rate_description:
    'Tarefas de picking que você concluiu antes do fim da janela de entrega delas.',
  quest_reserve_start_rate_title: 'Presença nas reservas',
  quest_reserve_start_rate_description: 'Reservas a que você compareceu.',
  quest_start_abort_rate_title: 'Desistências',
  quest_start_abort_rate_description: 'Reservas que você começou e abandonou.',
  quest_start_before_delivery_window_end_time_rate_title: 'Entregas iniciadas no prazo',
  quest_start_before_delivery_window_end_time_rate_description:
    'Entregas que você iniciou antes do fim da janela de entrega.',
  quest_start_before_pickup_window_end_time_rate_title: 'Picking iniciado no prazo',
  quest_start_before_pickup_window_end_time_rate_description:
    'Tarefas que você iniciou antes do fim da janela de retirada.',
  quest_start_soft_reject_rate_title: 'Tarefas devolvidas',
  quest_start_soft_reject_rate_description:
    'Pedidos que voltaram para você corrigir durante a revisão.',
  quest_start_submit_rate_title: 'Tarefas revisadas',
  quest_start_submit_rate_description:
    'Tarefas que você enviou para revisão em comparação com as que iniciou.',
  quest_submit_before_delivery_window_end_time_rate_title: 'Revisões no prazo',
  quest_submit_before_delivery_window_end_time_rate_description:
    'Tarefas que você enviou para revisão antes do fim da janela de entrega.',
  quest_submit_before_pickup_window_end_time_rate_title: 'Revisões de picking no prazo',
  quest_submit_before_pickup_window_end_time_rate_description:
    'Tarefas que você enviou para revisão antes do fim da janela de retirada.',
  quest_submit_complete_rate_title: 'Revisões aprovadas',
  quest_submit_complete_rate_description:
    'Tarefas concluídas em comparação com as que você enviou para revisão.',

  // Digital ID
  credentialValidUntil: 'Credencial válida até',
  digitalID: 'CREDENCIAL DIGITAL',
  forStoreAccess: 'PARA ACESSO ÀS LOJAS',
  digitalIdDisclaimer:
    'Esta credencial é pessoal e intransferível e identifica a pessoa indicada nela como trabalhador independente. Ela não identifica o portador como funcionário da Quorvi nem da empresa para a qual o serviço é prestado. A Quorvi não se responsabiliza pelo uso indevido desta credencial.',
  permissionsTitle: 'Para salvar a sua credencial, permita que o app acesse as suas fotos.',
  curp: 'CPF',

  // Profile update
  enterGender: 'Gênero',
  emptyGender: 'Selecione o seu gênero',
  male: 'Masculino',
  female: 'Feminino',
  invalidCurp: 'Informe um CPF válido',
  updateData: 'Atualizar dados',
  updateDataSuccess: 'Os seus dados foram atualizados',
  updateDataFail: 'Não conseguimos atualizar os seus dados. Tente novamente',
  surname: 'Sobrenome',
  motherMaidenName: 'Segundo sobrenome',

  // Trainings
  you_can_complete_tasks: 'Você já pode fazer tarefas! ',
  complete_mandatory_courses: 'Conclua os seus treinamentos obrigatórios, ',
  complete_optional_courses: 'Conclua também os cursos opcionais.',
  unlock_tasks: 'e desbloqueie mais tarefas.',
  no_courses_available: 'No momento não há cursos disponíveis',
  no_courses_assigned: 'Você não tem cursos atribuídos',
  optional: 'Opcional',
  complete_courses: 'Conclua os cursos de cada marca para fazer as tarefas dela',
  categories: 'Categorias',
  search_by_brand: 'Procure por marca',

  // Referrals
  referralButton: 'Convide seus amigos',
  referralShareTitle: 'Compartilhe o seu código',
  // Prints the symbol directly against the amount and then the currency code, so 25, 'BRL' and
  // 'R$' give R$25 BRL. The number is converted as it stands, without rounding or digit grouping:
  // 1000 appears as 1000. Unlike referralShareCodeMessage, there is no code between currency and
  // symbol, so argument lists cannot be copied from one to the other.
  referralScreenTitle: (amount: number, currency: string, symbol: string) =>
    `Compartilhe seu código e ganhe ${symbol}${amount} ${currency} para cada amigo que você convidar`,
  referralScreenText: 'Seu amigo também ganha um extra quando se cadastra com o seu código.',
  referralHowItWorksButton: 'Como funciona?',
  // The number of tasks comes first and the reward second. Both are plain numbers, so the compiler
  // does not notice a swap that would promise the wrong sum. With 10, 50, 'BRL' and 'R$' the title
  // asks for 10 tarefas and offers R$50 BRL.
  referredScreenTitle: (tasks: number, amount: number, currency: string, symbol: string) =>
    `Complete ${tasks} tarefas e você ganhará ${symbol}${amount} ${currency} extras graças ao seu amigo.`,
  referredScreenHowItWorks: 'Como funciona?',
  referredScreenTimeToCompleteGoal: 'Tempo para atingir a sua meta',
  // Expects a whole number of days already worked out by the caller. Nothing is rounded here, so a
  // remaining time of 2.5 would be shown as 2.5 dias, while 7 gives 7 dias.
  referredScreenDays: (days: number) => `${days} dias`,
  referredScreenYourProgress: 'Seu progresso',
  // Shows progress towards the goal as two raw counts: 3 approved out of 10 needed reads 3 / 10.
  // The first is not capped at the second, so 12 and 10 would show 12 / 10 unless the caller
  // limits it.
  referredScreenTasksProgress: (approved: number, needed: number) =>
    `Você carrega ${approved} / ${needed} tarefas`,
  referredWantToRefeerTitle: 'Quer ter o seu próprio código?',
  // The count is the minimum for obtaining a code of one's own, as the words pelo menos state. It
  // is therefore a threshold and not the number of tasks still missing: with 5 the text asks for
  // at least 5 tarefas, whatever has been done so far.
  referredWantToRefeerText: (tasks: number) =>
    `Atreva-se a completar pelo menos ${tasks} tarefas e obtê-lo.`,
  referralShareCodeButton: 'Compartilhar meu código',
  referralProgramCommingSoon: 'Em breve você poderá ganhar convidando seus amigos!',
  inviteToDownload: 'Compartilhar o app',
  inviteYourFriends: 'Convide seus amigos\npara a Quorvi!',
  takeIntoConsideration: 'Vale lembrar',
  noActiveCampaigns: 'No momento não há campanhas ativas com bônus por convite.',
  ...invitations(appPages('BR')),

  // Privacy and account deletion
  data_privacy_message: (helpCenter: string) =>
    `Fazendo favor nos contate por meio da "${helpCenter}" para esclarecer suas dúvidas e consultas sobre privacidade de dados, incluindo conta/exclusão de dados`,
  deleteAccountButton: 'Excluir minha conta',
  deleteAccountTitle: 'Quer excluir a sua conta?',
  deleteAccountMessage:
    'Você não poderá mais entrar no app com ela. Se tiver saldo, faça o saque antes de excluir a conta.',
  deleteAccountError:
    'Houve um erro ao excluir a sua conta.\nPor favor, tente novamente mais tarde.',
  deleteAccountConfirmTitle: 'Conta excluída',
  deleteAccountConfirmMessage: 'Excluímos a sua conta e vamos encerrar a sua sessão.',

  // Notifications
  emptyNotices: 'Aqui vão aparecer notificações com informações para você',
  task_approved: 'Tarefa aprovada',
  task_rejected: 'Tarefa rejeitada',
  attempts: 'tentativas',
  task_received: 'Tarefa recebida',
  resend: 'Reenviar',
  sorry_this_task_is_no_longer_available: 'Sentimos muito, esta tarefa não está mais disponível',
};
