import { type StoreSuggestion } from '../Onboarding';
import { type Quest } from '../Quest';
import { type QuestsScreenParams } from './marketplace';

/** The training task. When the router resumes a trainee, it adds the task list's params. */
export type TrainingParams = Partial<QuestsScreenParams> & { quest: Quest };

/** `ModalSelectStore`, in either navigator. The callback runs after the modal has closed. */
export type SelectStoreParams<Option> = {
  stores: readonly Option[];
  // A method, so that an opener can pass a callback for its own, richer kind of option.
  onSelectOption(option: Option): void;
};

export type OnboardingRouteParams = {
  GreetingScreen: undefined;
  SignupScreen: undefined;
  /** The registration leads through the personal information, even if that is already saved. */
  KnowYourCostumerScreen: { isCorrecting: boolean } | undefined;
  StoreSelectionScreen: undefined;
  UserTypeDetailsScreen: { store: StoreSuggestion } | undefined;
  FinishOnboardingScreen: undefined;

  IdealStoreScreen: TrainingParams | undefined;
  ProfilingDeliveryMapScreen: TrainingParams | undefined;
  StartTrainingScreen: TrainingParams | undefined;
};
