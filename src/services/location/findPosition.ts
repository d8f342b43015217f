/*
 * Gets the device's position, or a reason for having none that can be turned into the texts of an
 * alert.
 */
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { type DeviceLocation, getCurrentLocation } from './location';

/** Location services are off, or no position could be had: denied, unavailable or too slow. */
export type NoPosition = 'off' | 'notFound';

/**
 * An answer without a location gives 'off' and a rejection gives 'notFound', so callers compare
 * the result and need no catch.
 */
export const findPosition = (timeoutSeconds?: number): Promise<DeviceLocation | NoPosition> =>
  getCurrentLocation({ timeout: timeoutSeconds }).then(
    (found) => found?.location ?? 'off',
    () => 'notFound',
  );

export const noPositionTexts = (reason: NoPosition) =>
  reason === 'off'
    ? { title: strings.location_off_title, body: strings.location_off_body }
    : { title: strings.location_not_found_title, body: strings.location_not_found_body };

export function alertNoPosition(reason: NoPosition): void {
  const { title, body } = noPositionTexts(reason);
  showAlert(title, body);
}
