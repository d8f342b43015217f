import {
  CURRENT_FLOW_STATUS,
  GEOFENCE_STATUS,
  SUBMISSION_STEP,
  type SubmissionRecord,
} from '@/model/Submission';

export type SubmissionState = {
  quests: Record<string, SubmissionRecord>;
  /** The task whose form is open. */
  currentQuestId: string;
  /** "BTCH…" followed by the open batch's task ids, comma-separated; empty outside a batch. */
  currentBatchId: string;
  /** Ids of the tasks submitted from this device; a resubmitted task appears twice. */
  historySubmissions: string[];
};

export const initialSubmissionState: SubmissionState = {
  quests: {},
  currentQuestId: '',
  currentBatchId: '',
  historySubmissions: [],
};

/** A factory, so that records never share an object or array. */
export const createSubmissionRecord = (questId: string): SubmissionRecord => ({
  version: 1,
  questId,
  origin: 'quests',
  productAnswers: {},
  headerAnswers: {},
  footerAnswers: {},
  separateAnswers: {},
  productStatus: {},
  productState: {},
  productMeta: {},
  additionalProducts: {},
  syncedFinalStep: false,
  syncedReplacements: false,
  dastiroBarCode: '',
  startedNavigation: false,
  calledCustomer: false,
  localState: '',
  sort: -1,
  showCallCustomerModal: true,
  currentStep: '',
  updated: 0,
  submissionTimestamp: null,
  delivered: null,
  isReady: false,
  startedNavigationToStore: false,
  startedNavigationReturn: false,
  atStore: false,
  atDropOff: false,
  atStoreToReturn: false,
  pickedOut: false,
  cancellationReason: '',
  dropOffLocation: { latitude: 0, longitude: 0 },
  realDistance: 0,
  productsStock: {},
  currentFlowStatus: CURRENT_FLOW_STATUS.RESET,
  numberReattempts: 0,
  numberReattemptsPerDay: 0,
  lastProductStateChanged: '',
  reattemptsReason: [],
  flags: [],
  geofenceAtDropoff: GEOFENCE_STATUS.NONE,
  addressSuggested: {},
  numberAddressSuggested: 0,
  currentPinAtCashierAttemps: 0,
  nearGeofenceTimeStamp: null,
  stockoutsTimeStamp: null,
  stockoutsAnswered: [],
  lastPinResendTimestamp: null,
  blockPinResend: false,
  pinSuccess: false,
  conversationId: '',
  prevConversationId: '',
  chatRequestTimeStamp: null,
  upsellingPaymentMethod: null,
});

const steps: ReadonlySet<string> = new Set(Object.values(SUBMISSION_STEP));

/**
 * Completes a record that another version of the app may have written. Fields that it lacks get
 * their initial value, and an unknown step is cleared, so that the task opens from its start.
 */
export function completeRecord(
  questId: string,
  record: Partial<SubmissionRecord>,
): SubmissionRecord {
  const complete = { ...createSubmissionRecord(questId), ...record };
  return steps.has(complete.currentStep) ? complete : { ...complete, currentStep: '' };
}
