import {
  type Answer,
  type Answers,
  type FormQuestion,
  type FormSchema,
  type ImageAnswer,
  isImageQuestion,
} from '@/model/Form';
import { type SubmissionRecord } from '@/model/Submission';
import { getRequestApiClient } from '@/services/api/clients';
import { type ApiError, isConclusiveRefusal } from '@/services/api/result';
import { errorTrack, k } from '@/utils';

export type LoadFailure = Pick<ApiError, 'statusCode' | 'statusText'> & { traceId: string };

/**
 * Fetches the last submission of a soft-rejected task so that it can be corrected. Returns no record if
 * this phone made it, at one of `ownTimes`: the local record then has the same answers or newer ones.
 */
export async function restoreSubmission(
  schema: FormSchema,
  questId: string,
  ownTimes: readonly (number | null | undefined)[],
): Promise<{ record?: SubmissionRecord; failure?: LoadFailure }> {
  const path = `${k.api.FORM_SUBMISSION}/${encodeURIComponent(questId)}`;
  const { data, error, traceId } = await getRequestApiClient<SubmissionRecord>(path);
  if (error) {
    // The server has no submission for the task, so the form starts from the local record.
    if (isConclusiveRefusal(error)) return {};
    errorTrack(new Error('get-submission-form-screen'), { error, questId, traceId });
    return { failure: { ...error, traceId } };
  }
  if (!data || (data.submissionTimestamp && ownTimes.includes(data.submissionTimestamp))) return {};
  return { record: await calculateNewSubmission(schema, data) };
}

async function calculateLocal(photo: ImageAnswer): Promise<ImageAnswer> {
  const path = `${k.api.DOWNLOAD_URL}/${encodeURIComponent(photo.remote)}`;
  const { data } = await getRequestApiClient<{ url?: string }>(path);
  return { ...photo, local: data?.url ?? photo.local };
}

/** The original local files may be gone, so point each photo at its download URL. */
async function withDownloadUrls(
  answers: Answers | null | undefined,
  questions: FormQuestion[] | null | undefined,
): Promise<Answers> {
  const pictures = (questions ?? [])
    .filter(isImageQuestion)
    .filter(({ id }) => Array.isArray(answers?.[id]))
    .map(async ({ id }): Promise<[string, Answer]> => {
      const photos = answers?.[id] as ImageAnswer[];
      return [String(id), await Promise.all(photos.map(calculateLocal))];
    });
  return { ...answers, ...Object.fromEntries(await Promise.all(pictures)) };
}

export async function calculateNewSubmission(
  schema: FormSchema,
  record: SubmissionRecord,
): Promise<SubmissionRecord> {
  const hasProducts = Boolean(schema.products?.length);
  const products = Object.entries(record.productAnswers ?? {}).map(
    async ([id, answers]): Promise<[string, Answers]> => [
      id,
      hasProducts ? await withDownloadUrls(answers, schema.questions) : answers,
    ],
  );
  const [headerAnswers, separateAnswers, footerAnswers, productAnswers] = await Promise.all([
    withDownloadUrls(record.headerAnswers, schema.header_questions),
    withDownloadUrls(record.separateAnswers, hasProducts ? [] : schema.questions),
    withDownloadUrls(record.footerAnswers, schema.footer_questions),
    Promise.all(products),
  ]);
  return {
    ...record,
    headerAnswers,
    separateAnswers,
    footerAnswers,
    productAnswers: Object.fromEntries(productAnswers),
    // Corrections start at the first page, and clearing the timestamp keeps the record from being
    // pruned.
    currentStep: '',
    submissionTimestamp: null,
  };
}
