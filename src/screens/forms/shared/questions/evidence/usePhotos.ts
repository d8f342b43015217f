import { useRef, useState } from 'react';
import { strings } from '@/locales';
import { type ImageAnswer, type PhotoMeta } from '@/model/Form';
import { showAlert } from '@/platform/dialogs/alert';
import { files } from '@/platform/files/files';
import { getCurrentLocation } from '@/services/location/location';
import { deleteImages } from '@/services/submission/deleteImages';
import { getGalleryMetaInfo, getMetaInfo } from '@/services/submission/photoMeta';

type Position = Parameters<typeof getMetaInfo>[0];

/** A mocked location cannot be detected later, so read the position when the photos are picked. */
async function galleryMeta(): Promise<PhotoMeta> {
  const found = await getCurrentLocation().catch(() => undefined);
  return found ? getGalleryMetaInfo(found.location) : {};
}

/**
 * Adds and removes an answer's photos, always on top of the latest answer. Picked photos may be added
 * after the worker has left the page and opened it again: only `read` has the latest answer then.
 */
export function usePhotos(
  answer: ImageAnswer[] | null | undefined,
  onChange: (photos: ImageAnswer[] | null) => void,
  read?: () => ImageAnswer[] | null | undefined,
) {
  const latest = useRef<ImageAnswer[]>([]);
  latest.current = answer ?? [];
  /** Number of gallery picks still waiting for a position. */
  const [waiting, setWaiting] = useState(0);

  /** Updates the ref too, because a second photo can arrive before the next render. */
  const change = (photos: ImageAnswer[]) => {
    latest.current = photos;
    onChange(photos.length > 0 ? photos : null);
  };
  const current = () => (read ? (read() ?? []) : latest.current);
  const add = (locals: string[], meta: PhotoMeta) =>
    change([...current(), ...locals.map((local) => ({ local, remote: '', meta }))]);

  return {
    isAdding: waiting > 0,
    addShot: (
      file: string,
      position?: Position | null,
      orientation?: number,
      time?: number,
    ): void =>
      add([file], position ? getMetaInfo(position, orientation, time) : { timestamp: time }),
    /** Photos that cannot be stored are skipped, with an alert. */
    addPicked: async (picked: string[]) => {
      setWaiting((count) => count + 1);
      const [meta, kept] = await Promise.all([
        galleryMeta(),
        Promise.allSettled(picked.map(files.keep)),
      ]);
      const locals = kept.flatMap((photo) => (photo.status === 'fulfilled' ? [photo.value] : []));
      if (locals.length > 0) add(locals, meta);
      if (locals.length < picked.length) showAlert(strings.errorOops, strings.pictureNotSaved);
      setWaiting((count) => count - 1);
      return locals.length > 0;
    },
    discard: (local: string) => {
      const photos = current();
      const index = photos.findIndex((photo) => photo.local === local);
      if (index < 0) return;
      change(photos.filter((_, i) => i !== index));
      deleteImages([local]);
    },
  };
}
