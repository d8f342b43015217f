import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';

type Status = 'UP_TO_DATE' | 'UPGRADE_RECOMMENDED' | 'UPGRADE_REQUIRED' | (string & {});

/** Logs the worker out and returns to the gate. */
type LogOut = () => Promise<void>;

async function openStorePage() {
  const page = k.device.PLATFORM === 'ios' ? k.stores.appStoreUrl : k.stores.url;
  if (await links.canOpen(page)) await links.open(page);
}

function askToUpgrade(status: Status, logOut: LogOut): void {
  const isRecommended = status === 'UPGRADE_RECOMMENDED';
  const onPressUpgrade = async () => {
    // Logging out a checked-in worker restarts the app, so open the store listing first.
    await openStorePage().catch(() => {});
    if (status !== 'UPGRADE_REQUIRED') return;
    await logOut();
    // The upgrade is mandatory.
    askToUpgrade(status, logOut);
  };
  showAlert(
    strings.updateTitle,
    isRecommended ? strings.updateRecommended : strings.updateRequired,
    [
      { text: strings.upgrade, onPress: () => void onPressUpgrade() },
      ...(isRecommended ? [{ text: strings.notNow }] : []),
    ],
    { cancelable: false },
  );
}

/**
 * Checks whether this app version is still supported. Does not wait for the alert to be dismissed.
 */
export async function checkVersion(logOut: LogOut): Promise<void> {
  // A failed check says nothing, as it runs on every return to the app, however weak the signal.
  const { data } = await getResponse<{ status?: Status } | null>(k.api.VALIDATE_APP_VERSION, {
    params: { version: k.device.APP_VERSION, devicePlatform: k.device.PLATFORM },
  });
  const status = data?.status;
  if (status && status !== 'UP_TO_DATE') askToUpgrade(status, logOut);
}
