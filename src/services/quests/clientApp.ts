import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { k } from '@/services/config';
import { openFromPage } from '@/services/navigation/navigation';

type Worker = {
  name?: string | null;
  lastname1?: string | null;
  phone?: string | null;
  email?: string | null;
};

/** Bellvo orders are picked in Bellvo's own app; the deep link identifies the worker to it. */
export async function openBellvoDeepLinkForQuest(quest: Quest, worker: Worker): Promise<void> {
  if (quest.type === QUEST_TYPES.Dummy) {
    openFromPage('ModalWebScreen', {
      url: k.training.BELLVO,
      title: strings.dummyTask,
    });
    return;
  }
  const order = quest.pickingAndDelivery;
  const link = absoluteUrl(order?.deepLinkBaseUrl ?? '') + queryOf(order?.encryptedToken, worker);
  // The OS hides which apps are installed, but opening a link with no handler rejects.
  await links.open(link).catch(promptInstall);
}

function queryOf(token: string | null | undefined, worker: Worker): string {
  const values = {
    token,
    firstName: worker.name,
    lastName: worker.lastname1,
    phoneNo: worker.phone,
    emailId: worker.email,
  };
  const pairs = Object.entries(values).map(
    ([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`,
  );
  return `?${pairs.join('&')}`;
}

function promptInstall() {
  showAlert(strings.errorOops, strings.download_caminel_to_continue_with_the_task, [
    { text: strings.ok, onPress: () => void links.open(k.stores.caminel).catch(() => {}) },
  ]);
}
