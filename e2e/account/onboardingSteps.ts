import { type Locator, type Page } from '@playwright/test';
import { type Profile } from '../../backend/world/workers';
import { workerByPhone } from '../../backend/world/world';
import { type Backend, expect } from '../harness';

/** New workers of the default world. */
export const newColombian = '+573010000101';
export const newPeruvian = '+51900000101';

export function profileOf({ world }: Backend, phone: string): Profile {
  const worker = workerByPhone(world, phone);
  if (!worker) throw new Error(`No worker has the number ${phone}`);
  return worker.profile;
}

export const stagesOf = ({ world }: Backend) => world.stages.map(({ stage }) => stage);

/** An element of the `onboardingRevamp` group. Earlier screens stay mounted, but hidden. */
export const control = (app: Page, key: string) =>
  app.getByTestId(`onboardingRevamp-${key}`).filter({ visible: true });

export async function select(app: Page, field: Locator, option: string) {
  await field.getByRole('combobox').click();
  await app.getByRole('dialog').getByText(option, { exact: true }).click();
  await app.getByTestId('picker-buttonRight').click();
}

export async function pickDate(app: Page, field: Locator, day: string) {
  await field.click();
  await app.locator('input[type=date]').fill(day);
  await app.locator('input[type=date]').press('Enter');
}

export async function fillRegistration(app: Page, vehicle: string) {
  await control(app, 'registerScreen-inputNames').fill('Sara');
  await control(app, 'registerScreen-inputSurname').fill('Rojas Mora');
  await control(app, 'registerScreen-inputEmail').fill('sara@example.com');
  await pickDate(app, app.getByRole('button', { name: /nacimiento|nascimento/i }), '1995-04-12');
  await select(app, control(app, 'registerScreen-pickTypeOfCar'), vehicle);
}

/** By test id key. Keys that start with "select" are dropdowns. */
export async function fillInformation(app: Page, fields: Record<string, string>) {
  for (const [key, value] of Object.entries(fields)) {
    const field = control(app, `documentsScreen-${key}`);
    await (key.startsWith('select') ? select(app, field, value) : field.fill(value));
  }
}

export async function addPhoto(app: Page, document: Locator, source: 'camera' | 'gallery') {
  await document.getByTestId('forms-photo').click();
  const sheet = app.getByRole('dialog').filter({ hasText: /galer[ií]a/ });
  if (source === 'gallery') {
    const chooser = app.waitForEvent('filechooser');
    await sheet.getByRole('button', { name: /galer[ií]a/ }).click();
    await (await chooser).setFiles(require.resolve('../../backend/videos/poster.jpg'));
  } else {
    await sheet.getByRole('button', { name: 'Tomar foto' }).click();
    await expect(sheet).toBeHidden();
    await app.getByRole('dialog').getByRole('button', { name: 'Tomar foto' }).click();
    await app.getByRole('button', { name: 'Guardar foto' }).click();
  }
  await document.getByRole('button', { name: 'Foto', exact: true }).waitFor();
}

/** Adds a photo to every document that the form asks for. Returns how many there are. */
export async function addDocumentPhotos(app: Page, source: 'camera' | 'gallery') {
  const documents = app.getByTestId(/^onboardingRevamp-documentsScreen-photo-/);
  await documents.first().waitFor();
  for (const document of await documents.all()) {
    await addPhoto(app, document, source);
  }
  return documents.count();
}

/** The back or close button of a page opened on top, such as a course or the digital ID. */
export const closePage = (app: Page) =>
  app.getByTestId('common-backButton').filter({ visible: true }).last().click();

export const storesMap = (app: Page) => app.getByTestId(/mapOrListButton$/);
