import { pause } from '@/lib/pause';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { forCountry, getCallingCode } from '@/services/format/countries';
import { createTwimlProxiedCall } from './telephonyClient';

/** About how long the worker's phone takes to start ringing. Callers stay busy meanwhile. */
const RING_DELAY_MS = 3000;

type Caller = { phone: string; name: string; country?: string | null };

export type CallResult = { error?: string; payload: null };

/** Places a masked call: worker and customer each see one of the platform's numbers. */
export async function makeTwilioCall(
  user: Caller,
  customerNumber: string | null | undefined,
  quest: Quest,
): Promise<CallResult> {
  const [from, callerId] = forCountry(k.twilioPhones, user.country || 'MX') ?? [];
  if (!customerNumber || !from || !callerId) {
    return { error: strings.voiceCantConnect, payload: null };
  }
  const { errorMessage } = await createTwimlProxiedCall(
    user.phone,
    user.name,
    customerNumber,
    from,
    callerId,
    `Call related to ${quest.store?.retailer?.name || 'Retailer'}`,
  );
  if (errorMessage) return { error: errorMessage, payload: null };
  await pause(RING_DELAY_MS);
  return { payload: null };
}

/** Calls an order's customer. A number without a calling code is in the worker's country. */
export async function makeTwilioCallPicking(
  user: Caller,
  quest: Quest,
  setBusy: (isBusy: boolean) => void = () => {},
): Promise<CallResult> {
  const number = quest.pickingAndDelivery?.customerInfo?.phoneNumber;
  const isNational = number && !number.includes('+');
  setBusy(true);
  const result = await makeTwilioCall(
    user,
    isNational ? `+${getCallingCode(user.country)}${number}` : number,
    quest,
  );
  setBusy(false);
  return result;
}
