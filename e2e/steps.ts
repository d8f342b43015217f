import { type Page } from '@playwright/test';
import { workerByPhone } from '../backend/world/world';
import { type Backend } from './harness';

/** Where a journey walks: the page with the app, and the world behind it. */
export type Scene = { app: Page; backend: Backend };

/** Workers of the default world; `GET /dev` lists all. */
export const ana = '+525510000001';
export const anaId = '1001';
export const diego = '+525510000002';

/** Asks for a one-time code. The app is set to the country of the number, Mexico or Brazil. */
export async function askForCode(app: Page, phone: string) {
  const national = phone.replace(/^\+5[25]/, '');
  await app.getByTestId('onboardingScreen-phoneNumberInput').fill(national);
  await app.getByTestId('onboardingScreen-termsCheckButton').click();
  await app.getByTestId('onboardingScreen-nextButton').click();
}

export async function enterCode(app: Page, code: string) {
  await app.getByTestId('phoneVerifyScreen-verifyCodeInput').fill(code);
  await app.getByTestId('phoneVerifyScreen-nextButton').click();
}

/** The code that the platform sent to the worker last. */
export function codeOf({ world }: Backend, phone: string): string {
  const worker = workerByPhone(world, phone);
  const code = worker && world.codes.last(worker.profile.userId);
  if (!code) throw new Error(`No code was sent to ${phone}`);
  return code;
}

/** From the login page into the app. */
export async function logIn({ app, backend }: Scene, phone = ana) {
  await askForCode(app, phone);
  await app.getByText(phone).waitFor();
  await enterCode(app, codeOf(backend, phone));
}
