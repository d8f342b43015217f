import { getInterfaceLanguage } from '@/platform/device/language';
import { type Country } from '@/platform/settings.types';

/** A string table's code: sent to the backend, and returned by `strings.language`. */
export type TableCode = 'es' | 'en' | 'pt-BR' | 'es-CO' | 'es-CR' | 'es-PE' | 'es-CL';

/** The table for a device in Spanish. */
const countryTables: Record<Country, TableCode> = {
  MX: 'es',
  CO: 'es-CO',
  CR: 'es-CR',
  PE: 'es-PE',
  BR: 'pt-BR',
  CL: 'es-CL',
};

const tableCodes = new Map<string, TableCode>([
  ['es', 'es'],
  ['en', 'en'],
  ['pt', 'pt-BR'],
  ['en-BR', 'pt-BR'],
  ...Object.entries(countryTables).map(([country, table]) => [`es-${country}`, table] as const),
]);

/** Another region falls back to its language's table, and an unknown language to Spanish. */
export function tableCodeOf(code: string): TableCode {
  return tableCodes.get(code) ?? tableCodes.get(code.split('-')[0] ?? '') ?? 'es';
}

/** The app and the kit share one code, so that no screen mixes two languages. */
let current: string | undefined;

export function setLanguage(code: string): void {
  current = code;
}

/** The code last set, which may have no table ("es-MX"). */
export function getLanguage(): string {
  current ??= tableCodeOf(getInterfaceLanguage());
  return current;
}

export { getInterfaceLanguage };
