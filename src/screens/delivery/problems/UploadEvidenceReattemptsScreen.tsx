/*
 * Draws the evidence form of a failed delivery attempt and the dialog that confirms its end; the
 * state and the reporting live in `useAttemptEnd`. Submitting the form opens the dialog, and
 * confirming there sends the report. Cancelling closes the dialog and sends nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { rem } from '@/theme/rem';
import { DeliveryDialog } from '../shared/DeliveryDialog';
import { deliveryStyles } from '../shared/deliveryStyles';
import { EvidenceForm, EvidenceHeading } from './EvidenceForm';
import { useAttemptEnd } from './useAttemptEnd';

/** Takes the evidence of a failed attempt, and ends it. After the last one the order goes back. */
export function UploadEvidenceReattemptsScreen(
  props: ScreenProps<'UploadEvidenceReattemptsScreen'>,
) {
  const { quest } = props.route.params;
  // `attemptsLeft` counts what remains after this attempt, so 0 makes the dialog say that the
  // order goes back to the store.
  const { form, attempt, attemptsLeft, isConfirming, isBusy, onSubmit, onConfirm, onCancel } =
    useAttemptEnd(props);
  // Shared by both branches, so the heading is already visible while `form` is still undefined.
  const heading = <EvidenceHeading title={strings.reattempt_upload_title} order={quest} />;

  return (
    <View style={deliveryStyles.screen}>
      {form ? (
        <EvidenceForm
          quest={quest}
          questions={form.footer_questions ?? []}
          heading={heading}
          buttonTitle={strings.reattempts_evidence(attempt)}
          onSubmit={onSubmit}
        />
      ) : (
        <View style={styles.loading}>{heading}</View>
      )}
      {isConfirming ? (
        <DeliveryDialog
          iconSize={64}
          headerText={strings.reattempts_modal_confirm_title(attempt)}
          bodyText={
            attemptsLeft === 0
              ? strings.you_must_take_the_order_back_to_the_store_where_you_picked_it_up
              : strings.reattempts_modal_confirm_body(attemptsLeft)
          }
          upperButtonText={strings.yes_finish}
          upperButtonHandler={onConfirm}
          bottomButtonText={strings.no_back}
          bottomButtonhandler={onCancel}
        />
      ) : null}
      {isBusy ? <Loading /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ loading: { paddingTop: rem(24) } });
