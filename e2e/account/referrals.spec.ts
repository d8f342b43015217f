import { type Page } from '@playwright/test';
import { referrerPhone } from '../../backend/world/accounts/referrals';
import { expect, test } from '../harness';

async function copyCode(app: Page) {
  await expect(app.getByTestId('referralScreen-title')).toContainText('150 BRL');
  await app.evaluate(() => navigator.clipboard.writeText(''));
  await app.getByTestId('referralScreen-code').click();
  await expect(app.getByText('Código copiado')).toBeVisible();
  expect(await app.evaluate(() => navigator.clipboard.readText())).toBe('JOANA123');
}

test('the referral code is copied in Portuguese, also after its link', async ({
  app,
  start,
  restart,
}) => {
  await app.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await start({ worker: referrerPhone });
  await app.getByRole('tab', { name: 'Perfil' }).click();
  await app.getByText('Convide seus amigos').click();
  await copyCode(app);

  await restart({ link: 'quorvi://referrals' });
  await copyCode(app);
});
