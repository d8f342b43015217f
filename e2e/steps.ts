import { type Page } from '@playwright/test';
import { workerByPhone } from '../backend/world/world';
import { type Backend } from './harness';

/** Where a journey walks: the page with the app, and the world behind it. */
export type Scene = { app: Page; backend: Backend };

/** The first worker of Mexico in the default world; `GET /dev` lists all. */
export const ana = '+525510000001';

/** Asks for a one-time code. The app is set to Mexico. */
export async function askForCode(app: Page, phone: string) {
  await app.getByTestId('onboardingScreen-phoneNumberInput').fill(phone.replace('+52', ''));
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
