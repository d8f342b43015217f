/*
 * Mounts the onboarding screens one by one with `renderScreen` and drives them as a worker would,
 * by typing, pressing and going back. Answers come from `backend.world`, where `outages` make
 * chosen requests fail and `asked` records what was requested. Results are read from the rendered
 * text, the current route, the drafts in the store and the backend's own copy of the profile.
 * Several tests break a flow with an outage, a remount or a step back, and then check what of the
 * earlier input has to survive. A test that needs no position, or another one, sets it over the
 * default of `beforeEach`.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { files } from '@/platform/files/files';
import { location } from '@/platform/location/location';
import * as permissions from '@/services/device/permissions';
import { emitAppEvent } from '@/services/events';
import { initialSession } from '@/services/session';
import { DraftActions } from '@/store/drafts';
import { store } from '@/store/store';
import { alerts, backend, pasteText, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { KnowYourCostumerScreen } from './revamp/identity/KnowYourCostumerScreen';
import { SignupScreen } from './revamp/registration/SignupScreen';
import { FinishOnboardingScreen } from './revamp/store/FinishOnboardingScreen';
import { StoreSelectionScreen } from './revamp/store/StoreSelectionScreen';
import { UserTypeDetailsScreen } from './revamp/store/UserTypeDetailsScreen';
import * as errorAnchors from './shared/errorAnchors';
import { IdealStoreScreen } from './trainee/IdealStoreScreen';
import { StartTrainingScreen } from './trainee/StartTrainingScreen';

// Subscribing hands back a function that does nothing, so the tests go back by the arrow on the
// screen and not by the device's button.
jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));
// The real client keeps polling after the tests.
jest.mock('@/platform/vendors/flags', () => ({
  // Each treatment reads as 'on' and the client is ready at once, so screens that wait for their
  // flags go on without a delay.
  startFlags: () => () => ({ getTreatment: () => 'on', whenReadyFromCache: async () => {} }),
}));

const ids = testids.onboardingRevamp;
/**
 * The tests find this worker's account under '2101' in `backend.world.workers`.
 */
const worker = '+573010000101';
/**
 * The registration opens prefilled for this number, with the name 'Lucía' and the surname 'de la
 * Cruz'.
 */
const imported = '+573010000102';
const trainee = '+525510000006';

const zocalo = { latitude: 19.4326, longitude: -99.1332 };

/**
 * Sets where the device is from now on; a later call replaces the earlier answer, so a test can
 * move the worker halfway. With null the location still reads as enabled but `getFix` rejects,
 * which is a fix that timed out and not a service that is switched off.
 */
function setPosition(position: typeof zocalo | null) {
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockImplementation(async () => {
    if (!position) throw new Error('Timeout');
    return { coords: { ...position, accuracy: 5 }, mock: false, timestamp: 1 } as never;
  });
}
beforeEach(() => setPosition(zocalo));

/**
 * Matches any part of the path over the whole test so far, so a short `part` counts more than it
 * seems to: 'users/me' would also find 'users/me/settings'.
 */
const requestsTo = (part: string) => backend.world.asked.filter(({ path }) => path.includes(part));

test('failed options can be loaded again, and the prefilled form keeps its corrections', async () => {
  // With `times: 1` the first request for the options fails and the one after the retry gets
  // through.
  backend.world.outages.push({ path: 'onboarding/options', answer: 503, times: 1 });
  await renderScreen(SignupScreen, 'SignupScreen', undefined, { worker: imported });
  const retry = await screen.findByTestId(ids.retryButton);
  // Typed while the options are still missing, so that the retry has a correction it could
  // overwrite with the imported name.
  fireEvent.changeText(screen.getByTestId(ids.registerScreen.inputNames), 'Ana María 2');
  fireEvent.press(retry);
  await waitFor(() => expect(screen.getByTestId(ids.registerScreen.nextButton)).toBeEnabled());

  expect(screen.getByTestId(ids.registerScreen.inputNames)).toHaveDisplayValue('Ana María 2');
  expect(screen.getByTestId(ids.registerScreen.inputSurname)).toHaveDisplayValue('de la Cruz');
  // Opening the list proves that the second request filled it, which an enabled button alone would
  // not.
  fireEvent.press(screen.getByRole('combobox'));
  expect(screen.getByText('Moto')).toBeVisible();
});

test('a name stays as typed until its field is left, and the known one for good', async () => {
  await renderScreen(SignupScreen, 'SignupScreen', undefined, { worker: imported });
  const name = await screen.findByTestId(ids.registerScreen.inputNames);
  expect(name).toHaveDisplayValue('Lucía');
  // Leaving the field untouched must not clean the known name: 'Lucía' keeps its accent, although
  // a typed 'Peña' loses its tilde below.
  fireEvent(name, 'blur');
  expect(name).toHaveDisplayValue('Lucía');

  // A lone digit passes as typed text but leaves no name once cleaned, so the error is that of an
  // empty field.
  fireEvent.changeText(name, '1');
  const next = screen.getByTestId(ids.registerScreen.nextButton);
  await waitFor(() => expect(next).toBeEnabled());
  fireEvent.press(next);
  await screen.findByText(strings.emptyName);
  // Leaving the field again must not take away the message that the press brought up.
  fireEvent(name, 'blur');
  expect(screen.getByText(strings.emptyName)).toBeVisible();

  fireEvent.changeText(name, 'Peña 2');
  expect(name).toHaveDisplayValue('Peña 2');
  // The cleaning waits for the blur: 'Peña 2' stands as typed until here, then loses the tilde and
  // the digit.
  fireEvent(name, 'blur');
  expect(name).toHaveDisplayValue('Pena ');
});

// The last column is the value expected in the field; where it is undefined, the pasted text
// itself is expected. In the first row only the trailing blank goes, and all 20 characters before
// it stay.
test.each([
  ['MX', ids.documentsScreen.inputDocumentNumber, 'MEX12345678901234567 ', 'MEX12345678901234567'],
  ['MX', ids.documentsScreen.inputRFCNumber, 'ROBA-940517-AB1', 'ROBA-940517-AB1'],
  ['CL', ids.documentsScreen.inputAddress, 'Avenida Los Leones 1234 Depto 56', undefined],
])('in %s the text pasted into %s is kept whole: %s', async (country, testId, pasted, value) => {
  await renderScreen(KnowYourCostumerScreen, 'KnowYourCostumerScreen', undefined, {
    worker,
    session: { country },
  });
  pasteText(await screen.findByTestId(testId), pasted);
  // The raw prop is compared, so a blank left at the end would fail the first row.
  expect(screen.getByTestId(testId)).toHaveProp('value', value ?? pasted);
});

describe('an incomplete form scrolls to its first error, and stays there', () => {
  // Presses the button of an incomplete form and expects exactly one scroll, to the place that
  // `middleOfFirst` reports. That place is fixed at 700, as nothing is laid out in a test and no
  // real position could be measured.
  async function pressNext(testId: string) {
    jest.spyOn(errorAnchors, 'middleOfFirst').mockResolvedValue(700);
    // The spy sits on the prototype, so it catches the screen's own scroll view; clearing it drops
    // calls made before the press.
    const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
    const next = screen.getByTestId(testId);
    await waitFor(() => expect(next).toBeEnabled());
    fireEvent.press(next);
    await waitFor(() => expect(scrollTo).toHaveBeenCalled());
    // Waiting until the button can be pressed again gives a late second scroll the time to land in
    // the list that is compared next.
    await waitFor(() => expect(next).toBeEnabled());
    expect(scrollTo.mock.calls).toEqual([[{ y: 700 }]]);
  }

  test('in the registration', async () => {
    await renderScreen(SignupScreen, 'SignupScreen', undefined, { worker });
    await pressNext(ids.registerScreen.nextButton);
  });

  test('in the identity check', async () => {
    await renderScreen(KnowYourCostumerScreen, 'KnowYourCostumerScreen', undefined, { worker });
    await pressNext(ids.documentsScreen.nextButton);
    // The check for duplicates is asked once per press, even while other fields are still missing.
    expect(requestsTo('exists')).toHaveLength(1);
  });
});

// Marta has the same document number, so the check for duplicates finds it, as on one's own account.
test('until the photos are sent, the arrow leads back through all that was saved', async () => {
  // Looked up anew on each call, so the last assertion reads the profile as it stands after the
  // requests, even if the backend has put another object in its place.
  const account = () => backend.world.workers.get('2101')?.profile;
  // Filled in before the render, because the screen picks its step from what is saved. A document
  // number without the id of a front photo means that the data is done and the photos are not, so
  // it opens on the photos.
  Object.assign(account() ?? {}, {
    name: 'Sara',
    firstSurname: 'Peña Gil',
    secondSurname: 'Mora',
    email: 'sara@example.com',
    birthday: '1990-05-17',
    state: 'Antioquia',
    municipality: 'Bello',
    source: 'Otro',
    shopperDetails: {
      vehicle: { type: 'none' },
      document: { documentType: 'ce', documentNumber: '1020304050', frontSideId: null },
    },
  });
  const { currentRoute } = await renderScreen(
    KnowYourCostumerScreen,
    'KnowYourCostumerScreen',
    undefined,
    { worker, screens: { SignupScreen } },
  );
  const { documentsScreen: identity, registerScreen: registration } = ids;
  const goBack = () => fireEvent.press(screen.getByTestId(ids.backButton));
  const pressNext = async (testId: string) => {
    await waitFor(() => expect(screen.getByTestId(testId)).toBeEnabled());
    fireEvent.press(screen.getByTestId(testId));
  };
  await waitFor(() => expect(screen.getByTestId(identity.nextButton)).toBeEnabled());
  // `getByTestId` throws if nothing is found, so this line is itself the check that the photo step
  // is open.
  screen.getByTestId(identity.photo('selfie'));
  // The first press goes from the photos to the data within the same screen; the second, further
  // down, leaves for the registration.
  goBack();
  expect(screen.getByTestId(identity.inputDocumentNumber)).toHaveDisplayValue('1020304050');
  for (const choice of ['Cédula de extranjería', 'Antioquia', 'Bello', 'Otro']) {
    expect(screen.getByText(choice)).toBeVisible();
  }
  goBack();

  expect(currentRoute()?.name).toBe('SignupScreen');
  expect(screen.getByTestId(registration.inputNames)).toHaveDisplayValue('Sara');
  // Both surnames share one field: 'Peña Gil' and 'Mora' are shown as 'Peña Gil Mora'.
  expect(screen.getByTestId(registration.inputSurname)).toHaveDisplayValue('Peña Gil Mora');
  expect(screen.getByTestId(registration.inputReferralCode)).toHaveDisplayValue('');
  // Pressing the current choice opens the picker, and the new one counts once the picker's right
  // button confirms it.
  fireEvent.press(await screen.findByText('Sin vehículo'));
  fireEvent.press(screen.getByText('Moto'));
  fireEvent.press(screen.getByTestId('picker-buttonRight'));
  await pressNext(registration.nextButton);
  await waitFor(() => expect(currentRoute()?.name).toBe('KnowYourCostumerScreen'));

  await pressNext(identity.nextButton);
  // A motorcycle needs a plate, and its error shows that the validation has run. Only after that
  // does the absence of the duplicate message prove anything.
  await screen.findByText(strings.signupErrorPlateNumber);
  expect(screen.queryByText(strings.signupErrorDocumentNumberExists)).toBeNull();
  // The unchanged surname must come apart as it was saved. A split at the first blank would store
  // 'Peña' and 'Gil Mora' instead.
  expect(account()).toMatchObject({
    firstSurname: 'Peña Gil',
    secondSurname: 'Mora',
    birthday: '1990-05-17',
    shopperDetails: { vehicle: { type: 'moto' } },
  });
});

const photo = (name: string) => ({ local: `file:///evidence/${name}.jpg`, remote: '', meta: {} });
/**
 * Reads the state at each call, as a dispatch replaces the drafts and an object kept from before
 * would be stale.
 */
const keptDocuments = () => store.getState().drafts.documents;

// In the first row the profile holds the plate from the start. In the second it lacks one when the
// screen opens and gets it behind the screen's back, so the screen cannot rely on its own copy to
// know that there is a plate to clear.
test.each([
  ['saved plate', { licensePlateNumber: 'ABC12D' }],
  ['plate, saved without a response,', {}],
])('another vehicle drops the %s and the papers of the last one', async (_, plate) => {
  const photos = { selfie: photo('selfie'), driverLicense: photo('license') };
  // The drafts remember which vehicle the photos were taken for; that is what lets a later change
  // to 'car' tell that the licence no longer fits.
  store.dispatch(DraftActions.setDocuments({ vehicleType: 'moto', photos, fileIds: {} }));
  const profile = backend.world.workers.get('2101')?.profile;
  Object.assign(profile ?? {}, {
    name: 'Sara',
    firstSurname: 'Mora',
    email: 'sara@example.com',
    birthday: '1990-05-17',
    shopperDetails: {
      vehicle: { type: 'moto', ...plate },
      document: { documentType: 'ce', documentNumber: '1020304050', frontSideId: null },
    },
  });
  const screens = { SignupScreen };
  await renderScreen(
    KnowYourCostumerScreen,
    'KnowYourCostumerScreen',
    { isCorrecting: true },
    { worker, screens, from: 'SignupScreen' },
  );
  const { documentsScreen: identity, registerScreen: registration } = ids;
  await waitFor(() => expect(screen.getByTestId(identity.nextButton)).toBeEnabled());
  // Stands for a save that went through while its response was lost. In the first row it writes
  // the plate that is already there.
  Object.assign(profile?.shopperDetails.vehicle ?? {}, { licensePlateNumber: 'ABC12D' });
  fireEvent.changeText(screen.getByTestId(identity.inputDocumentNumber), '1020304051');
  fireEvent.changeText(screen.getByTestId(identity.inputPlate), 'XYZ98A');
  // Typing alone leaves the photos as they are; they are dropped by the change of vehicle.
  expect(keptDocuments()?.photos).toEqual(photos);
  fireEvent.press(screen.getByTestId(ids.backButton));

  fireEvent.press(await screen.findByText('Moto'));
  fireEvent.press(screen.getByText('Auto'));
  fireEvent.press(screen.getByTestId('picker-buttonRight'));
  await waitFor(() => expect(screen.getByTestId(registration.nextButton)).toBeEnabled());
  fireEvent.press(screen.getByTestId(registration.nextButton));
  const number = await screen.findByTestId(identity.inputDocumentNumber);
  // The corrected number was not submitted before the step back, yet it returns, since it does not
  // depend on the vehicle. The plate typed beside it does, and is gone.
  expect(number).toHaveDisplayValue('1020304051');
  expect(screen.getByTestId(identity.inputPlate)).toHaveDisplayValue('');
  expect(keptDocuments()).toMatchObject({ vehicleType: 'car', photos: { selfie: photos.selfie } });
  expect(keptDocuments()?.photos).not.toHaveProperty('driverLicense');
  // `toEqual` allows no other keys, and the empty plate shows that the old 'ABC12D' was
  // overwritten on the backend, not just hidden in the form.
  expect(backend.world.workers.get('2101')?.profile.shopperDetails.vehicle).toEqual({
    type: 'car',
    licensePlateNumber: '',
  });
});

test('after a restart, only the document photos that are missing are sent', async () => {
  const profile = backend.world.workers.get('2101')?.profile;
  Object.assign(profile ?? {}, { shopperDetails: { document: { documentNumber: '1020304050' } } });
  const photos = {
    documentFrontPic: photo('front'),
    documentBackPic: photo('back'),
    selfie: photo('selfie'),
  };
  store.dispatch(DraftActions.setDocuments({ vehicleType: 'none', photos, fileIds: {} }));
  const sent: string[] = [];
  // Records each photo as it is read for sending, and fails the second read. The count runs across
  // both tries, so the failure hits just the first one.
  jest.spyOn(files, 'requestBody').mockImplementation(async (uri) => {
    sent.push(uri);
    if (sent.length === 2) throw new Error('The upload fails');
    return 'jpeg';
  });
  // Each round mounts the screen afresh, which stands for the restart; the drafts in the store
  // carry over between the rounds.
  for (const isLastTry of [false, true]) {
    await renderScreen(KnowYourCostumerScreen, 'KnowYourCostumerScreen', undefined, { worker });
    const next = screen.getByTestId(ids.documentsScreen.nextButton);
    await waitFor(() => expect(next).toBeEnabled());
    fireEvent.press(next);
    // The first round ends with the error message, the second when the drafts are removed, which
    // happens once everything has been sent.
    if (!isLastTry) await screen.findByText(strings.imageNoUploadedError);
    else await waitFor(() => expect(keptDocuments()).toBeUndefined());
    cleanup();
  }
  const { documentFrontPic: front, documentBackPic: back, selfie } = photos;
  // The first try sends the front and fails at the back. The second skips the front, repeats the
  // back and goes on to the selfie, which makes four reads in all.
  expect(sent).toEqual([front, back, back, selfie].map(({ local }) => local));
  // The failed upload has left an entry as well, so the second of the four ids is passed over.
  const [frontSideId, , backSideId, selfieId] = backend.world.files.keys();
  expect(backend.world.workers.get('2101')?.profile.shopperDetails).toMatchObject({
    document: { frontSideId, backSideId, selfieId },
  });
});

test('a document that was saved without an answer is no duplicate at the next try', async () => {
  const account = () => backend.world.workers.get('2101')?.profile;
  Object.assign(account() ?? {}, {
    state: 'Antioquia',
    municipality: 'Bello',
    source: 'Otro',
    shopperDetails: { document: { documentType: 'ce', documentNumber: '1020304050' } },
  });
  // `setSession` comes from the render below, so this may run only after `renderScreen` has
  // resolved. It copies the backend's document into the session, as a reload of the profile would.
  const updateUserData = async (): Promise<void> =>
    setSession({ shopperDetails: account()?.shopperDetails });
  const { setSession } = await renderScreen(
    KnowYourCostumerScreen,
    'KnowYourCostumerScreen',
    { isCorrecting: true },
    { worker, session: { updateUserData } },
  );
  const { nextButton, inputDocumentNumber, photo } = ids.documentsScreen;
  const pressNext = async () => {
    await waitFor(() => expect(screen.getByTestId(nextButton)).toBeEnabled());
    fireEvent.press(screen.getByTestId(nextButton));
  };
  await waitFor(() => expect(screen.getByTestId(nextButton)).toBeEnabled());
  fireEvent.changeText(screen.getByTestId(inputDocumentNumber), '1020304052');
  // The save takes effect but its answer is lost: the screen shows an alert while the backend
  // already holds '1020304052'.
  backend.world.outages.push({ path: '/users/me', method: 'POST', answer: 'lost', times: 1 });
  await pressNext();
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  const body = { documentNumberExist: true };
  // Without `times` this answer stays in force, so the number is reported as taken at each check.
  // The screen has to recognise it as the worker's own and still reach the photos.
  backend.world.outages.push({ path: 'exists', answer: 200, body });
  await pressNext();
  await screen.findByTestId(photo('selfie'));
});

test('an e-mail may end in a blank, as keyboards add it', async () => {
  await renderScreen(SignupScreen, 'SignupScreen', undefined, { worker });
  const field = await screen.findByTestId(ids.registerScreen.inputEmail);
  fireEvent.changeText(field, 'ana@example.com ');
  await waitFor(() => expect(screen.getByTestId(ids.registerScreen.nextButton)).toBeEnabled());
  fireEvent.press(screen.getByTestId(ids.registerScreen.nextButton));
  // The missing name proves that the form was validated; without it, the absent e-mail error could
  // simply mean that nothing was checked yet.
  expect(await screen.findByText(strings.emptyName)).toBeTruthy();
  expect(screen.queryByText(strings.wrongEmail)).toBeNull();
});

describe('the store selection', () => {
  // Registers `UserTypeDetailsScreen` as well, since choosing a store leads on to it.
  const open = (session = {}) =>
    renderScreen(StoreSelectionScreen, 'StoreSelectionScreen', undefined, {
      worker,
      session,
      screens: { UserTypeDetailsScreen },
    });

  test('asks for the location and offers a retry, and without stores searches at the next visit', async () => {
    setPosition(null);
    await open();
    const retry = await screen.findByTestId(ids.retryButton);
    expect(alerts.mock.lastCall?.[0]).toBe(strings.location_not_found_title);
    // A valid fix with no store around it: the search succeeds with nothing, so the empty state
    // takes the place of the retry.
    setPosition({ latitude: 4.6, longitude: -74.1 });
    fireEvent.press(retry);
    await screen.findByText(strings.storesEmptyStateTitle);
    expect(screen.queryByTestId(ids.retryButton)).toBeNull();

    setPosition(zocalo);
    await act(async () => emitAppEvent('fromBackground'));
    await screen.findByTestId(ids.storeSelectionScreen.iWantThisStoreButton);
    await act(async () => emitAppEvent('fromBackground'));
    // One search followed the retry and one the first return to the app. The failed fix sent none,
    // and neither did the second return, as a store was already on show.
    expect(requestsTo('store-suggestions')).toHaveLength(2);
  });

  test('does not count a store as joined until its job is saved too', async () => {
    const { getSession } = await open();
    fireEvent.press(await screen.findByTestId(ids.storeSelectionScreen.iWantThisStoreButton));
    backend.world.outages.push({ path: 'users/me', method: 'POST', answer: 503, times: 1 });
    fireEvent.press(await screen.findByTestId(ids.greetingButton));
    await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
    // The session must not name the brand yet, or the worker would count as joined without a job.
    expect(getSession().settings.brandId).toBeUndefined();

    // The second try has to work from the store already chosen, without asking for a new fix.
    setPosition(null);
    fireEvent.press(screen.getByTestId(ids.greetingButton));
    fireEvent.press(screen.getByTestId(ids.greetingButton));
    await screen.findByText(strings.learnToBeQuorviro);
    expect(getSession()).toMatchObject({ userType: 'PROMOTOR', settings: { brandId: 201 } });
    // One request belongs to each try, so the double press counts as a single join.
    expect(requestsTo('users/me/settings')).toHaveLength(2);
  });

  test("promises the bonus of the courses in the worker's currency", async () => {
    const settings = { storeId: 8, brandId: 204 };
    await open({ userType: 'DELIVERY', settings, currencySymbol: '₡' });
    // The blank at the end of the pattern closes the amount, so '₡1500' would not match.
    await screen.findByText(/gana ₡150 /);
  });

  test('proposes a store again if an earlier join saved no job', async () => {
    // A store and a brand are set but no `userType` is passed, so the brand's configuration is not
    // requested and the search starts over.
    await open({ settings: { storeId: 9, brandId: 203 } });
    await screen.findByTestId(ids.storeSelectionScreen.iWantThisStoreButton);
    expect(requestsTo('onboarding-config')).toEqual([]);
  });

  test('offers a retry after an empty response', async () => {
    // An empty body is treated as a failed search and not as an area without stores, which would
    // show the empty state and no retry.
    backend.world.outages.push({ path: 'store-suggestions', answer: 'empty', times: 1 });
    await open();
    fireEvent.press(await screen.findByTestId(ids.retryButton));
    await screen.findByTestId(ids.storeSelectionScreen.iWantThisStoreButton);
  });

  // Here an empty body does count as an answer: no courses are left to take, so the worker is
  // ready. With a `userType` set, no store is searched for either.
  test.each([
    ['a brand without mandatory courses or a credential', []],
    [
      'a brand whose courses come as an empty body',
      [{ path: 'courses', answer: 'empty' as const }],
    ],
  ])('%s is complete at once', async (_, outages) => {
    backend.world.outages.push(...outages);
    await open({ userType: 'PICKER', settings: { storeId: 9, brandId: 203 } });
    await screen.findByText(strings.youAreReadyToStart);
    expect(requestsTo('store-suggestions')).toEqual([]);
  });
});

test('the finish screen loads the profile after a failure, and after the activation', async () => {
  const updateUserData = jest.fn(async () => {});
  const { currentRoute, setSession } = await renderScreen(
    FinishOnboardingScreen,
    'FinishOnboardingScreen',
    undefined,
    { worker, session: { userId: '', settings: initialSession.settings, updateUserData } },
  );
  // The profile could not be loaded, so there is neither a user nor a brand, and the button can
  // only ask for the profile again.
  await setSession({ error: { statusCode: 503, statusText: 'Response: down (503)' } });
  updateUserData.mockClear();
  fireEvent.press(screen.getByText(strings.ok));
  expect(updateUserData).toHaveBeenCalledTimes(1);
  expect(requestsTo('onboarding-config')).toEqual([]);

  await setSession({ userId: '2101', settings: { brandId: 201 } });
  await screen.findByText('Usa camisa blanca y zapatos cerrados.');

  // Drops the earlier calls, so that the count at the end covers just the reload that follows the
  // activation.
  updateUserData.mockClear();
  fireEvent.press(screen.getByTestId(ids.finishOnboardingScreen.finishButton));
  await waitFor(() => expect(currentRoute()?.name).toBe('App'));
  expect(updateUserData).toHaveBeenCalledTimes(1);
});

test('a trainee can search again after failed suggestions', async () => {
  // With the permission granted, the screen goes straight to the search that the outage makes
  // fail.
  jest.spyOn(permissions, 'isLocationAllowed').mockResolvedValue(true);
  backend.world.outages.push({ path: 'store-suggestions', answer: 503, times: 1 });
  await renderScreen(IdealStoreScreen, 'IdealStoreScreen', undefined, { worker: trainee });
  fireEvent.press(await screen.findByText(strings.retry));
  await screen.findByText('!Mercado Solana - Centro!');
});

test('a trainee who declines the location is asked before leaving the training', async () => {
  jest.spyOn(permissions, 'isLocationAllowed').mockResolvedValue(false);
  const { currentRoute } = await renderScreen(IdealStoreScreen, 'IdealStoreScreen', undefined, {
    worker: trainee,
    from: 'StoresScreen',
  });
  // The button shows its label in capitals, and the text is matched by case.
  fireEvent.press(await screen.findByText(strings.no.toUpperCase()));
  expect(currentRoute()?.name).toBe('IdealStoreScreen');
  expect(screen.getByText(strings.modalConfirmExitTitle)).toBeVisible();
});

test('after a restart, the arrow leads from the training back to the way to the store', async () => {
  // The backend types its tasks differently from `Quest`, hence the cast through `unknown`.
  const quest = backend.world.tasks.getOrThrow('1-training') as unknown as Quest;
  const { currentRoute } = await renderScreen(
    StartTrainingScreen,
    'StartTrainingScreen',
    { quest },
    { worker: trainee, from: 'StoresScreen' },
  );
  fireEvent.press(screen.getByLabelText(strings.goBack));
  // The map was not on the stack, so the arrow has to open it and hand over the quest itself.
  expect(currentRoute()).toMatchObject({ name: 'ProfilingDeliveryMapScreen', params: { quest } });
});

test('a training screen without its task gives way to the store choice', async () => {
  const { stack } = await renderScreen(StartTrainingScreen, 'StartTrainingScreen', undefined);
  // The stack is replaced and not added to, so going back cannot return to a training without a
  // task.
  expect(stack()).toEqual(['IdealStoreScreen']);
});
