import { customerOf } from '../../backend/world/customer';
import { stockoutSettings } from '../../backend/world/defaultTasks';
import { addOrder } from '../../backend/world/orderBuilder';
import { expect, test } from '../harness';
import { toursSeen } from '../orders/pickingListSteps';
import { report, timeTo, timeToNextPaint } from './measure';

const MESSAGES = 500;

test(`${MESSAGES} messages`, async ({ app, backend, start }) => {
  const { id } = addOrder(backend.world, {
    form: { header_questions: [] },
    settings: stockoutSettings(),
  });
  await start({ task: id, storage: toursSeen });
  await app.getByRole('button', { name: 'Abrir chat' }).click();
  const customer = customerOf(backend.world, id);
  customer.join();
  for (let number = 1; number <= MESSAGES; number += 1) customer.write(`Mensaje ${number}`);
  const badge = app.getByTestId('chat-badge');
  await expect(badge).toHaveText(String(MESSAGES), { timeout: 60_000 });
  await app.getByText('ha enviado un mensaje').waitFor({ state: 'hidden' });

  const last = app.getByText(`Mensaje ${MESSAGES}`);
  report('press to the last message', await timeTo(last, () => badge.click()), 1000);
  await app.getByPlaceholder('Escribe aquí').pressSequentially('Hol');
  report('keystroke to paint', await timeToNextPaint(app, () => app.keyboard.press('a')));
});
