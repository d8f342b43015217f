/**
 * The one door through which screens reach the services. It only passes on: every name is that of
 * its own module, which services import directly so that any of them can load first.
 */
export { k } from '@/services/config';
export {
  getAccessToken,
  getOAuthToken,
  getRefreshToken,
  kvstorage,
  removeToken,
  setOAuthToken,
  storage,
} from '@/services/storage';
export { updateQuestInProgressStatus } from '@/services/api/questActions';
export { useKeyboard } from '@/platform/useKeyboard';
export { StyleBar, StyleBarBalance, styleBarHeight, styleBarPaddingTop } from '@/theme/header';

export * from '@/services/analytics';
export * from '@/services/errors';
export * from '@/services/flags';

export * from '@/services/navigation';
export * from '@/services/signupNavigation';

export * from '@/services/formatters';
export * from '@/services/validators';
export * from '@/services/dates';
export * from '@/services/countries';
export * from '@/services/styles';
export * from '@/services/screenMetrics';

export * from '@/services/geo';
export * from '@/services/location';
export * from '@/services/checkinGate';
export * from '@/services/clientApp';
export * from '@/services/questRules';
export * from '@/services/tasks/questsScreenHelpers';

export * from '@/services/checkin';
export * from '@/services/presence';
export * from '@/services/permissions';
export * from '@/services/push';

export * from '@/services/photos';
export * from '@/services/time';
export * from '@/services/sound';

export * from '@/services/customerUpdates';
export * from '@/services/errorCodes';
export * from '@/services/stages';
export * from '@/services/supportChat';

export * from '@/services/submission/answers';
export * from '@/services/submission/condition';
export * from '@/services/submission/deleteImages';
export * from '@/services/submission/finalOrder';
export * from '@/services/submission/photoMeta';
export * from '@/services/submission/purgeQuests';
export * from '@/services/submission/small';
export * from '@/services/submission/taskSettings';
export * from '@/services/submission/transformSku';
