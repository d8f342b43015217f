import { useEffect, useRef, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { withTimeout } from '@/lib/withTimeout';
import { strings } from '@/locales';
import { type SignatureParams } from '@/model/routeParams/forms';
import { showAlert } from '@/platform/dialogs/alert';
import { type SignaturePadHandle } from '@/platform/signature/signaturePad.types';
import { type DeviceLocation } from '@/services/location/location';
import { getCurrentLocation, getNetworkTime, permission, savePhoto } from '@/utils';

/** Wait out the screen transition, during which the pad would measure the wrong position. */
const TRANSITION_MS = 500;

/** How long saving waits for a pending GPS fix. */
const POSITION_TIMEOUT_MS = 2000;

/** EXIF orientation: no rotation. */
const ORIENTATION_NORMAL = 1;

const positionOf = ({ mocked, timestamp, ...coords }: DeviceLocation) => ({
  coords,
  timestamp,
  mocked,
});

export function useSignatureCapture(
  { questId = '', onGoBack }: SignatureParams,
  goBack: () => void,
) {
  const [isPadShown, setPadShown] = useState(false);
  const [isEmpty, setEmpty] = useState(true);
  const { isBusy: isSaving, runExclusive } = useExclusive();
  const pad = useRef<SignaturePadHandle>(null);
  const position = useRef<ReturnType<typeof positionOf> | null>(null);
  const positionRequest = useRef<Promise<unknown>>(null);
  const isMounted = useIsMounted();

  useEffect(() => {
    const timer = setTimeout(() => setPadShown(true), TRANSITION_MS);
    positionRequest.current = getCurrentLocation({}, (found) => {
      position.current = positionOf(found);
    }).catch(() => {
      // The signature is saved without a position.
    });
    return () => clearTimeout(timer);
  }, []);

  async function save() {
    // The signature is saved even if these permissions are denied.
    await permission('request', 'photo');
    await permission('request', 'location');
    const file = await pad.current?.save();
    if (!file) return;
    const positionOrTimeout = withTimeout(
      Promise.resolve(positionRequest.current),
      POSITION_TIMEOUT_MS,
      () => {},
    );
    const [time] = await Promise.all([getNetworkTime(), positionOrTimeout]);
    await savePhoto(questId, position.current, file, ORIENTATION_NORMAL, time);
    if (!isMounted.current) return;
    onGoBack?.(file);
    goBack();
  }

  return {
    pad,
    isPadShown,
    isEmpty,
    isSaving,
    onStroke: () => setEmpty(false),
    onPressClear: () => {
      setEmpty(true);
      pad.current?.clear();
    },
    onPressNext: async () => {
      if (isEmpty) return;
      await runExclusive(save).catch(() => {
        // For example, storage is full. The worker can retry.
        if (isMounted.current) showAlert(strings.errorOops, strings.pictureNotSaved);
      });
    },
  };
}
