import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import * as registrationApi from '@/screens/onboarding/shared/registrationApi';
import { initialSession } from '@/services/session';
import { alerts, backend, pasteText, pressAlertButton, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { SignupStep2Screen } from './first-flow/SignupStep2Screen';
import { SignupStep3Screen } from './first-flow/SignupStep3Screen';
import { SignupDocumentsStepScreen } from './second-flow/SignupDocumentsStepScreen';
import { SignupTrainingStepScreen } from './second-flow/SignupTrainingStepScreen';

jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));

const ids = testids.registerScreen;
const mexican = '+525510000003';

test('failed options can be loaded again, and a known state offers its cities', async () => {
  backend.world.outages.push({ path: 'onboarding/options', answer: 503, times: 1 });
  await renderScreen(SignupStep2Screen, 'SignupStep2Screen', undefined, {
    worker: '+56900000103',
    session: { municipality: 'unknown' },
  });
  fireEvent.press(await screen.findByText(strings.retry));
  fireEvent.press(screen.getByRole('combobox'));
  expect(await screen.findByText('Providencia')).toBeVisible();
});

test.each([
  ['keeps the code of the welcome step', { vehicle: { type: 'none' } }, []],
  ['reports that no code was typed', {}, [[false]]],
])('the place step %s, and sends the RFC in capitals', async (_, shopperDetails, reports) => {
  const updateShowReferredDialog = jest.fn();
  const { currentRoute, getSession } = await renderScreen(
    SignupStep2Screen,
    'SignupStep2Screen',
    undefined,
    { worker: mexican, session: { shopperDetails, updateShowReferredDialog } },
  );
  for (const [index, answer] of ['Jalisco', 'Zapopan', 'Un amigo'].entries()) {
    const list = screen.getAllByRole('combobox')[index];
    if (list) fireEvent.press(list);
    fireEvent.press(await screen.findByText(answer));
    fireEvent.press(screen.getByTestId('picker-buttonRight'));
  }
  fireEvent.changeText(screen.getByLabelText(strings.signupRFCNumber), 'rola800101ab1');
  fireEvent.press(screen.getByTestId(ids.next2Button));
  await waitFor(() => expect(currentRoute()?.name).toBe('SignupStep3Screen'));
  expect(getSession().shopperDetails.document?.rfcNumber).toBe('ROLA800101AB1');
  expect(updateShowReferredDialog.mock.calls).toEqual(reports);
});

test('a pasted document number is kept whole, without the blank after it', async () => {
  await renderScreen(SignupDocumentsStepScreen, 'SignupDocumentsStepScreen', undefined, {
    worker: mexican,
  });
  const values = [
    [strings.signupDocumentNumber, 'MEX12345678901234567'],
    [strings.signupRFCNumber, 'ROBA-940517-AB1'],
  ] as const;
  for (const [label, value] of values) {
    pasteText(screen.getByLabelText(label), `${value} `);
    expect(screen.getByLabelText(label)).toHaveProp('value', value);
  }
});

// Each press sends the registration for invoicing again if it got lost.
test.each([
  [3, true],
  [4, false],
])('a failed save stays, and %i failed registrations pass on %s', async (times, isRegistered) => {
  const { currentRoute } = await renderScreen(SignupStep3Screen, 'SignupStep3Screen', undefined, {
    worker: mexican,
  });
  backend.world.outages.push(
    { path: '/users/me', method: 'POST', answer: 500, times: 1 },
    { path: 'invoicing', answer: 500, times },
  );
  fireEvent.press(screen.getByTestId(ids.pickerUserTypeButton));
  fireEvent.press(screen.getByTestId(ids.finishSignupButton));
  await waitFor(() => expect(alerts).toHaveBeenCalledWith(expect.stringContaining('TraceId')));
  expect(currentRoute()?.name).toBe('SignupStep3Screen');

  fireEvent.press(await screen.findByTestId(ids.finishSignupButton));
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: 'WelcomeScreen',
      params: { isInvoicingUserRegistered: isRegistered },
    }),
  );
});

test('going back from a resumed step asks, then logs out', async () => {
  const clearData = jest.fn(async () => 200);
  const { currentRoute } = await renderScreen(
    SignupStep3Screen,
    'SignupStep3Screen',
    { resetNav: true },
    { worker: mexican, session: { clearData } },
  );
  fireEvent.press(screen.getByLabelText(strings.goBack));
  expect(clearData).not.toHaveBeenCalled();
  await pressAlertButton(strings.signupExitConfirm);
  await waitFor(() => expect(currentRoute()?.name).toBe('OnboardingScreen'));
  expect(clearData).toHaveBeenCalledTimes(1);
});

test('a save that ends after the logout opens no further step', async () => {
  let finishInvoicing: ((isRegistered: boolean) => void) | undefined;
  jest
    .spyOn(registrationApi, 'postDataInvoicingUser')
    .mockImplementationOnce(() => new Promise((resolve) => (finishInvoicing = resolve)));
  const { stack } = await renderScreen(
    SignupStep3Screen,
    'SignupStep3Screen',
    { resetNav: true },
    { worker: mexican },
  );
  fireEvent.press(screen.getByTestId(ids.deliveryUserTypeButton));
  fireEvent.press(screen.getByTestId(ids.finishSignupButton));
  await waitFor(() => expect(finishInvoicing).toBeDefined());
  fireEvent.press(screen.getByLabelText(strings.goBack));
  await pressAlertButton(strings.signupExitConfirm);
  await waitFor(() => expect(stack()).toEqual(['OnboardingScreen']));

  await act(async () => finishInvoicing?.(true));
  expect(stack()).toEqual(['OnboardingScreen']);
});

test('a step is covered until the profile has loaded', async () => {
  const { setSession } = await renderScreen(SignupStep3Screen, 'SignupStep3Screen', undefined, {
    worker: mexican,
    session: { userId: initialSession.userId },
  });
  expect(screen.UNSAFE_queryAllByProps({ role: 'progressbar' })).not.toHaveLength(0);
  await setSession({ userId: '1003' });
  expect(screen.UNSAFE_queryAllByProps({ role: 'progressbar' })).toHaveLength(0);
});

test('a failed course list offers a retry, and does not hold up a finished trainee', async () => {
  backend.world.outages.push({ path: '/courses', answer: 503, times: 1 });
  const { currentRoute } = await renderScreen(
    SignupTrainingStepScreen,
    'SignupTrainingStepScreen',
    { finishedTraining: true },
    { worker: '+525510000006' },
  );
  const retry = await screen.findByText(strings.retry);
  expect(await screen.findByText(strings.finish)).toBeOnTheScreen();
  fireEvent.press(retry);
  expect(await screen.findByText('Seguridad en la calle')).toBeOnTheScreen();
  fireEvent.press(screen.getByText(strings.finish));
  expect(currentRoute()?.name).toBe('SignupTrainingFinished');
});
