/*
 * Collects how a task is to be cancelled, either inside the app's modal or as plain content for a
 * route. Both forms take the same props, and the modal's back action and the header button share
 * one dismiss callback. The choice lives in local state until the bottom button is pressed; then
 * it goes to the caller's `onCancel` with the task, and the page is dismissed. No request is sent
 * from here.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/app-components/Icon';
import { DoubleTapShield } from '@/app-components/PressShield';
import { Button } from '@/components/Button';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type CancelOrderParams, type CancelOrderStatus } from '@/model/routeParams/marketplace';
import { showAlert } from '@/platform/dialogs/alert';
import { AppModal } from '@/platform/dialogs/appModal';
import { type Navigator } from '@/services/navigation/navigation';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';

/**
 * The navigator is only handed on to the header; closing the page goes through `onDismiss`.
 */
type ModalCancelOrderProps = CancelOrderParams & { navigation?: Navigator };

/** Asks whether a task being cancelled will still be completed manually. */
export function ModalCancelOrder(props: ModalCancelOrderProps) {
  return (
    <AppModal onBack={props.onDismiss}>
      <CancelOrder {...props} />
    </AppModal>
  );
}

/** The content without the modal wrapper, for use as a route. */
export function CancelOrder(props: ModalCancelOrderProps) {
  const { task, onDismiss, onCancel, afterUpdate } = props;
  // Starts undefined so that nothing is preselected. Even when `onlyFullCancellation` leaves a
  // single option, the worker has to tap it.
  const [choice, setChoice] = useState<CancelOrderStatus>();
  // The button sits below the scroll view at the page's end, so the inset is added as padding to
  // keep it clear of the system area.
  const { bottom } = useSafeAreaInsets();
  // The page still renders when these are absent: the brand line is blank, the order id is empty
  // and the price reads $0.00. With the symbol € and a reward of 12.5 it reads €12.50.
  const { brand, country, pickingAndDelivery: order, rewardAmount } = task;

  const onPressCancel = () => {
    // The button stays enabled without a choice, so this alert explains why nothing was cancelled.
    // The page stays open for the worker to pick an option.
    if (!choice) {
      return showAlert(strings.missingDataTitle, strings.pleaseChooseTheReason, [
        { text: strings.ok },
      ]);
    }
    // `afterUpdate` is passed along, not called, so when it runs is up to the handler.
    onCancel?.(choice, task, afterUpdate);
    // Runs as soon as `onCancel` returns. Nothing is awaited, so an outcome that comes later has
    // to be reported outside this page.
    onDismiss?.();
  };

  // The shield comes last because later siblings are drawn over earlier ones.
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <NavHeader
        title={strings.cancelTaskTitle}
        leftButton={<BackButton isModal goBack={onDismiss} />}
        rightButtons="none"
        backgroundColors={props.backgroundColors}
        navigation={props.navigation}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.task}>
          <View style={styles.names}>
            <Text size="medium" fontFamily="bold">
              {strings.task}
            </Text>
            <Text size="medium">{brand?.name}</Text>
            <Text size="regular">{`Order ID: ${order?.externalOrderId ?? ''}`}</Text>
          </View>
          <Text size="title" fontFamily="bold">
            {`${country?.currencySymbol ?? '$'}${Number(rewardAmount ?? 0).toFixed(2)}`}
          </Text>
        </View>
        <Image source={image.img.Divider} resizeMode="stretch" style={styles.divider} />
        <Text size="medium" fontFamily="bold" textStyle={styles.question}>
          {strings.will_you_complete_the_task}
        </Text>
        <View role="radiogroup">
          {props.onlyFullCancellation ? null : (
            <Option
              text={strings.will_you_complete_the_task_yes}
              isChosen={choice === 'MANUALLY'}
              onPress={() => setChoice('MANUALLY')}
            />
          )}
          <Option
            text={strings.will_you_complete_the_task_no}
            isChosen={choice === 'CANCEL_DELIVERY'}
            onPress={() => setChoice('CANCEL_DELIVERY')}
          />
        </View>
        <View style={styles.note}>
          <Icon name={icons.information} size={24} color={color.informative.x700} />
          <Text size="regular" textStyle={styles.noteText}>
            {strings.will_you_complete_the_task_warning}
          </Text>
        </View>
      </ScrollView>
      <Button
        text={strings.cancelTaskButton}
        backgroundColor={color.brand.primary}
        containerStyle={styles.button}
        onPress={onPressCancel}
      />
      <DoubleTapShield />
    </View>
  );
}

type OptionProps = { text: string; isChosen: boolean; onPress: () => void };

/**
 * Holds no state: the parent compares its one `choice` with each option's value, so choosing one
 * clears the other. Tapping the chosen option again leaves it chosen.
 */
function Option({ text, isChosen, onPress }: OptionProps) {
  return (
    <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.option}>
      <View style={[styles.box, isChosen && styles.chosen]}>
        {isChosen ? <Icon name={icons.check} size={17} color={color.neutral.x100} /> : null}
      </View>
      <Text size="medium" textStyle={styles.optionText}>
        {text}
      </Text>
    </Pressable>
  );
}

/**
 * Texts in a row may shrink, so long translations wrap instead of pushing the price or icon out of
 * view. An option has a minimum height, not a fixed one, so it can grow with its wrapped text.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.neutral.x100 },
  content: { padding: 16 },
  task: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  names: { flexShrink: 1, gap: 4 },
  divider: { width: '100%', height: 2, marginVertical: 20 },
  question: { marginBottom: 8 },
  option: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  optionText: { flexShrink: 1 },
  box: {
    width: 23,
    height: 23,
    borderRadius: 3,
    borderWidth: 1,
    borderColor: color.neutral.x500,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: color.positive.x700, backgroundColor: color.positive.x700 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 16 },
  noteText: { flexShrink: 1 },
  button: { width: 'auto', height: 45, marginHorizontal: 16 },
});
