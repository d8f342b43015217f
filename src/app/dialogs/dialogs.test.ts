/*
 * Drives the dialog rules through a real session store with the request clients and alerts mocked.
 * The tests load a profile through `showDialogs`, let pending promises settle and then read the
 * visibility flags. They cover failed requests, a missing campaign and an offer that opens at an
 * awkward moment.
 */
import { share } from '@/platform/device/share';
import { showAlert } from '@/platform/dialogs/alert';
import { location } from '@/platform/location/location';
import { getResponse, patchRequest, putRequest } from '@/services/api/clients';
import { openOffer } from '@/services/checkin/openOffer';
import { noopSessionFunctions } from '@/services/session';
import { createSessionStore } from '../session/sessionStore';
import { createDialogs } from './dialogFunctions';

// Jest hoists these mocks above the imports, so the code under test receives the fakes as well.
jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/api/clients', () => ({
  getResponse: jest.fn(),
  patchRequest: jest.fn(),
  putRequest: jest.fn(),
}));

/**
 * Two different amounts, so a message that used the wrong one would be noticed.
 */
const rewards = { referrerRewardAmount: 150, refereeRewardAmount: 100 };
/**
 * The clients report a failure in a resolved result instead of rejecting, so the mocks resolve
 * with this. Its 503 differs from the 404 that is passed over in silence.
 */
const failed = { data: null, error: { statusCode: 503 } as never, traceId: 't' };

test('the policy dialog closes on acceptance, even if location or saving fails', async () => {
  jest.mocked(patchRequest).mockResolvedValue(failed);
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  // The location is enabled but the fix rejects, which takes the path that turns the position into
  // null.
  jest.spyOn(location, 'getFix').mockRejectedValue(new Error('No position'));
  const session = createSessionStore();
  const { functions, showDialogs } = createDialogs(session, () => noopSessionFunctions);
  // The accepted profile comes first, to show that the flag is raised by the refusal and not by
  // every load.
  showDialogs({ status: 'active', hasAcceptedPrivacyPolicies: true });
  expect(session.get().showingUpdatedPrivacyPolicy).toBe(false);
  showDialogs({ status: 'active', hasAcceptedPrivacyPolicies: false });
  expect(session.get().showingUpdatedPrivacyPolicy).toBe(true);

  await functions.hideUpdatedPrivacyPolicy();
  const nowhere = { latitude: null, longitude: null };
  expect(patchRequest).toHaveBeenCalledWith(expect.anything(), nowhere);
  expect(session.get()).toMatchObject({
    showingUpdatedPrivacyPolicy: false,
    isModalLoading: false,
  });
});

test('the referral dialog offers friends their own reward, and nothing without a campaign', async () => {
  const send = jest.spyOn(share, 'send').mockResolvedValue('closed');
  jest.mocked(putRequest).mockResolvedValue(failed);
  // Builds a fresh store for each case, so a dialog opened by one can't leak into the next.
  const open = async (data: object) => {
    jest.mocked(getResponse).mockResolvedValue({ data, error: null, traceId: 't' });
    const session = createSessionStore();
    const { functions, showDialogs } = createDialogs(session, () => noopSessionFunctions);
    showDialogs({ referralCode: 'ANA12345', settings: {} });
    // `showDialogs` doesn't return the request's promise. `setImmediate` runs after the queued
    // promise callbacks, so the mocked answer has been handled by then.
    await new Promise((resolve) => setImmediate(resolve));
    return { functions, isShown: session.get().shownReferralDialog };
  };
  expect((await open({ campaignActive: false })).isShown).toBe(false);

  const { functions, isShown } = await open(rewards);
  expect(isShown).toBe(true);
  await functions.onShareCodePress();
  // The friend's 100 has to appear and the worker's own 150 must not.
  expect(send.mock.lastCall?.[0].message).toContain('100 ');
  expect(send.mock.lastCall?.[0].message).not.toContain('150');
});

test('the referral dialog closes whatever the outcome', async () => {
  jest.mocked(getResponse).mockResolvedValue({ data: rewards, error: null, traceId: 't' });
  jest.mocked(putRequest).mockResolvedValue(failed);
  const session = createSessionStore();
  const { functions, showDialogs } = createDialogs(session, () => noopSessionFunctions);
  showDialogs({ referralCode: 'ANA12345', settings: {} });
  await new Promise((resolve) => setImmediate(resolve));
  expect(session.get().shownReferralDialog).toBe(true);
  // The save fails here, yet both the dialog and the loading flag have to be cleared.
  await functions.onHowItWorksPress();
  expect(session.get()).toMatchObject({ shownReferralDialog: false, isModalLoading: false });
});

test('the dialogs wait for a profile load without an offer, and a failed one says nothing', async () => {
  // Earlier tests reach the alert through the failed save, so its recorded calls are cleared
  // before the check below.
  jest.mocked(showAlert).mockClear();
  const request = jest.mocked(getResponse).mockClear();
  request.mockResolvedValue({ data: rewards, error: null, traceId: 't' });
  const session = createSessionStore();
  const { showDialogs } = createDialogs(session, () => noopSessionFunctions);
  // Returns the policy flag, then the referral flag. The callback runs after the request has
  // started but before its answer is handled.
  const load = async (whileRequested = () => {}) => {
    const status = 'active';
    const profile = { status, hasAcceptedPrivacyPolicies: false, referralCode: 'A', settings: {} };
    showDialogs(profile);
    whileRequested();
    await new Promise((resolve) => setImmediate(resolve));
    const { showingUpdatedPrivacyPolicy, shownReferralDialog } = session.get();
    return [showingUpdatedPrivacyPolicy, shownReferralDialog];
  };
  openOffer.set({ isOpen: true });
  expect(await load()).toEqual([false, false]);
  expect(request).not.toHaveBeenCalled();

  openOffer.set({ isOpen: false });
  // The policy dialog opens synchronously, before the offer appears. The referral answer comes
  // afterwards and is dropped, which gives true and false.
  expect(await load(() => openOffer.set({ isOpen: true }))).toEqual([true, false]);
  openOffer.set({ isOpen: false });
  // Applies to the next load only. The one after it gets the rewards again and finally shows both
  // dialogs.
  request.mockResolvedValueOnce(failed);
  expect(await load()).toEqual([true, false]);
  expect(showAlert).not.toHaveBeenCalled();
  expect(await load()).toEqual([true, true]);
});
