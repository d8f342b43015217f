import { location } from '@/platform/location/location';
import { getResponse, patchRequest, putRequest } from '@/services/api/clients';
import { noopSessionFunctions } from '@/services/session';
import { createSessionStore } from '../session/sessionStore';
import { createDialogs } from './dialogFunctions';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: () => {} }));
jest.mock('@/services/api/clients', () => ({
  getResponse: jest.fn(),
  patchRequest: jest.fn(),
  putRequest: jest.fn(),
}));

const failed = { data: null, error: { statusCode: 503 } as never, traceId: 't' };

test('the policy dialog closes on acceptance, even if location or saving fails', async () => {
  jest.mocked(patchRequest).mockResolvedValue(failed);
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockRejectedValue(new Error('No position'));
  const session = createSessionStore();
  const { functions, showDialogs } = createDialogs(session, () => noopSessionFunctions);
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

test('the referral dialog closes whatever the outcome', async () => {
  const info = { referrerRewardAmount: 150 };
  jest.mocked(getResponse).mockResolvedValue({ data: info, error: null, traceId: 't' });
  jest.mocked(putRequest).mockResolvedValue(failed);
  const session = createSessionStore();
  const { functions, showDialogs } = createDialogs(session, () => noopSessionFunctions);
  showDialogs({ referralCode: 'ANA12345', settings: {} });
  await new Promise((resolve) => setImmediate(resolve));
  expect(session.get().shownReferralDialog).toBe(true);
  await functions.onHowItWorksPress();
  expect(session.get()).toMatchObject({ shownReferralDialog: false, isModalLoading: false });
});
