import { type Page } from '@playwright/test';
import { type Task } from '../../backend/world/defaultTasks';
import { asDelivery, recipients } from '../../backend/world/deliveries';
import { addBatch, addOrder } from '../../backend/world/orderBuilder';
import { type World } from '../../backend/world/world';
import { type Coordinates } from '../../src/model/wire';
import { storageKeys } from '../../src/services/config/storageKeys';
import { recordOf } from '../appState';
import { choose, pressNext, question, takePhoto } from '../formSteps';
import { expect, test } from '../harness';
import { moveTo } from '../launch';
import { button, dismissAlert, press, statusesOf } from '../steps';
import {
  deliveryToursSeen,
  driveTo,
  navigateWith,
  pressArrived,
  pressStep,
  signAndSubmit,
} from './deliverySteps';

const additionalDataOf = (world: World, { id }: Task, wanted: string) =>
  world.progress.find(({ questId, status }) => questId === id && status === wanted)?.additionalData;

/** From the summary's deliver step to the evidence page, with its photo taken. */
async function documentAbsence(app: Page) {
  await press(app, 'Reportar problema');
  await choose(app, 351, 'El cliente no está');
  await expect(app.getByText('Llama al cliente al menos dos veces.')).toBeVisible();
  await press(app, 'Subir evidencia');
  await expect(question(app, 352)).toBeVisible();
  await expect(question(app, 352).getByRole('button', { name: 'Foto', exact: true })).toHaveCount(
    0,
  );
  await takePhoto(app, 352);
}

async function endAttempt(app: Page, attempt: number) {
  await press(app, `Finalizar intento (${attempt})`);
  await press(app, 'Sí, finalizar');
}

/** Fills in the store's evidence, up to the submission. */
async function handBack(app: Page, world: World, { id }: Task) {
  await expect(question(app, 230).getByRole('textbox')).toHaveValue('');
  await question(app, 230).getByRole('textbox').fill(`Marta recibe ${id}`);
  await takePhoto(app, 231);
  await pressNext(app);
  await expect.poll(() => world.submissions.has(id)).toBe(true);
  expect(JSON.stringify(world.submissions.get(id))).toContain(`Marta recibe ${id}`);
}

test('two failed attempts take the order back to the store; a lost report uses none up', async ({
  app,
  backend: { world },
  start,
}) => {
  test.slow();
  const settings = { isSummaryEnabled: true, reattemptSettings: { attemptsPerDay: 2 } };
  const order = addOrder(world, asDelivery({ customer: recipients[0], settings }));
  await start({ task: order.id, storage: deliveryToursSeen });
  await app.getByTestId('delivery-button-order').click();
  await pressStep(app, 'Dirígete a tu destino');
  await driveTo(app, order);

  await documentAbsence(app);
  world.outages.push({ path: '/in-progress', answer: 503, times: 1 });
  await endAttempt(app, 1);
  await dismissAlert(app, 'TraceId');
  expect(await recordOf(app, order.id)).toMatchObject({ numberReattempts: 0 });
  await endAttempt(app, 1);

  await press(app, 'Intentar de nuevo');
  expect(additionalDataOf(world, order, 'RETRYING')).toMatchObject({
    reason: 'El cliente no está',
    attemptData: { currentAttempt: 1, currentAttemptDay: 1 },
    formData: [{ value: 'El cliente no está' }, { value: [expect.any(String)] }],
  });
  await driveTo(app, order);
  await documentAbsence(app);
  await endAttempt(app, 2);

  await pressStep(app, 'Devolver pedido');
  await navigateWith(app, 'google-maps');
  await moveTo(app, order.location as Coordinates);
  await pressArrived(app);
  await pressStep(app, 'Finalizar pedido');
  await handBack(app, world, order);

  expect(additionalDataOf(world, order, 'BACK_FOR_PROBLEM')).toMatchObject({
    attemptData: { currentAttempt: 2 },
  });
  expect(statusesOf(world, order)).toEqual([
    'PICKED_OUT',
    'ENROUTE_TO_DROPOFF',
    'AT_DROPOFF',
    'RETRYING',
    'ENROUTE_TO_DROPOFF',
    'AT_DROPOFF_RETRYING',
    'BACK_FOR_PROBLEM',
    'ENROUTE_TO_RETURN',
    'AT_STORE_TO_RETURN',
    'RETURNED',
  ]);
});

test('the refused orders of a batch go back together and are closed one by one', async ({
  app,
  backend: { world },
  start,
}) => {
  test.slow();
  const [first, second] = addBatch(
    world,
    recipients.slice(0, 2).map((customer) => ({ customer })),
    asDelivery({ settings: { isSummaryEnabled: true } }),
  ) as [Task, Task];
  const atDoor = { currentStep: 'FormDeliverySummary', pickedOut: true, atDropOff: true } as const;
  await start({
    task: first.id,
    records: { [first.id]: { ...atDoor, isReady: true, delivered: false }, [second.id]: atDoor },
    storage: {
      ...deliveryToursSeen,
      [storageKeys.INSTRUCTIONS_BATCHING_REVIEW_SHOWED]: 'true',
      [storageKeys.INSTRUCTIONS_BATCHING_RETURN_SHOWED]: 'true',
    },
  });
  await press(app, 'Reportar problema');
  await expect(button(app, 'Devolver pedido')).toBeDisabled();
  await choose(app, 351, 'El cliente rechazó el pedido');
  await press(app, 'Devolver pedido');
  await press(app, 'Sí, ir a la tienda');

  await pressStep(app, 'Volver a la tienda');
  expect(additionalDataOf(world, second, 'BACK_FOR_PROBLEM')).toEqual({
    reason: 'El cliente rechazó el pedido',
  });
  await navigateWith(app, 'waze');
  await pressArrived(app);
  await pressStep(app, 'Finalizar pedido');
  await press(app, /Lucía/);
  await handBack(app, world, first);
  await pressNext(app);
  await press(app, /Mateo/);
  await handBack(app, world, second);
  expect(statusesOf(world, first)).toEqual(['ENROUTE_TO_RETURN', 'AT_STORE_TO_RETURN', 'RETURNED']);
});

const invalidAddress = { invalidAddress: true, internalAddressStatus: 'INVALID_ADDRESS' };

async function searchPlace(app: Page, text: string) {
  await app.getByTestId('searchAddressScreen-googlePlacesAutocompleteInput').fill(text);
  await press(app, new RegExp(text));
  await expect(app.getByText(text).filter({ visible: true })).toHaveCount(1);
}

const pressSave = (app: Page) => app.getByTestId('searchAddressScreen-saveButton').click();

test('an invalid address is corrected by search and drag, within the limits of the store', async ({
  app,
  backend: { world },
  start,
}) => {
  const order = addOrder(
    world,
    asDelivery({ customer: recipients[0], order: { meta: invalidAddress } }),
  );
  await start({ task: order.id, storage: deliveryToursSeen });
  await app.getByTestId('delivery-button-order').click();
  await app.getByTestId('delivery-map-navigate').click();
  await press(app, 'Confirmar dirección');
  await expect(app.getByTestId('searchAddressScreen-saveButton')).toBeDisabled();

  await searchPlace(app, 'Xochimilco');
  await pressSave(app);
  await dismissAlert(app, 'límites establecidos de la tienda');
  expect(await recordOf(app, order.id)).toMatchObject({ numberAddressSuggested: 0 });

  await searchPlace(app, 'Orizaba 210');
  await expect(app.getByText('Ubicación seleccionada')).toBeVisible();
  const pin = app.getByTitle(order.pickingAndDelivery?.customerInfo?.name ?? '');
  // The map zooms to the route a frame after it arrives, which moves the pin from under the mouse.
  await pin.hover();
  await expect(app.locator('.leaflet-zoom-anim, .leaflet-pan-anim')).toHaveCount(0);
  await pin.hover();
  await app.mouse.down();
  await app.mouse.move(190, 400, { steps: 10 });
  await app.mouse.up();
  // The dragged point is no longer the searched place: it takes the address at its route's end.
  await expect(app.getByText('Orizaba 210, Roma Norte, Ciudad de México')).toBeHidden();
  await expect(app.getByText('Ubicación seleccionada')).toBeVisible();
  await pressSave(app);

  await expect(app.getByText('Actualizada').filter({ visible: true }).first()).toBeVisible();
  const point = (await recordOf(app, order.id))?.addressSuggested.dropOffLocation as Coordinates;
  expect(world.addressSuggestions).toEqual([
    expect.objectContaining({
      meta: expect.objectContaining({ flowReported: 'INCORRECT_ADDRESS_MODAL' }),
      address: { coordinates: { lat: point.latitude, lng: point.longitude } },
    }),
  ]);
  expect(await navigateWith(app, 'google-maps')).toContain(`${point.latitude},${point.longitude}`);
  // The geofence has moved with the address.
  await moveTo(app, point);
  await expect.poll(async () => (await recordOf(app, order.id))?.geofenceAtDropoff).toBe('ENTER');
  await pressArrived(app);
  await expect(button(app, /firma/i)).toBeVisible();
  expect(additionalDataOf(world, order, 'AT_DROPOFF')).toMatchObject({ countAddressSuggested: 1 });
});

test('an arrival far away needs its reason, after a fast-track alert', async ({
  app,
  backend: { world },
  start,
}) => {
  const order = addOrder(
    world,
    asDelivery({
      customer: recipients[0],
      settings: { allowWarnings: true },
      task: { deliveryDistance: 60 },
    }),
  );
  await start({ task: order.id, storage: deliveryToursSeen });
  await app.getByTestId('delivery-button-order').click();
  await navigateWith(app, 'google-maps');
  await expect.poll(() => statusesOf(world, order)).toContain('ENROUTE_TO_DROPOFF');
  await pressArrived(app);
  await expect(app.getByText('ALERTA 1/3')).toBeVisible();
  await press(app, 'Entendido');
  await press(app, 'Continuar lejos del destino');

  await choose(app, 220, 'El cliente me citó en otro lugar');
  expect(statusesOf(world, order)).not.toContain('AT_DROPOFF');
  await pressNext(app);
  await press(app, /firma/i);
  expect(JSON.stringify(additionalDataOf(world, order, 'AT_DROPOFF'))).toContain('me citó');
  await signAndSubmit(app, world, order);
});

test('an arrival far away that blames the address corrects it and delivers there', async ({
  app,
  backend: { world },
  start,
}) => {
  const meta = { internalAddressStatus: 'INVALID_ADDRESS' };
  const order = addOrder(world, asDelivery({ customer: recipients[0], order: { meta } }));
  await start({ task: order.id, storage: deliveryToursSeen });
  await app.getByTestId('delivery-button-order').click();
  await navigateWith(app, 'waze');
  await pressArrived(app);
  await press(app, 'Continuar lejos del destino');
  await choose(app, 220, 'La dirección es incorrecta');
  await pressNext(app);
  await press(app, 'Corregir y entregar');

  await app.locator('.leaflet-container').click({ position: { x: 120, y: 300 } });
  await expect(app.getByText('Ubicación seleccionada')).toBeVisible();
  await pressSave(app);
  await expect(button(app, /firma/i)).toBeVisible();
  expect(world.addressSuggestions).toMatchObject([{ meta: { flowReported: 'GEOFENCE_PROBLEMS' } }]);
  expect(JSON.stringify(additionalDataOf(world, order, 'AT_DROPOFF'))).toContain('es incorrecta');
});
