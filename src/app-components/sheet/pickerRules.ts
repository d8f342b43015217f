import { groupThousands } from '@/services/format/formatters';

/** A picker option. It is read only through the paths passed to the picker. */
export type PickerRecord = object;

/** The value at a dot-separated path; undefined if any segment is missing. */
export function valueAt(record: unknown, path: string | undefined): unknown {
  if (!path) return undefined;
  return path.split('.').reduce<unknown>((value, field) => {
    const holds = typeof value === 'object' && value !== null && Object.hasOwn(value, field);
    return holds ? (value as Record<string, unknown>)[field] : undefined;
  }, record);
}

export function textAt(record: unknown, path: string | undefined): string | undefined {
  const value = valueAt(record, path);
  return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
}

/** "1234.5" as "1,234.50". */
export function formatAmount(text: string): string | undefined {
  if (!text) return undefined;
  const [whole = '0', fraction = ''] = String(Number(text.replace(/[^\d.]/g, ''))).split('.');
  return `${groupThousands(whole)}.${fraction.padEnd(2, '0')}`;
}

/** An option's price, in cents. */
export function amountOf(record: unknown): number | undefined {
  const amount = valueAt(record, 'amount');
  return typeof amount === 'number' ? amount : undefined;
}

export const centsText = (cents: number) => formatAmount(String(cents / 100));

type Choice = { selectedValue: string; selectedLabel: string; currencySymbol?: string };

/** The closed picker's label for its value; none when no option matches. */
export function shownLabel(
  data: readonly PickerRecord[],
  value: unknown,
  { selectedValue, selectedLabel, currencySymbol = '' }: Choice,
): string | undefined {
  const record = data.find((each) => valueAt(each, selectedValue) === value);
  if (!record) return undefined;
  const amount = amountOf(record);
  return amount ? `${currencySymbol} ${centsText(amount)}` : textAt(record, selectedLabel);
}
