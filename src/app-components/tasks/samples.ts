import { type CardOrder, type FormattedQuest } from '@/model/FormattedQuest';
import { SHOPPER_STATUS, TASK_STATUS } from '../actions';

// One card for each state, for the gallery and the tests.

const task = (id: string, status: string, more: Partial<FormattedQuest> = {}): FormattedQuest => ({
  id,
  status,
  type: 'MERCHANDISING',
  title: 'Abarrotes',
  product: 'Café Altura',
  currency: '$',
  reward: '45.50',
  dueTime: '12 may, 18:00',
  taskLimit: 3,
  ...more,
});

const order = (
  id: string,
  orderStatus: string,
  more: Partial<CardOrder> = {},
  card: Partial<FormattedQuest> = {},
): FormattedQuest =>
  task(id, TASK_STATUS.shopper, {
    type: 'SHOPPER',
    title: 'Domicilios',
    product: 'Mercado Luna',
    pickingAndDelivery: {
      orderId: '880142',
      orderStatus,
      pickingTime: '12 may, 10:30',
      deliveryTime: '12 may, 12:00',
      onTime: true,
      cancelEnabled: true,
      ...more,
    },
    ...card,
  });

const slots = {
  '10:00 - 11:00': [{ orderId: '880142' }, { orderId: '880143', expressOrder: true }],
  '11:00 - 12:00': [{ orderId: '880150' }],
};

export const sampleTasks: readonly FormattedQuest[] = [
  task('open', 'OPEN', { pronto: true }),
  task('bellvo', TASK_STATUS.bellvo),
  task('reserved', TASK_STATUS.reserved),
  task('reserved-by-me', TASK_STATUS.reservedByMe, { store: 'Luna Centro' }),
  task('rejected', TASK_STATUS.reservedByMe, { countSoftReject: 1, maxSoftReject: 3 }),
  task('rejected-last', TASK_STATUS.reservedByMe, { countSoftReject: 3, maxSoftReject: 3 }),
  task('reserved-by-other', TASK_STATUS.reservedByOther),
  task('just-reserved', TASK_STATUS.justReservedByOther),
  task('limit', TASK_STATUS.limit),
  task('limit-bellvo', TASK_STATUS.limitBellvo, { taskLimit: undefined }),
  task('disabled', TASK_STATUS.disabled, { text: 'Solo para auditores' }),
  task('courses', 'OPEN', {
    stackType: TASK_STATUS.withCourses,
    displayType: 'STACK',
    totalTasks: 4,
    totalReward: 180,
    brandId: 7,
  }),
  order('order-open', SHOPPER_STATUS.Open, {}, { showAssignTask: true }),
  order(
    'order-held',
    SHOPPER_STATUS.Open,
    {},
    {
      disabledButton: true,
      reward: false,
      infoUserTask: { title: 'Picking por Ana', phoneNumber: '5550101' },
    },
  ),
  order('order-started', SHOPPER_STATUS.Started),
  order('order-late', SHOPPER_STATUS.Started, { onTime: false, cancelEnabled: false }),
  order(
    'order-in-progress',
    SHOPPER_STATUS.InProgress,
    { manualEnd: 'Terminar manualmente' },
    { deepLinkButton: 'Abrir Bellvo', inProgressMessage: 'Esperamos la confirmación de Bellvo' },
  ),
  order(
    'order-tagged',
    SHOPPER_STATUS.Delivered,
    {},
    {
      tags: [
        { name: 'Frágil', variant: 'warning', icon: 'WarningRound', priority: 2 },
        { name: 'Pagado', variant: 'positive', icon: 'Confirm', priority: 1 },
      ],
    },
  ),
  order(
    'order-lost',
    SHOPPER_STATUS.Canceled,
    {},
    {
      penaltyMessage: 'Tu reserva fue cancelada\npor inactividad',
      punishmentPeriod: 'No podrás usar el app hoy ni mañana',
    },
  ),
  order(
    'BTCH-slots',
    SHOPPER_STATUS.ContinueBatch,
    { orderId: '880142,880143,880150' },
    {
      shifts: slots,
      shiftDate: '12 may',
    },
  ),
  order('BTCH-chips', SHOPPER_STATUS.ContinueBatch, { orderId: '1001,1002,1003,1004,1005' }),
  task('booking', 'OPEN', {
    type: 'RESERVATION',
    description: 'mar 12 may, 9:00 a 13:00',
    totalReward: 300,
  }),
  task('booked', TASK_STATUS.reserved, { type: 'RESERVATION', description: 'mié 13 may' }),
  task('booking-disabled', TASK_STATUS.disabled, {
    type: 'RESERVATION',
    description: 'mié 13 may',
  }),
];
