import { ids } from '@/theme/testIdGroup';

/** Test ids of the kit's elements. Screens use `@/theme/testids`. */
export const testids = {
  /** Task filter list. */
  filterScreen: ids('filterScreen', 'switchButton', 'taskType', 'applyButton'),
  /** Modal dialog. */
  modalComponent: ids(
    'modalComponent',
    'image',
    'headerText',
    'bodyText',
    'upperButton',
    'bottomButton',
    'thirdButton',
  ),
  /** Form fields and task-card action buttons. */
  forms: {
    ...ids('forms', 'input', 'checkbox', 'photo', 'dropdown', 'textarea', 'ratingScale'),
    buttonCancel: 'forms-button-cancel',
    buttonReserve: 'forms-button-reserve',
    buttonDeepLink: 'forms-button-deepLink',
    buttonTraining: 'forms-button-training',
    buttonStart: 'forms-button-start',
    buttonAssign: 'forms-button-assign',
    buttonEvidence: 'forms-button-evidence',
    buttonManualEnd: 'forms-button-manualEnd',
  },
  /** Select field's option list. */
  picker: {
    ...ids('picker', 'buttonLeft', 'buttonRight', 'buttonItem', 'itemLabel'),
    buttonToggle: 'picker-toggle',
  },
  /** Reservation header, fulfilment header, graph and level. */
  reservations: ids(
    'reservations',
    'maxLabel',
    'max',
    'currentLabel',
    'current',
    'fulfilledLabel',
    'fulfilled',
    'complianceButton',
    'fulfillmentBadge',
    'fulfillmentRate',
    'completed',
    'unfulfilled',
    'fullfillmentGraphic',
    'level',
  ),
  /** Task cards. */
  tasks: ids('tasks', 'brand', 'reward', 'orderId', 'disabledText'),
  /** Order drawer panel. */
  drawer: {
    ...ids('drawer', 'orderId', 'requestId', 'name', 'call', 'comments', 'address', 'version'),
    paymentMethod: 'drawer-payment-method',
    deliveryWindow: 'drawer-delivery-window',
    cartaPorte: 'drawer-carta-porte',
    buttonCancel: 'drawer-button-cancel',
    buttonReport: 'drawer-button-report',
    addressComments: 'drawer-address-comments',
    buttonWrongAddress: 'drawer-button-wrong-address',
    buttonNavigate: 'drawer-button-navigate',
    buttonScan: 'drawer-button-scan',
    buttonSummary: 'drawer-button-summary',
    buttonHelp: 'drawer-button-help',
  },
  /** Bottom sheet. */
  bottomSheet: ids('bottomSheet', 'closeButton'),
  /** Calendar. */
  qoCalendar: ids(
    'qoCalendar',
    'dayItem',
    'monthItem',
    'yearItem',
    'confirmButton',
    'viewSelectionButton',
    'nextButton',
    'previousButton',
    'closeButton',
  ),
  /** Check-in switch, carousel, continue button of a task card, picking product row. */
  orderHandler: {
    ...ids(
      'orderHandler',
      'connect',
      'carouselImage',
      'carouselText',
      'carouselBullet',
      'buttonContinue',
    ),
    products: 'orderHandler-product',
  },
} as const;
