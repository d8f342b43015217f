import { alternateCodes, skus } from '../../backend/world/catalogue';
import { addOrder } from '../../backend/world/orderBuilder';
import { groceries } from '../../backend/world/orders';
import { recordOf, stateOf } from '../appState';
import { pressNext, pressNextOnNewPage, question, sign, takePhoto } from '../formSteps';
import { expect, test } from '../harness';
import { button, press } from '../steps';
import { confirmFinalOrder, passSummary } from './checkoutSteps';
import { chooseOption, openProduct, scan, withoutProductHints } from './productSteps';

test('an order is picked, and exactly its cart is invoiced', async ({
  app,
  backend,
  start,
  camera,
}) => {
  test.slow();
  const lines = [...groceries, { sku: skus.rice, quantity: 2 }];
  const task = addOrder(backend.world, { lines });
  const { id } = task;
  await start({
    task: id,
    record: { currentStep: 'FormPickingProductList' },
    ...withoutProductHints,
  });
  const review = button(app, 'Ir a revisión');
  const tab = (name: string) => app.getByRole('tab', { name });

  await test.step('a wrong scan, then the right one', async () => {
    await openProduct(app, 'Café molido');
    await press(app, 'Agregar al carrito');
    await scan(app, camera, skus.cookies, 'Este no es el producto que quieres agregar.');
    await scan(app, camera, skus.coffee, /Café molido.*se agregó al carrito/);
    await expect(tab('Carrito (1)')).toBeVisible();
    await expect(review).toBeDisabled();
  });

  await test.step('a short quantity', async () => {
    await openProduct(app, 'Galletas de avena');
    await question(app, 1).getByRole('textbox').fill('1');
    await press(app, 'Agregar al carrito');
    await scan(app, camera, skus.cookies, 'Galletas de avena 6 pzs se agregó al carrito');
  });

  await test.step('the scale', async () => {
    await openProduct(app, 'Jitomate');
    await press(app, /báscula/i);
    await expect(question(app, 1).getByRole('textbox')).toHaveValue('1.54');
    await press(app, 'Agregar al carrito');
    await expect(tab('Carrito (3)')).toBeVisible();
  });

  await test.step('a replacement from the search', async () => {
    await openProduct(app, 'Leche entera');
    await chooseOption(app, 'Reemplazar');
    await press(app, /buscar manualmente/i);
    await app.getByRole('textbox', { name: 'Busca por nombre o SKU' }).fill('deslac');
    await press(app, 'Leche deslactosada 1 L');
    await press(app, '+');
    await press(app, 'Agregar reemplazo');
    await expect(tab('Lista (1)')).toBeVisible();
  });

  await test.step('a removal, its restore, and a scan under another code', async () => {
    await openProduct(app, 'Arroz');
    await chooseOption(app, 'Eliminar');
    await app.getByTestId('modalComponent-upperButton').click();
    await tab('Carrito').click();
    await press(app, 'Restaurar');
    await expect(review).toBeDisabled();
    await tab('Lista (1)').click();
    await openProduct(app, 'Arroz');
    await press(app, 'Agregar al carrito');
    await scan(app, camera, alternateCodes.rice, 'Arroz súper extra 900 g se agregó al carrito');
  });

  await test.step('an added product', async () => {
    await press(app, 'Agregar producto adicional');
    await scan(app, camera, skus.soap, 'Jabón neutro 3 pzs');
    await press(app, 'Agregar al carrito');
    await app.getByRole('radio', { name: 'Por llamada' }).click();
    await press(app, 'Continuar');
    await expect(app.getByText(/Jabón neutro.*se agregó al carrito/)).toBeVisible();
  });

  await expect(review).toBeEnabled();
  const log = (await stateOf(app)).products.picking[id] ?? [];
  expect(
    log.map(({ event, sku, quantity, reference }) => [event, sku, quantity, reference]),
  ).toEqual([
    ['PRODUCT_FOUND', skus.coffee, '1', undefined],
    ['QUANTITY_DECREASED', skus.cookies, '1', { quantity: '2' }],
    ['ADDED', skus.tomato, '1.54', undefined],
    ['REPLACED', skus.lactoseFreeMilk, '2', { sku: skus.milk, quantity: 3 }],
    ['REMOVED', skus.rice, '2', undefined],
    ['RESTORED', skus.rice, '2', undefined],
    ['PRODUCT_FOUND', skus.rice, '2', { reason: 'RELATED', sku: alternateCodes.rice }],
    ['ADDED', skus.soap, '1', { upsellingConfirmChannel: 'CALL' }],
  ]);
  expect((await recordOf(app, id))?.productState).toEqual({
    [skus.coffee]: 'IN_CART',
    [skus.cookies]: 'IN_CART',
    [skus.tomato]: 'IN_CART',
    [skus.milk]: 'REPLACED',
    [skus.lactoseFreeMilk]: 'IN_CART',
    [skus.rice]: 'RELATED',
    [alternateCodes.rice]: 'IN_CART',
    [skus.soap]: 'IN_CART',
  });
  expect(backend.world.progress.map(({ status }) => status)).toEqual([
    'PICKING_STARTED',
    'PRODUCT_SCANNED',
    'PRODUCT_ADDED',
  ]);

  await review.click();
  await passSummary(app, task);
  await confirmFinalOrder(app);
  await expect.poll(() => backend.world.pickingEvents.map((sent) => sent.skus)).toEqual([log]);
  expect(backend.world.checkout.invoices.get(id)?.lines).toEqual([
    { sku: skus.coffee, quantity: 1 },
    { sku: skus.cookies, quantity: 1 },
    { sku: skus.lactoseFreeMilk, quantity: 2 },
    { sku: skus.tomato, quantity: 1.54 },
    { sku: skus.rice, quantity: 2 },
    { sku: skus.soap, quantity: 1 },
  ]);
});

test('a product scanned under another code is invoiced with its updated quantity', async ({
  app,
  backend,
  start,
  camera,
}) => {
  const task = addOrder(backend.world, { lines: [{ sku: skus.water, quantity: 3 }] });
  await start({
    task: task.id,
    record: { currentStep: 'FormPickingProductList' },
    ...withoutProductHints,
  });
  await openProduct(app, 'Agua');
  await press(app, 'Agregar al carrito');
  await scan(app, camera, alternateCodes.water, /Agua.*se agregó al carrito/);
  await app.getByRole('tab', { name: 'Carrito (1)' }).click();
  await openProduct(app, 'Agua');
  await question(app, 1).getByRole('textbox').fill('2');
  await press(app, /^Actualizar/);

  await press(app, 'Ir a revisión');
  await passSummary(app, task);
  await confirmFinalOrder(app);
  await expect
    .poll(() => backend.world.checkout.invoices.get(task.id)?.lines)
    .toEqual([{ sku: skus.water, quantity: 2 }]);
});

test('a shelf form is handed in with its products', async ({ app, backend, start, camera }) => {
  const damaged = { 1: 3, 2: ['3'], 3: [{ local: 'a.jpg', remote: 'p1', meta: {} }] };
  await start({
    task: '1-shelf',
    record: {
      productAnswers: { [skus.coffee]: damaged },
      productState: { [skus.coffee]: 'IN_CART' },
      productStatus: { [skus.coffee]: 'CLOSED' },
    },
  });
  await pressNext(app);
  const count = async (pieces: string) => {
    await question(app, 1).getByRole('textbox').tap();
    await app.keyboard.type(pieces);
    await pressNextOnNewPage(app);
  };

  await app.getByRole('link', { name: /Café molido/ }).click();
  await press(app, 'Eliminar foto');
  await app.goBack();

  await press(app, 'Escanear producto');
  await scan(app, camera, skus.soap, 'Código no encontrado');
  await scan(app, camera, skus.cookies, 'Piezas en anaquel');
  await count('0');

  await press(app, 'Escanear producto');
  await press(app, /buscar manualmente/i);
  await app.getByRole('textbox', { name: 'Busca por nombre o SKU' }).fill('leche');
  await press(app, 'Leche entera 1 L');
  await count('7');

  // Without its photo, the first product has to be saved again.
  await expect(button(app, /^siguiente$/i)).toBeDisabled();
  await app.getByRole('link', { name: /Café molido/ }).click();
  await question(app, 2).getByRole('checkbox').last().click();
  await count('12');
  await press(app, /^siguiente$/i);
  await sign(app);
  await takePhoto(app, 202);
  await pressNextOnNewPage(app);
  await expect
    .poll(() => backend.world.submissions.get('1-shelf')?.submission)
    .toMatchObject({
      productAnswers: { [skus.coffee]: { 1: 12 }, [skus.cookies]: { 1: 0 }, [skus.milk]: { 1: 7 } },
      productState: { [skus.coffee]: 'IN_CART', [skus.cookies]: 'IN_CART', [skus.milk]: 'IN_CART' },
    });
  expect(backend.world.progress).toEqual([]);
});

test("a product's picture follows a pinch and springs back", async ({ app, start }) => {
  await start({
    task: '2-order-501',
    record: { currentStep: 'FormPickingProductList' },
    ...withoutProductHints,
  });
  await openProduct(app, 'Café molido');
  await expect(button(app, 'Ver más opciones')).toBeVisible();
  await press(app, 'Foto');
  const picture = app.getByTestId('product-picture');
  const width = async () => Math.round((await picture.boundingBox())?.width ?? 0);
  await expect.poll(width).toBe(375);

  const browser = await app.context().newCDPSession(app);
  const touch = (type: 'touchStart' | 'touchMove', gap: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [-gap, gap].map((offset, id) => ({ id, x: 187 + offset, y: 420 })),
    });
  await touch('touchStart', 20);
  for (let gap = 30; gap <= 150; gap += 10) await touch('touchMove', gap);
  await expect.poll(width).toBeGreaterThan(500);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect.poll(width).toBe(375);
});
