/** `resetNav` is set when the router resumes the sign-up at this step. */
type StepParams = { resetNav?: boolean } | undefined;

export type SignupRouteParams = {
  SignupStep1Screen: StepParams;
  SignupStep2Screen: StepParams;
  SignupStep3Screen: StepParams;
  SignupStep4Screen: { isInvoicingUserRegistered: boolean };
  SignupWelcomeStepScreen: StepParams;
  SignupInfoStepScreen: StepParams;
  SignupDocumentsStepScreen: StepParams;
  SignupPicturesStepScreen: StepParams;
  SignupTrainingInfoStepScreen: StepParams;
  SignupTrainingStepScreen: { resetNav?: boolean; finishedTraining?: boolean } | undefined;
  SignupTrainingFinished: undefined;
};
