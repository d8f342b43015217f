import { type Quest } from '@/model/Quest';
import { getRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { type SubmissionPayload } from './submissionRules';

/** Fetches the server's copy of the last submission. */
export const getLastSubmission = ({ id }: Quest) =>
  getRequestApiClient<SubmissionPayload>(`${k.api.COMPLETE_SUBMISSION}/${encodeURIComponent(id)}`);
