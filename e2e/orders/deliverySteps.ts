import { type Page } from '@playwright/test';
import { type Task } from '../../backend/world/defaultTasks';
import { type World } from '../../backend/world/world';
import { storageKeys } from '../../src/services/config/storageKeys';
import { recordOf } from '../appState';
import { pressNext, sign } from '../formSteps';
import { expect } from '../harness';
import { moveTo } from '../launch';

/** For `start({ storage })`: the delivery screens then show no tour. */
export const deliveryToursSeen = {
  [storageKeys.INSTRUCTIONS_BATCHING_PICKUP_SHOWED]: 'true',
  [storageKeys.INSTRUCTIONS_BATCHING_DELIVERY_SHOWED]: 'true',
  [storageKeys.INSTRUCTIONS_BATCHING_ROUTE_SHOWED]: 'true',
  [storageKeys.GEOFENCE_TOOLTIP_MAP]: 'true',
  [storageKeys.PIN_TOOLTIP]: 'true',
  [storageKeys.CORRECT_ADDRESS_TOOLTIP]: 'true',
};

/** Presses the button of the summary's current step, once that is the one with this title. */
export async function pressStep(app: Page, title: string | RegExp) {
  const current = app.getByRole('heading').and(app.getByTestId('delivery-step-title'));
  await expect(current).toHaveText(title);
  await app.getByTestId('delivery-step-button-action').filter({ visible: true }).click();
}

export const pressArrived = (app: Page) =>
  app.getByTestId('delivery-map-arrived-store-or-destination').click();

/** Starts the leg in a navigation app. Returns the URL that opened. */
export async function navigateWith(app: Page, navigationApp: 'google-maps' | 'waze') {
  await app.getByTestId('delivery-map-navigate').click();
  const [page] = await Promise.all([
    app.context().waitForEvent('page'),
    app.getByTestId(`delivery-${navigationApp}`).click(),
  ]);
  await expect(page.getByText('Navegando a')).toBeVisible();
  const url = page.url();
  await page.close();
  return url;
}

/** Moves the phone to the order's drop-off and waits for the tracker's geofence event. */
export async function enterGeofence(app: Page, { id, pickingAndDelivery }: Task) {
  if (!pickingAndDelivery?.dropOffLocation) throw new Error(`${id} has no drop-off`);
  await moveTo(app, pickingAndDelivery.dropOffLocation);
  await expect.poll(async () => (await recordOf(app, id))?.geofenceAtDropoff).toBe('ENTER');
}

/** From the map: sets off, reaches the drop-off and marks the arrival. */
export async function driveTo(app: Page, order: Task) {
  await navigateWith(app, 'waze');
  await enterGeofence(app, order);
  await pressArrived(app);
}

/** Fills in the default order's footer, up to the success screen. */
export async function signAndSubmit(app: Page, world: World, { id }: Task) {
  await sign(app);
  await pressNext(app);
  await expect.poll(() => world.submissions.has(id)).toBe(true);
}
