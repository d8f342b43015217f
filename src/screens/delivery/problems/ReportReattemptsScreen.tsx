/*
 * Lets the worker report why an order cannot be handed over and offers the matching way on.
 * useProblemReport turns the answers given in Questions into recommendations and into the flags
 * that drive the bottom bar. If a reattempt is allowed, the main button goes on to uploading
 * evidence; otherwise it asks for confirmation before the order is returned to the store. A second
 * button reports the problem as solved.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { Icon } from '@/app-components/Icon';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { NavHeader } from '@/components/header/NavHeader';
import { Loading } from '@/components/Loading';
import { LoadingArea } from '@/components/LoadingArea';
import { strings } from '@/locales';
import { Questions } from '@/screens/forms/shared/questions/Questions';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';
import { DeliveryDialog } from '../shared/DeliveryDialog';
import { getRecommendationImage } from '../shared/deliveryHelpers';
import { deliveryStyles } from '../shared/deliveryStyles';
import { BottomBar } from '../shared/OrderFields';
import { WarningBox } from '../shared/OrderNotices';
import { useAttemptsPerDay } from '../shared/useAttemptsPerDay';
import { useProblemReport } from './useProblemReport';

/** Asks why an order cannot be handed over. The reason decides between a retry and a return. */
export function ReportReattemptsScreen(props: ScreenProps<'ReportProblemScreen'>) {
  const { quest } = props.route.params;
  const { userId } = useSession();
  // The warning needs a reattempt to be allowed and a number other than 0 here. The conditional
  // yields null otherwise, because a bare 0 outside a Text would be an error in React Native.
  const attemptsPerDay = useAttemptsPerDay();
  // The rest object gathers the handlers, the recommendations and isBusy under one name.
  const { form, confirmation, allowsReattempt, hasReason, ...report } = useProblemReport(props);
  // A reattempt can continue without hasReason, but a return needs it: with both flags false, the
  // main button is disabled.
  const canContinue = allowsReattempt || hasReason;

  // The form may still be loading, and a loading area then takes its place while the header and
  // the bottom bar stay usable. Questions hides its own button because the bar below does the
  // submitting, and it passes each change of the answers to the hook. The return to the store is
  // submitted only from the dialog's upper button; the lower one just closes the dialog. Loading
  // comes last, so it is drawn over the rest.
  return (
    <View style={deliveryStyles.screen}>
      <NavHeader
        title={strings.report_problem}
        backgroundColors={color.brand.primary}
        closeIcon
        closeIconAction={report.handleGoBackPressed}
        rightButtons="none"
      />
      <View style={styles.heading}>
        {allowsReattempt && attemptsPerDay ? (
          <WarningBox>
            <TextTokenize numberOfLines={3} style={deliveryStyles.body2}>
              {strings.reattempts_warning(attemptsPerDay)}
            </TextTokenize>
          </WarningBox>
        ) : null}
        <Text role="heading" style={deliveryStyles.h4}>
          {strings.order_id}: {quest.pickingAndDelivery?.externalDeliveryId}
        </Text>
      </View>
      <View style={deliveryStyles.screen}>
        {form ? (
          <Questions
            questions={form.header_questions ?? NO_QUESTIONS}
            quest={quest}
            questId={quest.id}
            userId={userId}
            hideButton
            onChangeAnswers={report.onChangeAnswers}
          >
            <Recommendations items={report.recommendations} />
          </Questions>
        ) : (
          <LoadingArea size={80} />
        )}
      </View>
      <BottomBar>
        <Button
          text={allowsReattempt ? strings.upload_evidence : strings.return_order}
          disabled={!canContinue}
          onPress={
            allowsReattempt
              ? report.handleReattemptsSubmission
              : () => confirmation.toggle('opened')
          }
          textStyle={deliveryStyles.labelWhite}
          containerStyle={[deliveryStyles.button, !canContinue && deliveryStyles.buttonDisabled]}
        />
        <Button
          text={strings.solved_problem}
          onPress={report.onPressSolved}
          textStyle={deliveryStyles.labelBrand}
          containerStyle={deliveryStyles.buttonNoBorder}
        />
      </BottomBar>
      {confirmation.isModalOpen ? (
        <DeliveryDialog
          iconSize={64}
          iconColor={color.negative.x700}
          headerText={strings.are_you_ready_to_go_back_to_the_store}
          bodyText={strings.you_must_take_the_order_back_to_the_store_where_you_picked_it_up}
          upperButtonText={strings.yes_go_to_store}
          upperButtonHandler={report.handleReturn2StoreSubmission}
          bottomButtonText={strings.no_back}
          bottomButtonhandler={() => confirmation.toggle('closed')}
        />
      ) : null}
      {report.isBusy ? <Loading /> : null}
    </View>
  );
}

/**
 * One shared array keeps the prop identical between renders, where a literal [] would be a new
 * value each time. Being declared below the component does no harm, since it is read only on
 * rendering, after the module has loaded.
 */
const NO_QUESTIONS: never[] = [];

/**
 * With no items the heading is left out too. The label serves as the key, so labels must be unique
 * within the list.
 */
function Recommendations({ items }: { items: { icon: string; label: string }[] }) {
  if (items.length === 0) return null;
  return (
    <View style={styles.recommendations}>
      <Text style={deliveryStyles.h5}>{strings.latest_recommendations}</Text>
      {items.map(({ icon, label }) => (
        <View key={label} style={styles.recommendation}>
          <Icon name={getRecommendationImage(icon)} size={24} color={color.brand.primary} />
          <Text style={[deliveryStyles.body2, styles.label]}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The flexible label takes the width beside the icon, so a long recommendation wraps instead of
 * running off the row.
 */
const styles = StyleSheet.create({
  heading: { gap: 16, paddingTop: 16, paddingHorizontal: rem(24) },
  recommendations: { gap: 12, paddingHorizontal: rem(24), paddingVertical: 8 },
  recommendation: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
});
