import { pause } from '@/lib/pause';
import { withTimeout } from '@/lib/withTimeout';
import { strings } from '@/locales';
import { type Quest, SUBMITTED_STATUS } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { type TaskLinkParams } from '@/model/routeParams/task';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { leaveToReload } from '@/platform/lifecycle/reload';
import { settings } from '@/platform/settings';
import { isHeldBy, lostAssignmentText } from '@/screens/orders-handler/shared/invitationRules';
import { confirmExit } from '@/screens/quests/shared/confirmExit';
import { isTrainee } from '@/services/account/training';
import { analyticsTrack } from '@/services/analytics';
import { getQuestById } from '@/services/api/graphqlApi';
import { readWorkingOrders } from '@/services/batch/useBatch';
import { getCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { emitAppEvent } from '@/services/events';
import {
  getCurrentRoute,
  goBack,
  navigateWithParams,
  navigation,
  openFromPage,
} from '@/services/navigation/navigation';
import { isTrainingRoute } from '@/services/navigation/signupRoutes';
import {
  findOpenTask,
  isStoreListOpen,
  isTaskOpen,
  isWorkOpen,
  webFormInView,
} from '@/services/navigation/taskStack';
import { appFormOf, formOf } from '@/services/quests/formOf';
import { isReservedBy } from '@/services/quests/questRules';
import { type SessionFunctions } from '@/services/session';
import { centralizeFeatureFlags } from '@/services/submission/taskSettings';
import { isInMainApp } from '../../navigator/rootNavigation';
import { type SessionStore } from '../sessionStore';
import { decrypt } from './decrypt';
import { taskDestination } from './goToTask';
import { type ParsedLink, parseLink } from './parseLink';
import { confirmAction, privilegedActionOf } from './privilegedLinks';
import { isEncrypted, parseTaskReference, type TaskReference } from './taskReference';
import { withBatch } from './withBatch';

const RETRY_MS = 1000;
const ASSIGNMENT_REPEAT_MS = 2000;
/** The notice of an assigned order comes once, so a lost response must not end its link. */
const ASSIGNMENT_ATTEMPTS = 5;
/** Short, because the worker has pressed a link and is waiting. */
const FORM_STATUS_TIMEOUT_MS = 3000;

type TaskLink = Extract<ParsedLink, { kind: 'task' }>;

/**
 * A link's source. Trust is rechecked when the link runs, since the user may have changed by then.
 */
type LinkOrigin = { isTrusted: () => boolean };

const untrustedOrigin: LinkOrigin = { isTrusted: () => false };

/** The single entry point for all deep links. */
export function createLinks(
  session: SessionStore,
  environment: Pick<SessionFunctions, 'showYafOptions' | 'setYafBase'>,
) {
  /** Links run only for a worker who is past the gate: a link must never bypass it. */
  const isInApp = () => !!session.get().userId && isInMainApp();

  async function waitFor(isReady: () => boolean) {
    if (isReady()) return;
    while (!isReady()) await pause(RETRY_MS);
    // A navigation right after another one would be dropped.
    await pause(RETRY_MS);
  }

  const waitForNetwork = () => waitFor(() => isInApp() && session.get().hasInternet === true);

  /** Repeats a failed request until it has failed `attempts` times, not counting those offline. */
  async function fetchTask(questId: string, attempts = 1): Promise<Quest | null> {
    let failures = 0;
    for (;;) {
      await waitForNetwork();
      const isLoggedIn = session.captureLogin();
      const { data, error } = await getQuestById({ questId });
      // If the worker logged out meanwhile, wait for the next login and fetch again.
      if (isLoggedIn() && (data || session.get().hasInternet)) {
        failures += 1;
        if (!error || failures >= attempts) return data;
      }
      await pause(RETRY_MS);
    }
  }

  /** Asks the worker first if a web form would close and lose its answers. */
  async function mayClosePage(): Promise<boolean> {
    const form = webFormInView();
    if (!form) return true;
    const isLoggedIn = session.captureLogin();
    const request = getQuestById({ questId: form.id });
    const response = await withTimeout(request, FORM_STATUS_TIMEOUT_MS, () => null);
    const isSubmitted = SUBMITTED_STATUS.includes(response?.data?.status ?? '');
    const mayClose = isSubmitted || !webFormInView() || (await confirmExit());
    return mayClose && isLoggedIn();
  }

  /** A trainee's training stays open, as it lies over the stores map. */
  function closePage() {
    const isInTraining = isTrainee(session.get()) && isTrainingRoute(getCurrentRoute()?.name);
    if (!isInTraining) goBack(navigation);
  }

  async function goToTask(quest: Quest, customParams?: TaskLinkParams) {
    const { userId, userTypeId } = session.get();
    const destination = taskDestination(quest, { userId, userTypeId }, customParams);
    if (!destination) return;
    if (destination.route === 'QuestsScreen' && isTrainee(session.get())) return;
    // The order has ended, and its store's list is no reason to leave another task.
    if (customParams?.chatWith && destination.route === 'QuestsScreen' && isTaskOpen()) return;
    if (!(await mayClosePage())) return;
    closePage();
    if (destination.route === 'QuestsScreen' && !isStoreListOpen(destination.params.store.id)) {
      // The list asks about the brand's shifts. One that is open has the brand it was opened for.
      destination.params.brand = quest.brand;
    }
    navigateWithParams(navigation, destination.route, destination.params);
  }

  /** Opens the order's whole batch if the order is in progress. */
  async function resumeTask(quest: Quest, customParams?: TaskLinkParams) {
    const isLoggedIn = session.captureLogin();
    const task = await withBatch(quest, session.get().userId);
    if (isLoggedIn()) await goToTask(task, customParams);
  }

  /** The first of the assigned orders that the worker holds, or else the first one. */
  async function fetchAssigned(questIds: readonly string[]): Promise<Quest | null> {
    const orders: (Quest | null)[] = [];
    for (const questId of questIds) {
      const order = await fetchTask(questId, ASSIGNMENT_ATTEMPTS);
      if (order && isHeldBy(order, session.get().userId)) return order;
      orders.push(order);
    }
    return orders[0] ?? null;
  }

  /**
   * Only the store's list of a checked-in worker reacts to assignments. For anybody else the order
   * opens as a task, once there is no work to interrupt.
   */
  async function openAssigned(questIds: readonly string[]): Promise<void> {
    const isLoggedIn = session.captureLogin();
    await waitFor(() => !isWorkOpen());
    const quest = isLoggedIn() && (await fetchAssigned(questIds));
    if (!quest || !isLoggedIn()) return;
    const { userId } = session.get();
    if (!isHeldBy(quest, userId)) {
      const text = lostAssignmentText(quest, userId);
      return text ? showAlert(strings.errorOops, text) : undefined;
    }
    const task = await withBatch(quest, userId);
    // Work may have been opened during the requests.
    if (isWorkOpen()) return openAssigned(questIds);
    if (isLoggedIn()) await goToTask(task);
  }

  /** For a return to the foreground. An open task stays: workers use it alongside other apps. */
  async function reopenTask(quest: Quest) {
    const task = await withBatch(quest, session.get().userId);
    if (isInApp() && !isWorkOpen()) await goToTask(task);
  }

  /** Covers the open step with the chat, or else opens the batch under it. */
  function openChat(quest: Quest) {
    // An order that joined the batch, or that waits at the store, is not part of the open task.
    const ids = [quest.id, ...batchQuestIds(quest.batching?.batchId)];
    const open = ids.flatMap((id) => findOpenTask(id)?.order ?? []);
    const order = open.find(({ id }) => id === quest.id) ?? {
      ...quest,
      meta: centralizeFeatureFlags(quest),
    };
    if (open.length === 0) return resumeTask(quest, { chatWith: order });
    if (isReservedBy(quest, session.get().userId)) openFromPage('ChatScreen', { quest: order });
  }

  async function openTask({ reference, isAssignment, opensForm }: TaskLink) {
    if (isAssignment) trackInvitation(session.get().userId);
    if (opensForm) {
      const quest = await fetchTask(reference);
      if (!quest || !(await mayClosePage())) return;
      closePage();
      const isLeft = readWorkingOrders([quest]).length > 0;
      const destination = isLeft ? formOf(quest) : appFormOf(quest);
      return navigateWithParams(navigation, destination.route, destination.params);
    }
    const plain = isEncrypted(reference) ? await decrypt(reference) : reference;
    const task = parseTaskReference(plain);
    const attempts = task.view === 'autoassigned' ? ASSIGNMENT_ATTEMPTS : 1;
    const quest = task.questId ? await fetchTask(task.questId, attempts) : null;
    if (quest) await openTaskAt(quest, task, isAssignment);
  }

  async function openTaskAt(quest: Quest, task: TaskReference, isAssignment: boolean) {
    switch (task.view) {
      case 'chat':
        return openChat(quest);
      case 'pendingtab':
        return resumeTask(quest, { tabIndex: 1 });
      case 'autoassigned': {
        if (!(await getCheckin()).store) {
          return openAssigned(task.batchRef ? batchQuestIds(task.batchRef) : [task.questId]);
        }
        const assigned = task.batchRef ?? task.questId;
        emitAppEvent('forceAssignmentDeepLink', assigned);
        // Emit again: the screen that handles the event may still be mounting.
        await pause(ASSIGNMENT_REPEAT_MS);
        return emitAppEvent('forceAssignmentDeepLink', assigned);
      }
    }
    if (!isAssignment) return resumeTask(quest);
    emitAppEvent('assignmentDeepLink', task.batchRef ?? quest);
  }

  async function handleDeepLink(url: string, origin: LinkOrigin = untrustedOrigin): Promise<void> {
    const link = parseLink(url, settings.devTools);
    if (link.kind === 'nothing' || leaveToReload(url)) return;
    if (link.kind === 'environment') {
      const { value } = link;
      return value === undefined ? environment.showYafOptions() : environment.setYafBase(value);
    }

    await (link.kind === 'checkOut' ? waitForNetwork() : waitFor(isInApp));
    const action = privilegedActionOf(link);
    if (action) {
      const isAutomatic = origin.isTrusted() && !action.alwaysAsks;
      if (isAutomatic || (await confirmAction(action))) await action.run();
    } else if (link.kind === 'ordersHandler') {
      const { APP_DEEP_LINK_OH_ENABLED: on, APP_DEEP_LINK_OH_DISABLED: off } = k.device;
      emitAppEvent(link.isOn ? on : off, true);
    } else if (link.kind === 'route') {
      // Any other page opens in a tab of its own, or the form is in another one.
      const closesForm =
        link.route === 'ReservationsScreen' && getCurrentRoute()?.name === 'QuestScreen';
      if (closesForm && !(await mayClosePage())) return;
      navigateWithParams(navigation, link.route, link.params);
    } else if (link.kind === 'task') {
      await openTask(link);
    }
  }

  /** Handles a deep link, or opens any other URL externally. */
  async function followLink(url: string, origin: LinkOrigin): Promise<void> {
    if (parseLink(url, settings.devTools).kind !== 'nothing') return handleDeepLink(url, origin);
    if (await links.canOpen(url)) await links.open(url).catch(() => {});
  }

  return { handleDeepLink, followLink, reopenTask };
}

const trackInvitation = (userId: string) =>
  analyticsTrack('invitation_fired', {
    params: {
      source: 'PUSH_NOTIFICATION',
      userId,
      locale: strings.language,
      timestamp: Date.now(),
    },
  });
