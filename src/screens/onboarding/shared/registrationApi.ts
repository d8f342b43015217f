import { isRecord } from '@/lib/isRecord';
import { type OnboardingData } from '@/model/Onboarding';
import { getResponse, patchRequest, postRequestApiClient } from '@/services/api/clients';
import { requireValidBody } from '@/services/api/responseChecks';
import { sendAgainIfLost } from '@/services/api/result';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { type DeviceLocation, getCurrentUserLocation } from '@/services/location/location';

/** The choices that a country's registration forms offer. */
export async function getOnboardingData(country: string) {
  const url = `${k.api.ONBOARDING_DATA}?country=${encodeURIComponent(country)}`;
  return requireValidBody(await getResponse<OnboardingData>(url), isRecord);
}

/** Records where the privacy policy was accepted. A failure must not hold up the registration. */
export async function updatePrivacyPolicy(): Promise<void> {
  await patchPrivacyPolicy(await getCurrentUserLocation());
}

export async function patchPrivacyPolicy(position: DeviceLocation | null): Promise<void> {
  await patchRequest(k.api.UPDATE_PRIVACY_POLICY_STATUS, {
    latitude: position?.latitude ?? null,
    longitude: position?.longitude ?? null,
  });
}

/** Registers the worker for invoicing. A failure is only reported; resolves to whether it worked. */
export async function postDataInvoicingUser(phone: string): Promise<boolean> {
  const params = JSON.stringify({ phone_number: phone });
  const url = k.api.API_BASE_URL + k.api.USER_INVOICING;
  const { error, traceId } = await sendAgainIfLost(() => postRequestApiClient(url, params));
  if (error) errorTrack(new Error('invoicing-status'), { error, params, traceId });
  return !error;
}
