/*
 * Maps the buttons of the order drawer to navigation, a call dialog or a document lookup. The hook
 * takes the drawer's navigation and the task parameters and returns two handlers: one switches on
 * the action type, the other fetches the transport document's url and opens the viewer. Most
 * actions close the drawer before they go anywhere.
 */
import { type ShopperMenuAction } from '@/app-components/orders/ShopperMenu';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { CORRECT_ADDRESS_SOURCES } from '@/model/routeParams/delivery';
import { type TaskPageParams } from '@/model/routeParams/task';
import { showAlert } from '@/platform/dialogs/alert';
import { getSchemaResponse } from '@/services/api/clients';
import { type Navigate } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTaxonomies, errorTrack } from '@/utils';

export type DrawerNavigation = { navigate: Navigate; closeDrawer(): void; isFocused(): boolean };

const CANCEL_SOURCE = 'ORDER_SUMMARY_SCREEN';
/**
 * Wait before the support modal opens, counted from the moment the drawer is told to close.
 */
const DRAWER_CLOSE_MS = 300;

const noop = () => {};

/**
 * A reported error is tracked but not thrown, so the caller gets null and the viewer shows its
 * message. Only a rejected request reaches the alert in showCartaPorte.
 */
async function getDocumentUrl(questId: string): Promise<string | null> {
  const { data, error, traceId } = await getSchemaResponse<{ url?: string }>(
    `external-files-source/${encodeURIComponent(questId)}`,
  );
  if (error) errorTrack(new Error('order-details'), { error, traceId });
  return data?.url ?? null;
}

/** What the drawer's buttons do for the order shown. */
export function useDrawerActions(navigation: DrawerNavigation, params: TaskPageParams) {
  const { quest, schema, batchedQuests, schemas, batchFlow } = params;
  const { showCallCustomerModal } = useSession();
  const { runExclusive } = useExclusive();
  const order = { quest, schema, batchedQuests, schemas };

  function onPressHandler({ type }: { type: ShopperMenuAction }) {
    // Calling the client and opening the product list leave the drawer open. Every other action
    // closes it first, including types the switch does not handle.
    if (type !== 'CALL_CLIENT' && type !== 'PRODUCT_ORDER_SUMMARY') navigation.closeDrawer();
    switch (type) {
      case 'CANCEL':
        analyticsTaxonomies(quest, 'SELECT_CANCEL_ORDER', CANCEL_SOURCE);
        return navigation.navigate('CancelGenericScreen', {
          quest,
          source: CANCEL_SOURCE,
          onNavigateBack: noop,
        });
      case 'REPORT_PROBLEM':
        // Passes `batchFlow` on top of the shared order parameters; the other routes opened here
        // do not get it.
        return navigation.navigate('ReportProblemScreen', { ...order, batchFlow });
      case 'CALL_CLIENT':
        return showCallCustomerModal(quest, 'ORDER_DETAILS', schema);
      case 'REPORT_WRONG_ADDRESS':
        return navigation.navigate('FormSearchAdress', {
          ...order,
          source: CORRECT_ADDRESS_SOURCES.HAMBURGER_BUTTON,
          onNavigateBack: noop,
        });
      case 'ORDER_SUMMARY':
        return navigation.navigate('FormOrderSummary', { quest, schema, batchedQuests });
      case 'PRODUCT_ORDER_SUMMARY':
        return navigation.navigate('ProductOrderReviewScreen', order);
      case 'HELP_CENTER':
        // `void` discards the timer id so that this branch returns undefined. The timer is not
        // cancelled, so the modal opens even if the user leaves the screen within the delay.
        return void setTimeout(() => navigation.navigate('ModalSupportScreen'), DRAWER_CLOSE_MS);
      default:
        return undefined;
    }
  }

  async function showCartaPorte() {
    try {
      const url = await getDocumentUrl(quest.id);
      // On a slow network the worker may have moved on by now.
      if (navigation.isFocused()) navigation.navigate('PDFViewer', { url });
    } catch {
      showAlert(strings.errorMessage, strings.errorMessage);
    }
  }

  // runExclusive guards the lookup against overlapping runs from repeated presses. The promise can
  // be dropped because showCartaPorte catches its own failures.
  return { onPressHandler, handleShowCartaPorte: () => void runExclusive(showCartaPorte) };
}
