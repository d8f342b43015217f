import { isRecord } from '@/lib/isRecord';
import { type CommsMessage } from '@/model/Comms';

type Fields = Record<string, unknown>;

const messageTexts = [
  'origin',
  'event',
  'userId',
  'sender',
  'senderName',
  'senderType',
  'questId',
  'status',
];

const dataTexts = [
  'questId',
  'conversationId',
  'reasonClose',
  'botMessage',
  'subFlow',
  'paymentMethod',
  'customerName',
  'icon',
  'type',
  'value',
  'messageResponse',
];

const dataNumbers = [
  'totalProducts',
  'currentProduct',
  'totalAnswered',
  'conversationTimeout',
  'extraTimeConversation',
  'acceptedProducts',
  'rejectedProducts',
];

const HALF_PAIR = /^[\uD800-\uDFFF]$/;

function toText(value: unknown): string | undefined {
  if (typeof value === 'object') return undefined;
  // `encodeURIComponent` throws on half a surrogate pair.
  const characters = Array.from(String(value), (character) =>
    HALF_PAIR.test(character) ? '\uFFFD' : character,
  );
  return characters.join('');
}

function toNumber(value: unknown): number | undefined {
  const number = typeof value === 'object' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

const toProduct = (value: unknown) =>
  isRecord(value) ? { ...value, ...convert(value, ['sku'], toText) } : undefined;

const toProducts = (value: unknown) =>
  Array.isArray(value) ? value.filter(isRecord).map(toProduct) : undefined;

/** The named fields, converted. Those that are missing or null are left out. */
function convert(fields: Fields, names: string[], read: (value: unknown) => unknown): Fields {
  const present = names.filter((name) => fields[name] != null);
  return Object.fromEntries(present.map((name) => [name, read(fields[name])]));
}

/**
 * Gives every field that the app reads the type that it expects, and drops what cannot have it. One
 * malformed value would otherwise break its chat for as long as the message is stored.
 */
export function cleanMessage(message: CommsMessage): CommsMessage {
  const { uuid, data } = message;
  return {
    ...message,
    ...convert(message, messageTexts, toText),
    ...convert(message, ['timestamp'], toNumber),
    // The same for each redelivery, which is recognised by it.
    uuid: typeof uuid === 'object' ? JSON.stringify(uuid) : uuid,
    data: isRecord(data)
      ? {
          ...data,
          ...convert(data, dataTexts, toText),
          ...convert(data, dataNumbers, toNumber),
          ...convert(data, ['suggestedProduct'], toProduct),
          ...convert(data, ['replacements'], toProducts),
        }
      : undefined,
  };
}
