import table from './countries.json';
import { countriesIn, search } from './countryRules';

const found = (query: string, language = 'es-CO') =>
  search(countriesIn(language, table), query).map(({ cca2 }) => cca2);

test.each([
  ['mexico', ['MX']],
  ['  PERÚ', ['PE']],
  ['+506', ['CR']],
  ['rica', ['CR']],
  ['cl', ['CL']],
  ['costa r', ['CR']],
  ['xyz', []],
])('"%s" finds %j', (query, expected) => expect(found(query)).toEqual(expected));

test('names are localised and sorted by language', () => {
  const names = (language: string) => countriesIn(language, table).map(({ name }) => name);
  expect(names('en').slice(0, 2)).toEqual(['Afghanistan', 'Åland Islands']);
  expect(names('pt-BR')).toContain('Suíça');
  expect(found('alemanha', 'pt-BR')).toEqual(['DE']);
  expect(names('es')).toHaveLength(table.length);
});
