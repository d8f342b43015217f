import { type Answers } from '../Form';
import { type SubmissionParams } from './forms';
import { type BatchedQuest, type OrderStepParams, type TaskPageParams } from './task';

/** With neither member set, the map leads to the order's drop-off. */
export type DeliveryMapMode = {
  /** Leads to the store, where the orders are collected. */
  driveToStore?: boolean;
  /** If not empty, leads back to the store with these orders. */
  questsToReturn?: BatchedQuest[];
};

export type GeofenceProblemsSource = 'CONTINUE_FAR_FROM_DROP_OFF' | 'FORGOT_CLOSE_FAR_FROM_DROPOFF';

/** Who opened the address correction. Sent to the backend, misspelling included. */
export const CORRECT_ADDRESS_SOURCES = {
  HAMBURGER_BUTTON: 'HAMBURGER_BUTTON',
  INCORRECT_ADDRESS_MODAL: 'INCORRECT_ADDRESS_MODAL',
  DELIVERY_RECOMENDATION: 'DELIVERY_RECOMENDATION',
  GEOFENCE_PROBLEMS: 'GEOFENCE_PROBLEMS',
} as const;
export type CorrectAddressSource = keyof typeof CORRECT_ADDRESS_SOURCES;

export type DeliveryRouteParams = {
  FormDeliveryPickupOrder: OrderStepParams;
  /** Build these with `deliveryMapParams`. */
  FormDeliveryMap: OrderStepParams & DeliveryMapMode;
  FormDeliveryFullRoute: OrderStepParams;
  FormDeliveryRecomendation: OrderStepParams;

  FormDeliverySummary: OrderStepParams & Pick<SubmissionParams, 'onPendingBatch'>;
  FormUploadEvidence: OrderStepParams;
  ReportProblemScreen: TaskPageParams & {
    /** Runs just before a return to the store is reported. */
    onSubmitAdditionalActions?: () => void;
  };
  UploadEvidenceReattemptsScreen: OrderStepParams;
  FormGeofenceProblems: OrderStepParams & {
    source: GeofenceProblemsSource;
    /** Reports the arrival and moves on; on failure it alerts and stays. Runs one at a time. */
    onConfirm: () => Promise<void>;
  };
  FormSearchAdress: OrderStepParams & {
    source: CorrectAddressSource;
    /** The worker is at the corrected point: saving calls `onConfirmAction` with the answer. */
    correctAndDeliver?: boolean;
    geofenceProblemsAnswer?: Answers;
    onConfirmAction?: (answers: Answers) => Promise<void>;
  };

  FormPinScreen: OrderStepParams;
  FormResendPinScreen: OrderStepParams;
  FormPinProblemsScreen: OrderStepParams;
};
