import { type Page } from '@playwright/test';
import { storageKeys } from '../src/services/config/storageKeys';
import { type Camera } from './camera';
import { expect } from './harness';

/** `start` options for a worker who has seen the product detail's tours and the upselling notice. */
export const withoutProductHints = {
  storage: {
    [storageKeys.SHOW_MORE_OPTIONS_TOOLTIP]: 'true',
    [storageKeys.SAVED_FOR_LATE_TOOLTIP]: 'true',
  },
  kvstorage: { [storageKeys.SHOW_UPSELLING_MODAL]: true },
};

/** Screens further down the stack stay mounted, so only what is visible counts. */
export const button = (app: Page, name: string | RegExp) =>
  app.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

export const openProduct = (app: Page, name: string) =>
  app.getByRole('link', { name }).filter({ visible: true }).click();

export async function chooseOption(app: Page, option: string | RegExp) {
  await button(app, 'Ver más opciones').click();
  await button(app, option).click();
}

/** Holds a code in front of the open scanner until `text` appears. */
export async function scan(app: Page, camera: Camera, code: string, text: string | RegExp) {
  await camera.show(code);
  await expect(app.getByText(text).filter({ visible: true }).first()).toBeVisible();
  await camera.hide();
}
