/** Any unknown country code falls back to Mexico. */
export const correlativeCountry = {
  COLOMBIA: 'CO',
  COSTA_RICA: 'CR',
  PERU: 'PE',
  CHILE: 'CL',
  BRAZIL: 'BR',
  MEXICO: 'MX',
} as const;

/** The smallest withdrawal, in the country's currency. `youNeedAtleastFifty` repeats it. */
export const countryMinimumAmount = {
  COLOMBIA: 30_000,
  COSTA_RICA: 5000,
  PERU: 30,
  CHILE: 40_000,
  BRAZIL: 100,
  MEXICO: 50,
} as const;

/** The bank account and sign-up forms belong to no store; they use these placeholder ids. */
export const schemaScreenByCountryParams = { BRAND_ID: '1', STORE_ID: '1' } as const;
