import { getInterfaceLanguage } from '@/platform/device/language';

/** A string table's code: sent to the backend, and returned by `strings.language`. */
export type TableCode = 'es' | 'en' | 'pt-BR' | 'es-CO' | 'es-CR' | 'es-PE' | 'es-CL';

const tableCodes = new Map<string, TableCode>([
  ['es', 'es'],
  ['en', 'en'],
  ['es-CO', 'es-CO'],
  ['es-CR', 'es-CR'],
  ['es-PE', 'es-PE'],
  ['es-CL', 'es-CL'],
  ['pt', 'pt-BR'],
  ['pt-BR', 'pt-BR'],
  ['es-BR', 'pt-BR'],
  ['en-BR', 'pt-BR'],
]);

/**
 * "es-MX" has no table and falls back to its language's; an unknown language falls back to Spanish.
 */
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
