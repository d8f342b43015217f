import { weakMapMemoize } from 'reselect';
import { type Answer, type ImageAnswer } from '@/model/Form';
import { type ReattemptRecord } from '@/model/Submission';

const isPhotoList = (answer: Answer): answer is ImageAnswer[] => Array.isArray(answer);

/**
 * The comments and photos of earlier delivery attempts, in the shape of the form's hidden inputs.
 */
export const reattemptAnswersOf = weakMapMemoize((attempts: ReattemptRecord[] | undefined) => {
  let comment = '';
  const values: string[] = [];
  for (const { evidence, currentAttempt } of attempts ?? []) {
    for (const answer of Object.values(evidence)) {
      if (isPhotoList(answer)) values.push(...answer.map((photo) => photo.remote));
      else comment += `${String(answer)} | Reintento ${currentAttempt}  \n `;
    }
  }
  return { comment, evidences: { type: 'images', values } };
});
