import { type Country } from '@/platform/settings.types';

/** `k` lists the countries by name. */
const byName = <Value>({ CO, CR, PE, CL, BR, MX }: Record<Country, Value>) => ({
  COLOMBIA: CO,
  COSTA_RICA: CR,
  PERU: PE,
  CHILE: CL,
  BRAZIL: BR,
  MEXICO: MX,
});

/** Selects a country's version of a form. */
export const correlatives: Record<Country, string> = {
  MX: 'MX',
  CO: 'CO',
  CR: 'CR',
  PE: 'PE',
  BR: 'BR',
  CL: 'CL',
};
export const correlativeCountry = byName(correlatives);

/** The smallest withdrawal, in the country's currency. `youNeedAtleastFifty` repeats it. */
export const minimumAmounts: Record<Country, number> = {
  MX: 50,
  CO: 30_000,
  CR: 5000,
  PE: 30,
  BR: 100,
  CL: 40_000,
};
export const countryMinimumAmount = byName(minimumAmounts);

/** The bank account and sign-up forms belong to no store; they use these placeholder ids. */
export const schemaScreenByCountryParams = { BRAND_ID: '1', STORE_ID: '1' } as const;
