/*
 * Lets the worker choose a reason and sends it as a picking event for one product. The reasons are
 * loaded from the backend when the screen opens; the chosen one is held in state until the report
 * succeeds. Sending runs exclusively, and its busy flag both hides the list and disables the
 * report button. Success closes the screen with a toast, while failure shows an alert and leaves
 * the choice in place for another attempt.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Toast } from '@/app-components/toast/Toast';
import { NavHeader } from '@/components/header/NavHeader';
import { RadioList } from '@/components/inputs/RadioList';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type OrderProduct, productEventTypes } from '@/model/Product';
import {
  getOptionsReportProduct,
  type ReportReason,
  sendPickingEvents,
} from '@/services/api/restApi';
import { alertServerError, showBlockingAlert } from '@/services/device/alerts';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getPickingEventsRequest } from '@/services/picking/pickingEvents';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { SAFE_AREA_PADDING, validateBooleanString, withTraceId } from '@/utils';

const { space } = tokens.qo;

/**
 * Built anew for each attempt, so logged_at is the time of that attempt and not of the first one.
 * The quantity is sent as text, for example 1.5 as '1.5'.
 */
const getReportEvent = ({ sku, quantity, attributes }: OrderProduct, reason: ReportReason) => ({
  sku,
  quantity: String(quantity),
  unit: attributes?.units,
  weightable: validateBooleanString(attributes?.weightable) as boolean | null | undefined,
  department: attributes?.department ?? '',
  event: productEventTypes.REPORT_PROBLEM,
  reference: reason,
  logged_at: new Date().toISOString(),
});

/** Undefined while loading. */
function useReasons(): ReportReason[] | undefined {
  // Undefined and an empty array differ: the first shows the loading indicator, the second an
  // empty list of reasons.
  const [reasons, setReasons] = useState<ReportReason[]>();
  const requests = useLatestRequest();
  useEffect(() => {
    // The returned check tells whether this request is still the current one; an outdated answer
    // must neither replace the reasons nor raise an alert.
    const isLatest = requests.begin();
    void getOptionsReportProduct().then(({ data, error, traceId }) => {
      if (!isLatest()) return;
      // Also set on failure. Otherwise the reasons would stay undefined and the loading indicator
      // would never go away.
      setReasons(Array.isArray(data) ? data : []);
      if (error) alertServerError(traceId);
    });
  }, [requests]);
  return reasons;
}

/** Reports a problem with one product, such as a wrong price. */
export function ModalReportProblem({ navigation, route }: ScreenProps<'ModalReportProblem'>) {
  const { quest, product } = route.params;
  const reasons = useReasons();
  // Lives here and not in the radio list, which is unmounted while a report is being sent. That is
  // why the reason is still selected when the list returns after an error.
  const [reason, setReason] = useState<ReportReason>();
  const { isBusy, runExclusive } = useExclusive();

  async function report(chosen: ReportReason) {
    const { error, traceId } = await sendPickingEvents(
      getPickingEventsRequest(quest, [getReportEvent(product, chosen)]),
    );
    if (error) {
      const message = withTraceId(error.statusText, traceId);
      // Returns before the toast and goBack, so the worker stays on the screen and can send again.
      return showBlockingAlert(strings.errorTitle, message);
    }
    Toast.show({
      type: 'success',
      text2: strings.the_product_was_successfully_reported,
      position: 'bottom',
      bottomOffset: 95,
      props: { hasCloseIcon: false },
    });
    // Cancel and the close icon keep working during the request. If the worker has already left,
    // going back now would close whichever screen is in front.
    if (navigation.isFocused()) navigation.goBack();
  }

  // A reason's caption is the translation found under its value, or the value itself when there is
  // none. The value passed to the list is the whole reason object, because the event carries it as
  // its reference.
  return (
    <View style={styles.screen}>
      <NavHeader
        title={strings.report_problem}
        closeIcon
        closeIconAction={navigation.goBack}
        rightButtons="none"
      />
      <ScrollView contentContainerStyle={styles.content}>
        <QoText type="heading5" color={color.neutral.x700} role="heading">
          {strings.what_kind_of_problem_did_you_have}
        </QoText>
        <QoText type="body2">{product.name}</QoText>
        {!reasons || isBusy ? (
          <Loading isFullScreen={false} />
        ) : (
          <RadioList
            isDark
            items={reasons.map((served) => ({
              caption: strings.getString(served.value, strings.getLanguage()) || served.value,
              value: served,
            }))}
            selectedItem={reason}
            getChoice={setReason}
            itemContainerStyle={styles.reason}
          />
        )}
      </ScrollView>
      <View style={styles.buttons}>
        <QoButton
          label={strings.report}
          disabled={!reason || isBusy}
          onPress={() => reason && void runExclusive(() => report(reason))}
          containerStyle={styles.button}
        />
        <QoButton type="text" label={strings.cancel} onPress={navigation.goBack} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  content: { gap: space.x1, padding: space.x6 },
  reason: { paddingVertical: space.x3, borderBottomWidth: 1, borderColor: color.neutral.x300 },
  buttons: {
    gap: space.x2,
    paddingHorizontal: space.x6,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom,
  },
  button: { width: '100%' },
});
