/*
 * Checks the order and uniqueness of the catalogue, and how the state of the courses decides the
 * status and the visible sections.
 */
import { getAllBrands, groupCourses } from './trainingRules';

test('the catalogue lists targets before brands, each id once', () => {
  // 'Marcas' has no target_id and adds only its brands. The string '1' and the number 1 are the
  // same id, so 'Bellvo' stays and 'Bellvo Express' is dropped. A brand without a name gets an
  // empty one.
  const targets = [
    { name: 'Marcas', brands: [{ id: 2, name: 'Nublar' }, { id: 3 }] },
    { name: 'Bellvo', target_id: '1', brands: [{ id: 1, name: 'Bellvo Express' }] },
  ];
  expect(getAllBrands(targets)).toEqual([
    { name: 'Bellvo', target_id: '1' },
    { name: 'Nublar', target_id: 2 },
    { name: '', target_id: 3 },
  ]);
});

// An unfinished mandatory course outweighs the optional ones, and an unfinished suggested course
// changes nothing.
test.each([
  [['optional completed', 'mandatory started'], 'completeMandatory', ['Obligatorio', 'Opcional']],
  [['mandatory completed', 'optional pending'], 'completeOptional', ['Obligatorio', 'Opcional']],
  [['optional completed', 'suggested pending'], 'coursesCompleted', ['Opcional']],
  [[], 'coursesCompleted', []],
])('the courses %j', (courses, expectedStatus, titles) => {
  const { status, sections } = groupCourses(
    courses.map((name) => {
      // Each name carries its own data: 'mandatory started' gives the requirement type 'mandatory'
      // and the status 'started'.
      const [requirement_type = '', status = ''] = name.split(' ');
      return { name, requirement_type, status, provider_module_id: 1 };
    }),
  );
  expect([status, sections.map(({ title }) => title)]).toEqual([expectedStatus, titles]);
});
