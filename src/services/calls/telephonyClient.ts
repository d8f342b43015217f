import axios from 'axios';
import { strings } from '@/locales';
import { settings } from '@/platform/settings';
import { k } from '@/services/config';

const TIMEOUT_MS = 30_000;

type ProxiedCallResult = { errorMessage?: string; payload?: string };

const escapeXml = (text: string) => text.replace(/[<>&"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Greets the worker, then dials the customer and records the call. */
function buildTwiml(name: string, customerNumber: string, callerId: string, reason: string) {
  return [
    '<?xml version="1.0" encoding="UTF-8"?>',
    '<Response>',
    '<Pause length="1"/>',
    `<Say voice="alice" language="es-MX">${escapeXml(strings.voiceGreeting(name))}</Say>`,
    `<Dial callReason="${escapeXml(reason)}" record="record-from-ringing" timeLimit="600"`,
    ` timeout="30" callerId="${escapeXml(callerId)}">`,
    `<Number>${escapeXml(customerNumber)}</Number>`,
    '</Dial>',
    '</Response>',
  ].join('');
}

/**
 * Asks Twilio to ring the worker (`to`) and connect them to the customer. Never throws. The axios
 * error is dropped on purpose: its config holds the credentials.
 */
export async function createTwimlProxiedCall(
  to: string,
  name: string,
  customerNumber: string,
  from: string,
  callerId: string,
  reason: string,
): Promise<ProxiedCallResult> {
  const { TWILIO_ACCOUNT: account, TWILIO_TOKEN: token } = k.servicesKeys;
  const { host } = settings.telephony;
  const failure = { errorMessage: strings.voiceCantConnect };
  const fields = { Twiml: buildTwiml(name, customerNumber, callerId, reason), To: to, From: from };
  try {
    const { data } = await axios.post<{ sid?: string } | null>(
      `${k.api.TELEPHONY_URL}/2010-04-01/Accounts/${account}/Calls.json`,
      Object.entries(fields)
        .map(([field, value]) => `${field}=${encodeURIComponent(value)}`)
        .join('&'),
      {
        timeout: TIMEOUT_MS,
        validateStatus: (status) => status === 200 || status === 201,
        headers: {
          Accept: 'application/json',
          'Content-Type': 'application/x-www-form-urlencoded',
          Authorization: `Basic ${btoa(`${account}:${token}`)}`,
          ...(host && { Host: host }),
        },
      },
    );
    // A captive portal responds 200 too.
    return data?.sid ? { payload: data.sid } : failure;
  } catch {
    return failure;
  }
}
