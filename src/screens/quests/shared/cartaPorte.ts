import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

export const cartaPorteModalState = {
  open: 'SHOW',
  close: 'CLOSE',
  idle: 'IDLE',
  limitReached: 'MAX_LIMIT_REACHED',
} as const;
type CartaPorteModalState = (typeof cartaPorteModalState)[keyof typeof cartaPorteModalState];

/** Counts visits to a brand's tasks; the modal is only shown on the first few. */
export async function getValidationForCartaPorteModal(
  brandId: string | number,
): Promise<CartaPorteModalState> {
  const key = `${k.storageKeys.CARTAPORTE_MODAL}-${brandId}`;
  const record = await readJson<{ currentOpenCount?: number | string }>(key);
  if (!record) {
    // The first count is stored as a string, later ones as numbers.
    await storage.set(key, JSON.stringify({ currentOpenCount: '0' }));
    return cartaPorteModalState.open;
  }
  const currentOpenCount = Number(record.currentOpenCount ?? 0) + 1;
  await storage.set(key, JSON.stringify({ currentOpenCount }));
  return k.others.MAX_LIMIT_MODAL_CARTA_PORTE <= currentOpenCount
    ? cartaPorteModalState.limitReached
    : cartaPorteModalState.open;
}
