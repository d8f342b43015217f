import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { getCheckinAllowed } from '@/services/api/graphqlApi';
import { errorTrack } from '@/services/errors';

const VERSION_CHECK_ACTIONS = { NONE: 'none', FORCE: 'force', RECOMMEND: 'recommend' } as const;

/**
 * Whether this app version may check in. False only when the worker leaves to update: a failed
 * version check must not stop anyone from working.
 */
export async function mayCheckIn(storeId: number | string): Promise<boolean> {
  const { data, error, traceId } = await getCheckinAllowed(storeId);
  if (error) {
    errorTrack(new Error('checkin-allowed'), { error, traceId });
    return true;
  }
  const action = data?.action?.toLowerCase();
  const isForced = action === VERSION_CHECK_ACTIONS.FORCE;
  if (!isForced && action !== VERSION_CHECK_ACTIONS.RECOMMEND) return true;

  return new Promise((resolve) => {
    const update = {
      text: strings.ok,
      onPress: () => {
        links.open(data?.link ?? '').catch(() => {});
        resolve(false);
      },
    };
    const skip = { text: strings.cancel, onPress: () => resolve(true) };
    showAlert(
      isForced ? strings.upgradeForcedTitle : strings.upgradeRecommendedTitle,
      isForced ? strings.upgradeForcedMessage : strings.upgradeRecommendedMessage,
      isForced ? [update] : [update, skip],
    );
  });
}
