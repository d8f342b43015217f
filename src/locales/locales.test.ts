/*
 * Checks language choice, lazy loading and the contents of the tables against the real texts.
 * Start-up cases go through `startOn`, which loads a separate copy of the modules, while the
 * others switch the shared copy with `setLocale`. That switch outlasts a test, so a test that
 * reads current texts must set its own locale first.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { componentStrings, setLocale, strings } from '@/locales';

/** Loads fresh modules for a device language, before any country is selected. */
function startOn(language: string) {
  // `configurable` lets the next call define the property again; without it, a second device
  // language would throw.
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { language } });
  let started = { strings, componentStrings };
  // A fresh registry leaves `current` in the language module unset, so the device language is read
  // again. The callback runs synchronously, which is why `started` already holds the new copy on
  // return.
  jest.isolateModules(() => {
    started = jest.requireActual('@/locales');
  });
  return started;
}

describe('the current language', () => {
  test.each([
    // device language, table code, an app string, a kit string
    ['es-MX', 'es', 'Empezar', 'Siguiente'],
    ['es-CL', 'es-CL', 'Empezar', 'Siguiente'],
    ['en-US', 'en', 'Start', 'Next'],
    ['en-BR', 'pt-BR', 'Começar', 'Próximo'],
    ['fr-FR', 'es', 'Empezar', 'Siguiente'],
    ['', 'es', 'Empezar', 'Siguiente'],
  ])('a phone in "%s" starts with %s', (language, code, start, next) => {
    const app = startOn(language);
    // Both values match because the device language is reduced to a table code at start-up:
    // "en-US" becomes "en". "en-BR" has its own entry, which wins over the fallback to "en".
    expect([app.strings.getLanguage(), app.strings.language]).toEqual([code, code]);
    expect([app.strings.start, app.componentStrings.next]).toEqual([start, next]);
  });

  test.each([
    ['es-MX', 'es', 'Ups!', 'Cancelar'],
    ['es-CO', 'es-CO', 'Error', 'Cancelar'],
    ['pt-BR', 'pt-BR', 'Ops!', 'Fechar'],
    ['es-BR', 'pt-BR', 'Ops!', 'Fechar'],
    ['en', 'en', 'Oops!', 'Close'],
  ])('one switch to %s changes the app and its kit', (code, table, oops) => {
    setLocale(code);
    // After an explicit switch the code is kept as given: "es-BR" stays the language although its
    // table is "pt-BR".
    expect([strings.getLanguage(), strings.language, strings.errorOops]).toEqual([
      code,
      table,
      oops,
    ]);
    expect(componentStrings.close).toBe({ 'pt-BR': 'Fechar', en: 'Close' }[table] ?? 'Cerrar');
  });
});

test('start-up loads only the current table and its base', () => {
  const tables = ['es', 'en', 'pt', 'co', 'cr', 'pe', 'cl', 'kit/es', 'kit/en', 'kit/pt'];
  const evaluated: string[] = [];
  for (const table of tables) {
    // `doMock` is not hoisted, so the factory can use `table`; it records the load and still
    // returns the real module. It must be registered before `startOn` loads anything.
    jest.doMock(`./${table}`, () => {
      evaluated.push(table);
      return jest.requireActual<object>(`./${table}`);
    });
  }
  const app = startOn('es-CR');
  // Tables load on first read, so these two reads have to precede the check of `evaluated`.
  expect([app.strings.curp, app.componentStrings.next]).toEqual([
    'Cédula de identidad',
    'Siguiente',
  ]);
  expect(evaluated.sort()).toEqual(['cr', 'es', 'kit/es']);
  tables.forEach((table) => jest.dontMock(`./${table}`));
});

test.each([
  ['es-MX', 10],
  ['es-CO', 10],
  ['es-CR', 8],
  ['es-PE', 9],
  ['es-CL', 9],
  ['pt-BR', 11],
  ['en', 10],
])("the login's example in %s is a complete local number of %i digits", (code, digits) => {
  setLocale(code);
  // The anchors also reject spaces and extra digits.
  expect(strings.loginPhonePlaceholder).toMatch(new RegExp(`^\\d{${digits}}$`));
});

test('each country overrides its base table', () => {
  const read = (code: string) => {
    setLocale(code);
    return [strings.curp, strings.signupPickYourCity, strings.minimumAmount(50), strings.next];
  };
  expect(read('es-CO')).toEqual([
    'Cédula de ciudadanía',
    'Indica tu ciudad',
    'El monto a transferir no puede ser inferior a $50 pesos',
    'Siguiente',
  ]);
  expect(read('es-PE')).toEqual([
    'Cédula de ciudadanía',
    'Indica tu provincia',
    'El monto a transferir no puede ser inferior a S/ 50',
    'Siguiente',
  ]);
  expect(read('es-MX')).toEqual([
    'CURP',
    'Indica tu municipio/alcaldía',
    'El monto a transferir no puede ser inferior a $50',
    'Siguiente',
  ]);
});

test('a missing string falls back to another table, a backend code does not', () => {
  setLocale('en');
  // Reading a property may fall through to another table, while `getString` looks only in the
  // language it is given.
  expect(strings.pixCPF).toBe('CPF');
  expect(componentStrings.requestID).toBe('Request ID');
  expect(strings.getString('pixCPF', 'en')).toBe('');
});

// "constructor" exists on every plain object's prototype, so a lookup that accepted inherited keys
// would return a function here.
test.each([
  ['card', 'es-MX', 'Tarjeta'],
  ['card', 'en', 'Card'],
  ['CARD', 'en', ''],
  ['constructor', 'en', ''],
  ['and__more', 'en', ''],
])('the code "%s" translates in %s to "%s"', (code, language, text) => {
  expect(strings.getString(code, language)).toBe(text);
});

test.each(['es', 'en', 'pt'])('in "%s" no key is defined in two files', (language) => {
  const folder = join(__dirname, language);
  const areas = readdirSync(folder).filter((file) => file !== 'index.ts');
  const keys = areas.flatMap((file) =>
    Object.values<object>(jest.requireActual(join(folder, file)))
      .filter((area) => typeof area === 'object')
      .flatMap(Object.keys),
  );
  // Keeps the duplicate check from passing on an empty list.
  expect(keys.length).toBeGreaterThan(1000);
  // `indexOf` finds the first position, so in a, b, a the last one is reported.
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});
