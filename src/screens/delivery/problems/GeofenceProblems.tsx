/*
 * Collects the reason for marking an arrival outside the geofence and then lets the caller's
 * onConfirm proceed. Most of the control lies in onSubmit: it either confirms at once or, if the
 * reason blames the address and correction is enabled, holds the answers and opens a dialog. Both
 * buttons of the dialog replace this screen with the address search, which receives the held
 * answers and the confirm action. The answers enter the store only when that action runs.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { strings } from '@/locales';
import { type Answers } from '@/model/Form';
import { CORRECT_ADDRESS_SOURCES } from '@/model/routeParams/delivery';
import { SUBMISSION_STEP } from '@/model/Submission';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies, calculateDistance, isEnabledCorrectAddress } from '@/utils';
import { DeliveryDialog } from '../shared/DeliveryDialog';
import { deliveryStyles } from '../shared/deliveryStyles';
import { EvidenceForm, EvidenceHeading } from './EvidenceForm';
import { behaviorOf, geofenceQuestionsOf } from './problemRules';

/** Asks why the worker marks the arrival outside the drop-off's geofence. */
export function GeofenceProblems({ navigation, route }: ScreenProps<'FormGeofenceProblems'>) {
  const { quest, schema, batchedQuests, schemas, source, onConfirm } = route.params;
  const questions = geofenceQuestionsOf(schema);
  /** Set while the correction is offered. */
  const [heldAnswers, holdAnswers] = useState<Answers>();

  // The address screen calls this after it has replaced this one, so it uses no state.
  function onConfirmAction(answers: Answers) {
    // The answers are stored before onConfirm runs, so that it can find them in the order's
    // record.
    store.dispatch(SubmissionActions.setFooterAnswer(answers, quest.id));
    // Read from the store at the time of the call, which gives the latest location even after this
    // screen is gone.
    const { lastLocation } = store.getState().user;
    analyticsTaxonomies(quest, 'SUBMIT_OUT_OF_GEOFENCE', source, {
      reason: Object.values(answers)[0],
      mocked: lastLocation.mocked,
      distance: calculateDistance(lastLocation, quest.pickingAndDelivery?.dropOffLocation),
      coords: lastLocation.coords,
    });
    // Returning the result lets onSubmit wait for the caller's whole confirmation.
    return onConfirm();
  }

  async function onSubmit(answers: Answers) {
    // The action belongs to the chosen answer in the form's schema. If no behavior is found, the
    // optional chaining gives false and the answers are confirmed directly.
    const blamesAddress = behaviorOf(questions, answers)?.action === 'CORRECT_ADDRESS';
    if (blamesAddress && isEnabledCorrectAddress(quest)) holdAnswers(answers);
    else await onConfirmAction(answers);
  }

  function navigateToCorrectAddress(correctAndDeliver: boolean) {
    // This closes the dialog, yet heldAnswers below still has the answers: the state change shows
    // in the next render, not in this closure.
    holdAnswers(undefined);
    // Replacing removes this screen from the stack, so going back from the address search does not
    // return to the questions. The flag correctAndDeliver tells the search which of the two
    // buttons was pressed.
    navigation.replace(SUBMISSION_STEP.SEARCH_ADDRESS, {
      schema,
      quest,
      batchedQuests,
      schemas,
      source: CORRECT_ADDRESS_SOURCES.GEOFENCE_PROBLEMS,
      geofenceProblemsAnswer: heldAnswers,
      correctAndDeliver,
      onConfirmAction,
      onNavigateBack: () => {},
    });
  }

  return (
    <View style={deliveryStyles.screen}>
      <EvidenceForm
        quest={quest}
        questions={questions}
        heading={<EvidenceHeading title={strings.geofence_screen_not_closed_title} />}
        buttonTitle={strings.send}
        savesPhotos
        onSubmit={onSubmit}
      />
      {heldAnswers ? (
        <ModalCorrectAddress
          onConfirmNavigate={() => navigateToCorrectAddress(false)}
          onConfirmDeliver={() => navigateToCorrectAddress(true)}
        />
      ) : null}
    </View>
  );
}

/**
 * Both handlers lead to the address search and differ only in what follows the correction.
 */
type ModalProps = { onConfirmNavigate: () => void; onConfirmDeliver: () => void };

const ModalCorrectAddress = ({ onConfirmNavigate, onConfirmDeliver }: ModalProps) => (
  <DeliveryDialog
    headerText={strings.correct_delivery_address}
    bodyText={strings.places_the_pin_in_the_correct_address}
    upperButtonText={strings.correct_and_navigate}
    upperButtonHandler={onConfirmNavigate}
    bottomButtonText={strings.correct_and_deliver}
    bottomButtonhandler={onConfirmDeliver}
  />
);
