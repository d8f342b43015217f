import { type Wire } from './wire';

/** A movement's `reason_type`. BILLQ7 is a service paid with the balance. */
export const TransactionReasonType = {
  BONUS: 'BONUS',
  COORDINATOR_PAYMENT: 'COORDINATOR_PAYMENT',
  CORRECTION: 'CORRECTION',
  BILLQ7: 'BILLQ7',
  REDEMPTION: 'REDEMPTION',
  REFERRAL_BONUS: 'REFERRAL_BONUS',
  REIMBURSEMENT: 'REIMBURSEMENT',
  REWARD: 'REWARD',
  SUPERVISOR_PAYMENT: 'SUPERVISOR_PAYMENT',
  TAX_RETENTION: 'TAX_RETENTION',
  VAT_RETURN: 'VAT_RETURN',
  /** The fee of a withdrawal. */
  ADVANCE_WITHDRAW: 'ADVANCE_WITHDRAW',
  OTHER: 'OTHER',
  REFUND: 'REFUND',
} as const;
export type TransactionReasonType = keyof typeof TransactionReasonType;

/** One movement of the worker's balance. */
export type Transaction = {
  id: string | number;
  /** A signed decimal, negative for money out. */
  amount: string;
  reason_type?: string | null;
  reason_details?: string | null;
  /** UTC, with no offset. */
  updated_at: string;
  /** A movement without a `quest_id` has no detail card. */
  account?: { quest_id?: string | number | null } | null;
};

/** One day's earnings. `created_at` is read as local time. */
export type TransactionDay = { created_at: string; amount: string };

/** The task, or the bill payment, behind a movement. */
export type TransactionQuestDetail = Wire<{
  provider_fields: Wire<{ account: string }>;
  description: string;
  pickingAndDelivery: Wire<{
    pickingOnly: boolean;
    deliveryWindowEndTime: string;
    orderInfo: Wire<{ totalLineItems: number }>;
  }>;
  /** Kilometres. */
  deliveryDistance: number | string;
  rewardAmount: number | string;
  completion: Wire<{ bonusAmount: number | string; autoPayment: boolean }>;
  brand: Wire<{ name: string }>;
  store: Wire<{ address: string; retailer: Wire<{ logoUrl: string }> }>;
}>;

/** The content of a detail card. */
export type TransactionDetail = Wire<{
  /** A picture, or the name of an icon. */
  logo: { uri: string } | string;
  title: string;
  subtitle: string;
  date: string;
  account: string;
  distance: number | string;
  totalLineItems: number;
  address: string;
  brand: string;
  amount: string;
  amountTotal: string;
  autoPayment: boolean;
}>;

/** Only the local calendar day of each bound counts. */
export type DateRange = { start: Date; end: Date };

export type RedemptionInput = Wire<{
  /** "phone", "barcode", "amount" or "picker". */
  input_type: string;
  /** Pickers only: "companies", "services" or "recharge_plans". */
  list_type: string;
  /** Text inputs only: "account" or "amount". */
  selected_key: string;
  label: string;
}>;

/** A way to spend the balance: the cash withdrawal, a top-up or a kind of bill. */
export type RedemptionOption = { id: string; label: string } & Wire<{
  description: string;
  image_uri: string;
  /** "CASH" for the withdrawal. */
  type: string;
  order: number;
  variants: { amount: number; available: boolean; id: string }[];
  meta: Wire<{ taxonomy_id: string; inputs: RedemptionInput[] }>;
}>;

export type RedemptionCompany = { id: string; name: string; image_uri?: string | null };

/** A top-up plan, a service, or a company's bill service. */
export type RedemptionService = { id: string } & Wire<{
  description: string;
  /** Cents. */
  amount: number;
  /** The permitted length of a bill number. */
  metadata: Wire<{ digits: Wire<{ min: number | string; max: number | string }> }>;
  image_uri: string;
}>;

export type RedemptionBarcodeRequest = {
  barcode: string;
  service_type_id: string;
  company_id: string;
};

/** `amount` is in cents. */
export type RedemptionBarcodeReply = Wire<{ amount: number; status: string }>;

/** A filled-in redeem form. `account` and `amount` are formatted as on screen. */
export type RedemptionSummary = {
  account: string;
  amount: string;
  serviceId: string;
  companyId: string;
  accountType: 'phone' | 'barcode';
  companyName: string;
};

export type RedemptionOrderRequest = {
  amount: string;
  provider_fields: { account: string };
  service_id: string;
  user_id: string;
};

/** The account or PIX key that withdrawals are paid into. The backend stores it as JSON text. */
export type BankAccount = {
  number: string;
  accountHolder?: { names?: string; lastName?: string };
  address?: string;
  documentId?: string;
  documentType?: string;
  bankName?: string;
  /** In Brazil, the kind of PIX key. */
  accountType?: string;
};

export type WithdrawalFee = {
  maxFreeWithdrawal: number;
  usedFreeWithdrawal: number;
  /** `amount` is a percentage of the withdrawal. */
  fee: { amount: number };
};

/** `amount` is whole currency units, digits only. */
export type WithdrawalRequest = { couponId: string; amount: string; phone: string };
