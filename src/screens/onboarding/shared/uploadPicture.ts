/*
 * Sends one photo with its metadata and turns each handled failure into an alert and an empty id,
 * which callers must check before using the result.
 */
import { strings } from '@/locales';
import { type ImageAnswer } from '@/model/Photo';
import { showAlert } from '@/platform/dialogs/alert';
import { putImage } from '@/services/api/uploads';
import { errorTrack } from '@/services/errors';
import { getImageType } from '@/services/submission/photoMeta';

/** Uploads a document photo and resolves to its file id, or to "" after alerting the worker. */
export async function uploadPicture(
  { local, meta }: ImageAnswer,
  { allowsMockedLocation }: { allowsMockedLocation: boolean },
): Promise<string> {
  // Refused before any upload, and not reported as an error.
  if (meta.mocked === '1' && !allowsMockedLocation) {
    showAlert(strings.mocked_gps_message);
    return '';
  }
  // A gallery photo sends only a timestamp, whereas others send all of `meta`. The current time
  // fills in where there is no timestamp.
  const metadata = { ...(meta.gallery ? {} : meta), timestamp: meta.timestamp ?? Date.now() };
  const params = { uri: local, fileType: getImageType(local), metadata };
  const { data, error, traceId } = await putImage(params);
  if (!error) return data;
  showAlert(strings.imageNoUploadedError);
  errorTrack(new Error('upload-image-register'), { error, params, traceId });
  return '';
}
