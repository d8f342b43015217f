import { strings } from '@/locales';
import { type Answer, type ImageAnswer, isImageQuestion } from '@/model/Form';
import { putImage } from '@/services/api/restApi';
import { errorTrack } from '@/services/errors';
import { evaluateFlag, featureFlags } from '@/services/flags';
import { isDeleted } from '@/services/submission/deleteImages';
import { getImageType } from '@/services/submission/photoMeta';
import { type Page } from './page';

type Pending = { questionId: number; photo: ImageAnswer };

/**
 * A worker who leaves during the upload and opens the page again gets a new copy of it. The old one
 * still lists what is then discarded.
 */
function photosOf(page: Page, questionId: number): ImageAnswer[] {
  const photos = (page.get().answers[questionId] ?? []) as ImageAnswer[];
  return photos.filter(({ local }) => !isDeleted(local));
}

export function pendingPhotos(page: Page): Pending[] {
  const { visible } = page.get();
  return visible.filter(isImageQuestion).flatMap(({ id }) => {
    const photos = photosOf(page, id);
    return photos.filter(({ remote }) => !remote).map((photo) => ({ questionId: id, photo }));
  });
}

const metadataOf = ({ meta }: ImageAnswer, questId: string) => ({
  ...(meta.gallery ? {} : meta),
  questId,
  timestamp: meta.timestamp ?? Date.now(),
});

/**
 * Uploads the page's photos one by one, including any added meanwhile, and stops at the first
 * failure. Each finished upload goes to `onSave` immediately, so that it is never repeated.
 */
export async function uploadPhotos(
  page: Page,
  questId: string,
  onSave?: (questionId: number, answer: Answer) => void,
): Promise<boolean> {
  const isMockedAllowed = evaluateFlag(featureFlags.MOCK_GPS);
  const fail = (error: string) => {
    page.set({ upload: { ...page.get().upload, error } });
    return false;
  };
  let done = 0;
  for (let next = pendingPhotos(page); next[0]; next = pendingPhotos(page)) {
    const [{ questionId, photo }] = next as [Pending];
    page.set({ upload: { done, total: done + next.length, error: '' } });
    if (photo.meta.mocked === '1' && !isMockedAllowed) return fail(strings.mocked_gps_message);

    const image = {
      uri: photo.local,
      fileType: getImageType(photo.local),
      metadata: metadataOf(photo, questId),
    };
    const { data: remote, error, traceId } = await putImage(image);
    if (error) {
      errorTrack(new Error('upload-image-questions'), { error, ...image, traceId });
      return fail(error.statusText);
    }
    done += 1;
    page.set({ upload: { ...page.get().upload, done } });
    markUploaded(page, questionId, photo.local, remote, onSave);
  }
  return true;
}

/** The worker may have added or discarded photos of the question in the meantime. */
function markUploaded(
  page: Page,
  questionId: number,
  local: string,
  remote: string,
  onSave?: (questionId: number, answer: Answer) => void,
) {
  const photos = photosOf(page, questionId);
  if (!photos.some((photo) => photo.local === local)) return;
  const marked = photos.map((photo) => (photo.local === local ? { ...photo, remote } : photo));
  page.expect(questionId, marked);
  // Stored first, or the page would take the photos for changes that are not stored.
  onSave?.(questionId, marked);
  page.setAnswer(questionId, marked);
}
