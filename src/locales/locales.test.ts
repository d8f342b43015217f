import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { componentStrings, setLocale, strings } from '@/locales';

/** The app as it starts on a phone of that language, before anybody chose a country. */
function startOn(language: string) {
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { language } });
  let started = { strings, componentStrings };
  jest.isolateModules(() => {
    started = jest.requireActual('@/locales');
  });
  return started;
}

describe('the language in force', () => {
  test.each([
    // phone, the table's code, a text of the app, a text of the kit
    ['es-MX', 'es', 'Empezar', 'Siguiente'],
    ['es-CL', 'es-CL', 'Empezar', 'Siguiente'],
    ['en-US', 'en', 'Start', 'Next'],
    ['en-BR', 'pt-BR', 'Começar', 'Próximo'],
    ['fr-FR', 'es', 'Empezar', 'Siguiente'],
    ['', 'es', 'Empezar', 'Siguiente'],
  ])('a phone in "%s" starts with %s', (language, code, start, next) => {
    const app = startOn(language);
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
    expect([strings.getLanguage(), strings.language, strings.errorOops]).toEqual([
      code,
      table,
      oops,
    ]);
    expect(componentStrings.close).toBe({ 'pt-BR': 'Fechar', en: 'Close' }[table] ?? 'Cerrar');
  });
});

test('a start evaluates the table in force and its base, and no other', () => {
  const tables = ['es', 'en', 'pt', 'co', 'cr', 'pe', 'cl', 'kit/es', 'kit/en', 'kit/pt'];
  const evaluated: string[] = [];
  for (const table of tables) {
    jest.doMock(`./${table}`, () => {
      evaluated.push(table);
      return jest.requireActual<object>(`./${table}`);
    });
  }
  const app = startOn('es-CR');
  expect([app.strings.curp, app.componentStrings.next]).toEqual([
    'Cédula de identidad',
    'Siguiente',
  ]);
  expect(evaluated.sort()).toEqual(['cr', 'es', 'kit/es']);
  tables.forEach((table) => jest.dontMock(`./${table}`));
});

test('each country lays its own words over those of its base', () => {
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

test('a text that a table lacks is read from another, a code from the backend is not', () => {
  setLocale('en');
  expect(strings.pixCPF).toBe('CPF');
  expect(componentStrings.requestID).toBe('Request ID');
  expect(strings.getString('pixCPF', 'en')).toBe('');
});

test.each([
  ['card', 'es-MX', 'Tarjeta'],
  ['card', 'en', 'Card'],
  ['CARD', 'en', ''],
  ['constructor', 'en', ''],
  ['and__more', 'en', ''],
])('the code "%s" reads in %s as "%s"', (code, language, text) => {
  expect(strings.getString(code, language)).toBe(text);
});

test.each(['es', 'en', 'pt'])('in "%s" every key stands in one area only', (language) => {
  const folder = join(__dirname, language);
  const areas = readdirSync(folder).filter((file) => file !== 'index.ts');
  const keys = areas.flatMap((file) =>
    Object.values<object>(jest.requireActual(join(folder, file)))
      .filter((area) => typeof area === 'object')
      .flatMap(Object.keys),
  );
  expect(keys.length).toBeGreaterThan(1000);
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});
