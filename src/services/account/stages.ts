/*
 * Tells the back office which onboarding stage a worker has reached, and optionally at which
 * store. Both travel in the query string of a POST request whose result is not looked at.
 */
import { postRequest } from '@/services/api/clients';
import { k } from '@/services/config';

/** Onboarding stages, as the back office names them. */
export const STAGES_ERP = {
  USER_REGISTERED: 'User registered',
  BASIC_INFO: 'Basic info',
  TRAINING_ONE_COMPLETED: 'Training one completed',
  TRAINING_TWO_COMPLETED: 'Training two completed',
  TRAINING_THREE_COMPLETED: 'Training three completed',
  TRAINING_FOUR_COMPLETED: 'Training four completed',
  BV_DUMMY_ASSIGNED: 'BV dummy assigned',
  STORE_SELECTED: 'Store selected',
  CONFIRM_ASSITANCE: 'Confirm assistance',
  CONFIRM_ASSITANCE_2: 'Confirm assistance 2',
  NAVIGATE_STORE: 'Navigate store',
  ARRIVATE_AT_STORE: 'Arrive at store',
  DUMMY_STARTED: 'Dummy started',
  DUMMY_COMPLETED: 'Dummy completed',
  UTG_SELECTED: 'UTG selected',
  TRAININGS_COMPLETED: 'Trainings completed',
  ONBOARDING_COMPLETED: 'Onboarding completed',
  WAITING: 'Waiting',
} as const;
/**
 * The union of the texts, not of the keys: callers pass `STAGES_ERP.DUMMY_COMPLETED`, which is
 * sent as "Dummy%20completed".
 */
export type Stage = (typeof STAGES_ERP)[keyof typeof STAGES_ERP];

/** Best effort: a lost update does not affect the worker, so errors are ignored. */
export async function updateStageInERP(stage: Stage, storeId?: number | string): Promise<void> {
  // Only undefined leaves the store out; an id of 0 is still sent. Store 8 adds "&store=8".
  const store = storeId === undefined ? '' : `&store=${encodeURIComponent(storeId)}`;
  await postRequest(`${k.api.UPDATE_ERP_STAGE}?stage=${encodeURIComponent(stage)}${store}`);
}
