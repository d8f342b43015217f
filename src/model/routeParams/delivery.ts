import { type SubmissionParams } from './forms';
import { type OrderStepParams, type TaskPageParams } from './task';

export type DeliveryRouteParams = {
  FormDeliveryPickupOrder: OrderStepParams;
  FormDeliveryMap: OrderStepParams;
  FormDeliveryFullRoute: OrderStepParams;
  FormDeliveryRecomendation: OrderStepParams;

  FormDeliverySummary: OrderStepParams & Pick<SubmissionParams, 'onPendingBatch'>;
  FormUploadEvidence: OrderStepParams;
  ReportProblemScreen: TaskPageParams;
  UploadEvidenceReattemptsScreen: OrderStepParams;
  FormGeofenceProblems: OrderStepParams;
  FormSearchAdress: OrderStepParams;

  FormPinScreen: OrderStepParams;
  FormResendPinScreen: OrderStepParams;
  FormPinProblemsScreen: OrderStepParams;
};
