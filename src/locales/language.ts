import { getInterfaceLanguage } from '@/platform/device/language';

/** A table's own code: what the backend is told, and what `strings.language` reads. */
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

/** "es-MX" has no table of its own and reads that of its language, an unknown language Spanish. */
export function tableCodeOf(code: string): TableCode {
  return tableCodes.get(code) ?? tableCodes.get(code.split('-')[0] ?? '') ?? 'es';
}

/** One code for the texts of the app and of the kit, so that no screen mixes two languages. */
let current: string | undefined;

export function setLanguage(code: string): void {
  current = code;
}

/** The code as it was set last, which may be one without a table ("es-MX"). */
export function getLanguage(): string {
  current ??= tableCodeOf(getInterfaceLanguage());
  return current;
}

export { getInterfaceLanguage };
