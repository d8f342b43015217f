import { type Page } from '@playwright/test';
import { storageKeys } from '../../src/services/config/storageKeys';
import { type Camera } from '../camera';
import { expect } from '../harness';
import { press } from '../steps';

/** `start` options for a worker who has seen the product detail's tours and the upselling notice. */
export const withoutProductHints = {
  storage: {
    [storageKeys.SHOW_MORE_OPTIONS_TOOLTIP]: 'true',
    [storageKeys.SAVED_FOR_LATE_TOOLTIP]: 'true',
  },
  kvstorage: { [storageKeys.SHOW_UPSELLING_MODAL]: true },
};

export const openProduct = (app: Page, name: string) =>
  app.getByRole('link', { name }).filter({ visible: true }).click();

export async function chooseOption(app: Page, option: string | RegExp) {
  await press(app, 'Ver más opciones');
  await press(app, option);
}

/** Holds a code in front of the open scanner until `text` appears. */
export async function scan(app: Page, camera: Camera, code: string, text: string | RegExp) {
  await camera.show(code);
  await expect(app.getByText(text).filter({ visible: true }).first()).toBeVisible();
  await camera.hide();
}
