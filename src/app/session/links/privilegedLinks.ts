import { strings } from '@/locales';
import { PRODUCT_STATUS } from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { k } from '@/services/config';
import { emitAppEvent } from '@/services/events';
import { checkOutContext } from '@/services/fences/checkOut';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { UserActions } from '@/store/user';
import { type ParsedLink } from './parseLink';

const MINUTE = 60_000;
const CHECKIN_FALLBACK_MS = 8 * 60 * MINUTE;
const GEOLOCATION_FALLBACK_MS = 15 * MINUTE;

type PrivilegedAction = {
  /** Text of the confirmation dialog. */
  question: string;
  run: () => unknown;
  /** Asks even if the link came in a push. */
  alwaysAsks?: boolean;
};

/**
 * Links that grant a permission or change stored data. The platform sends them in pushes, but any
 * web page could open one, so the worker must confirm links from any other source. Pushes can be
 * forged too, since the key for sending them ships in the app. So the worker also confirms those
 * that would cost them orders or change what a customer pays.
 */
export function privilegedActionOf(link: ParsedLink): PrivilegedAction | undefined {
  switch (link.kind) {
    case 'checkinFallback':
      return { question: strings.link_checkin_fallback, run: allowCheckinAnywhere };
    case 'geolocationFallback':
      return {
        question: strings.link_geolocation_fallback,
        run: () =>
          store.dispatch(
            UserActions.setGeolocationFallback(String(Date.now() + GEOLOCATION_FALLBACK_MS)),
          ),
      };
    case 'superviseStore':
      return {
        question: strings.link_supervise_store(link.storeId),
        run: () => supervise(link.storeId),
      };
    case 'productAnswer': {
      const { questId, productId, answer, state } = link;
      const { CLOSED } = PRODUCT_STATUS;
      return {
        question: strings.link_modify_product,
        alwaysAsks: true,
        run: () =>
          store.dispatch(
            SubmissionActions.setProductAnswers(productId, answer, CLOSED, state, null, questId),
          ),
      };
    }
    case 'checkOut':
      return {
        question: strings.link_checkout,
        alwaysAsks: true,
        run: () => checkOutContext('manual'),
      };
    default:
      return undefined;
  }
}

async function allowCheckinAnywhere() {
  const until = String(Date.now() + CHECKIN_FALLBACK_MS);
  await storage.set(k.storageKeys.CHECKIN_FALLBACK, until);
  emitAppEvent('storeRightsGranted');
  const buttons = [{ text: strings.ok }];
  showAlert(strings.done, strings.please_checkin_once_again, buttons, { cancelable: false });
}

async function supervise(storeId: number) {
  const stored = await readJson<unknown>(k.storageKeys.SUPERVISE_STORE);
  const known = Array.isArray(stored) ? (stored as number[]) : [];
  const ids = [...new Set([...known, storeId])];
  await storage.set(k.storageKeys.SUPERVISE_STORE, JSON.stringify(ids));
  emitAppEvent('storeRightsGranted');
  showAlert(`${strings.supervisor} ${ids.join(', ')}`);
}

/** Resolves to whether the worker confirmed. */
export const confirmAction = ({ question }: PrivilegedAction): Promise<boolean> =>
  new Promise((resolve) => {
    const buttons = [
      { text: strings.cancel, style: 'cancel' as const, onPress: () => resolve(false) },
      { text: strings.confirm, onPress: () => resolve(true) },
    ];
    showAlert(strings.link_asks, question, buttons, { cancelable: false });
  });
