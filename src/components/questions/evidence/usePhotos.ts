import { useRef, useState } from 'react';
import { type ImageAnswer, type PhotoMeta } from '@/model/Form';
import { files } from '@/platform/files';
import { getCurrentLocation } from '@/services/location';
import { deleteImages } from '@/services/submission/deleteImages';
import { getGalleryMetaInfo, getMetaInfo } from '@/services/submission/photoMeta';

type Position = Parameters<typeof getMetaInfo>[0];

/** Nobody can tell a made-up position from a real one later on, so it is asked for with the pick. */
async function galleryMeta(): Promise<PhotoMeta> {
  const found = await getCurrentLocation().catch(() => undefined);
  return found ? getGalleryMetaInfo(found.location) : {};
}

/** Adds and takes away photos of an answer. It works on the newest one, whenever a photo is ready. */
export function usePhotos(
  answer: ImageAnswer[] | null | undefined,
  onChange: (photos: ImageAnswer[] | null) => void,
) {
  const latest = useRef<ImageAnswer[]>([]);
  latest.current = answer ?? [];
  /** Photos of the gallery wait for the position. */
  const [waiting, setWaiting] = useState(0);

  const add = (locals: string[], meta: PhotoMeta) =>
    onChange([...latest.current, ...locals.map((local) => ({ local, remote: '', meta }))]);

  return {
    isAdding: waiting > 0,
    addShot: (
      file: string,
      position?: Position | null,
      orientation?: number,
      time?: number,
    ): void => add([file], position ? getMetaInfo(position, orientation, time) : {}),
    addPicked: async (picked: string[]) => {
      setWaiting((count) => count + 1);
      try {
        const [meta, ...locals] = await Promise.all([galleryMeta(), ...picked.map(files.keep)]);
        add(locals, meta);
      } finally {
        setWaiting((count) => count - 1);
      }
    },
    discard: (local: string) => {
      const index = latest.current.findIndex((photo) => photo.local === local);
      if (index < 0) return;
      const left = latest.current.filter((_, place) => place !== index);
      onChange(left.length > 0 ? left : null);
      deleteImages([local]);
    },
  };
}
