import { type Quest } from '../Quest';
import { type QuestsScreenParams } from './marketplace';

/** The in-store training, as the router resumes it. */
export type TrainingParams = QuestsScreenParams & { quest: Quest };

export type OnboardingRouteParams = {
  GreetingScreen: undefined;
  SignupScreen: undefined;
  KnowYourCostumerScreen: undefined;
  StoreSelectionScreen: undefined;
  UserTypeDetailsScreen: undefined;
  FinishOnboardingScreen: undefined;

  IdealStoreScreen: TrainingParams | undefined;
  ProfilingDeliveryMapScreen: TrainingParams | undefined;
  StartTrainingScreen: TrainingParams | undefined;
};
