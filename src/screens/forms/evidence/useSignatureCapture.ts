import { useEffect, useRef, useState } from 'react';
import { useIsMounted } from '@/lib/useIsMounted';
import { withTimeout } from '@/lib/withTimeout';
import { strings } from '@/locales';
import { type SignatureParams } from '@/model/routeParams/forms';
import { showAlert } from '@/platform/dialogs/alert';
import { type SignaturePadHandle } from '@/platform/signature/signaturePad.types';
import { type DeviceLocation } from '@/services/location/location';
import { getCurrentLocation, getNetworkTime, permission, savePhoto } from '@/utils';

/** While the screen still moves in, a sheet would be measured and written on in the wrong place. */
const ARRIVAL_MS = 500;

/** Whoever signs fast waits for the place of the signature, but not for long. */
const PATIENCE_MS = 2000;

/** The file's pixels stand upright. */
const UPRIGHT = 1;

const positionOf = ({ mocked, timestamp, ...coords }: DeviceLocation) => ({
  coords,
  timestamp,
  mocked,
});

export function useSignatureCapture(
  { questId = '', onGoBack }: SignatureParams,
  leave: () => void,
) {
  const [isPadShown, setPadShown] = useState(false);
  const [isEmpty, setEmpty] = useState(true);
  const [isSaving, setSaving] = useState(false);
  const pad = useRef<SignaturePadHandle>(null);
  const position = useRef<ReturnType<typeof positionOf> | null>(null);
  const looking = useRef<Promise<unknown>>(null);
  const isWorking = useRef(false);
  const isMounted = useIsMounted();

  useEffect(() => {
    const timer = setTimeout(() => setPadShown(true), ARRIVAL_MS);
    looking.current = getCurrentLocation({}, (found) => {
      position.current = positionOf(found);
    }).catch(() => {
      if (isMounted.current) {
        showAlert(strings.errorOops, strings.to_proceed_with_the_delivery_warning);
      }
    });
    return () => clearTimeout(timer);
  }, [isMounted]);

  async function save() {
    // The signature is kept whatever the answers are.
    await permission('request', 'photo');
    await permission('request', 'location');
    const file = await pad.current?.save();
    if (!file) return;
    const place = withTimeout(Promise.resolve(looking.current), PATIENCE_MS, () => {});
    const [time] = await Promise.all([getNetworkTime(), place]);
    await savePhoto(questId, position.current, file, UPRIGHT, time);
    if (!isMounted.current) return;
    onGoBack?.(file);
    leave();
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
      if (isEmpty || isWorking.current) return;
      isWorking.current = true;
      setSaving(true);
      await save().catch(() => {
        // A full phone, for one. What failed can be pressed again.
        if (isMounted.current) showAlert(strings.errorOops, strings.pictureNotSaved);
      });
      isWorking.current = false;
      setSaving(false);
    },
  };
}
