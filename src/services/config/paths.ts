/** Keeps untrusted input, such as a scanned code, inside one URL segment or query value. */
const encode = (value: string | number | boolean) => encodeURIComponent(String(value));

type Id = string | number;

/**
 * Backend paths, for `apiClient` unless noted. A path ending in "/" is followed directly by an id;
 * the others are complete, or the caller appends "/…" or "?…".
 */
export const paths = {
  // Quest service and task reservation.
  QUEST_GRAPHQL: '/graphql',
  QUEST: '/quests/',

  // Login.
  API_OAUTH: 'auth/oauth/token',
  REQUEST_VERIFICATION_CODE: 'auth/verification-code',
  REQUEST_TOKEN: 'auth/token',
  LOGOUT: 'auth/token',
  BLOCK_USER: 'auth/block-user',

  // The worker's profile (`baseClient`).
  USER_DATA: 'users/me',
  UPDATE_USER_SETTINGS: 'users/me/settings',
  USER_APP_INFO: 'users/me/app-info',
  UPDATE_PRIVACY_POLICY_STATUS: 'users/me/privacy-policy',
  TASK_TYPES: 'task-types',
  REFERRALS_INFO: 'referrals',
  MESSAGES: 'messages',
  VALIDATE_APP_VERSION: 'app-version',
  ONBOARDING: 'onboarding',
  ONBOARDING_DATA: 'onboarding/options',
  USER_EXISTS_V2: 'users/exists',
  ACTIVATE_USER: 'users/me/activate',
  UPDATE_ERP_STAGE: 'users/me/stage',
  USER_BANK_ACCOUNT: 'bank-account',
  SAVE_BANK_ACCOUNT: 'bank-account',
  CLABE_VALIDATION: 'bank-account/validation',

  // Control tower.
  CONTROL_TOWER_CHECKIN: 'control-tower/api/checkin',
  CONTROL_TOWER_CHECKIN_INFO: 'control-tower/api/checkin-info',
  CONTROL_TOWER_CHECKOUT: 'control-tower/api/checkout',
  CONTROL_TOWER_USER_BUSY: 'control-tower/api/user/busy',
  CONTROL_TOWER_USER_READY: 'control-tower/api/user/ready',
  CONTROL_TOWER_USER_BACK_STORE: 'control-tower/api/user/back-to-store',
  CONTROL_TOWER_ASSIGN: 'control-tower/api/assign',
  CONTROL_TOWER_ACCEPT_INVITATION: 'control-tower/api/invitations/accept',
  CONTROL_TOWER_REJECT_INVITATION: 'control-tower/api/invitations/reject',
  CONTROL_TOWER_TIMEOUT_INVITATION: 'control-tower/api/invitations/timeout',
  CONTROL_TOWER_QUEST_WS: 'control-tower/api/quests/',
  CONTROL_TOWER_WS: 'control-tower/socket',

  // Forms (`FORM_SCHEMA` uses `keloClient`), submissions and files.
  FORM_SCHEMA: '/form-schemas',
  FORM_SUBMISSION: 'submissions',
  COMPLETE_SUBMISSION: 'submissions/complete',
  DOWNLOAD_URL: 'files/download-url',
  PRE_SIGNED_URL: 'files/upload-url',
  BULK_CSV_GET_SIGNED_URL: 'bulk-csv/api/request-upload-url',

  // Products and orders.
  SEARCH: 'products',
  GET_PRODUCT_PATH: '/sku/',
  OPTIONS_REPORT_PRODUCT: 'products/report-options',
  PICKING_EVENTS: 'picking-events',
  GENERATE_CODE: 'delivery-code/generate',
  VERIFY_CODE: 'delivery-code/verify',
  RESEND_CODE: 'delivery-code/resend',
  BARCODE_GENERATOR: 'checkout-barcode/',

  // Wallet.
  TRANSACTIONS: 'transactions',
  TRANSACTIONS_TOTAL: 'transactions/total',
  TRANSACTION_QUEST_DETAIL: 'transactions/quests/',
  WALLET_FEE: 'wallet/fee',
  DLOCAL_REDEEM: 'wallet/payout',
  REDEMPTION_OPTIONS: 'redemption/options',
  REDEMPTION_COMPANIES: 'redemption/companies',
  REDEMPTION_SERVICES: 'redemption/services',
  REDEMPTION_BARCODE: 'redemption/barcode',
  REDEMPTION_ORDERS: 'redemption/orders',
  USER_INVOICING: 'invoicing/users/',
  REDEEM: '/redeem',

  // Ranking and metrics.
  USER_RANKING: 'ranking/users/',
  USER_SUMMARY: '/summary',
  USER_RANKS: 'ranking/levels',
  QMETRICS: 'metrics/users/',

  FORM_PUBLISH_PICKING: (orderId: Id) => `/orders/${encode(orderId)}/publish`,
  BULK_CSV_GET_GET_URL: (fileId: Id) => `/bulk-csv/api/request-download-url/${encode(fileId)}`,
  CONTROL_TOWER_USER_SUMMARY: (userId: Id, room: string) =>
    `control-tower/api/user/summary/${encode(userId)}/${encode(room)}`,
  CONTROL_TOWER_ACTIVE_INVITATIONS: (userId: Id) =>
    `control-tower/api/user/list-active-invitations/${encode(userId)}`,
  STORE_SUGGESTION: (latitude: Id, longitude: Id) =>
    `store-suggestions/api/stores_by_location?country=MX&latitude=${encode(latitude)}&longitude=${encode(longitude)}`,
  STORE_SUGGESTION_STANDALONE_VERTICALS: (
    latitude: Id,
    longitude: Id,
    devicePlatform: string,
    country: string,
    vehicleType: string,
  ) =>
    `store-suggestions/api/v2/stores?device=${encode(devicePlatform)}&latitude=${encode(latitude)}` +
    `&longitude=${encode(longitude)}&country=${encode(country)}&vehicle_type=${encode(vehicleType)}` +
    '&view=standalone_verticals',
  OSTREL_SEND_NOTIFICATION: (template: string) =>
    `ostrel/messages/${encode(template)}/notifications`,
  VALIDATE_TOKEN: (taskId: Id) => `picking-delivery/validate-token/${encode(taskId)}`,
  GET_ORDER_STATUS: (taskId: Id) => `quorvi/quests/external-status?quest_id=${encode(taskId)}`,
  GET_EXTERNAL_ORDER: (orderId: Id) => `quorvi/external-order?order_id=${encode(orderId)}`,
  GET_VTEX_ORDER_STATUS: (orderId: Id) =>
    `picking-delivery/dastiro-io/external-order-detail/status/${encode(orderId)}`,
  SUGGESTED_ADDRESS: (addressId: Id) => `/api/addresses/${encode(addressId)}/suggestion`,
  GET_RESERVATIONS: (userId: Id, storeId: Id, brandId: Id, now: Id | boolean) =>
    `api/reservations/users/${encode(userId)}?store_id=${encode(storeId)}&brand_id=${encode(brandId)}&now=${encode(now)}`,
  GET_RESERVATIONS_SETTINGS: (userId: Id, storeId: Id, brandId: Id, country: string) =>
    `api/reservations/settings?user_id=${encode(userId)}&store_id=${encode(storeId)}&brand_id=${encode(brandId)}&country=${encode(country)}`,
} as const;

/** The Kelo service's GraphQL endpoint. */
export const KELO_GRAPHQL = '/graphql';
