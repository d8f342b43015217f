import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { k } from '@/services/config';
import { navigateWithParams, navigation } from '@/services/navigation/navigation';

type Worker = {
  name?: string | null;
  lastname1?: string | null;
  phone?: string | null;
  email?: string | null;
};

/** Orders of one client are picked in that client's own app, which is told who comes. */
export async function openBellvoDeepLinkForQuest(quest: Quest, worker: Worker): Promise<void> {
  if (quest.type === QUEST_TYPES.Dummy) {
    navigateWithParams(navigation, 'ModalWebScreen', {
      url: k.training.BELLVO,
      title: strings.dummyTask,
    });
    return;
  }
  const order = quest.pickingAndDelivery;
  const link = (order?.deepLinkBaseUrl ?? '') + queryOf(order?.encryptedToken, worker);
  // Systems hide which apps are installed, but fail to open a link that no app takes.
  await links.open(link).catch(offerApp);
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

function offerApp() {
  showAlert(strings.errorOops, strings.download_caminel_to_continue_with_the_task, [
    { text: strings.ok, onPress: () => void links.open(k.stores.caminel).catch(() => {}) },
  ]);
}
