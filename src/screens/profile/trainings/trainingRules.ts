/*
 * Holds the rules behind the two training screens as functions without state: one part builds and
 * searches the catalogue of brands, the other sorts courses into sections and derives a status.
 * The screens call them with the loaded data, and the input arrays are left unchanged.
 */
import { strings } from '@/locales';
import { type Course } from '@/model/Onboarding';
import { formatCourse } from '@/screens/onboarding/shared/courses';

type Id = number | string;

export type TrainingTarget = {
  target_id?: Id | null;
  name?: string | null;
  brands?: { id?: Id | null; name?: string | null }[] | null;
};

export type CatalogueEntry = { name: string; target_id: Id };

/** The targets that are brands themselves, then the brands of every target; each id only once. */
export function getAllBrands(targets: TrainingTarget[]): CatalogueEntry[] {
  // The truthiness test drops targets whose id is null, empty or 0; their brands are still
  // collected below.
  const own = targets
    .filter(({ target_id }) => target_id)
    .map(({ target_id, name }) => ({ id: target_id, name }));
  // A Map keeps the order of insertion, so the result lists own targets first and then the brands
  // in the order received.
  const entries = new Map<string, CatalogueEntry>();
  for (const { id, name } of [...own, ...targets.flatMap(({ brands }) => brands ?? [])]) {
    const entry = { name: name ?? '', target_id: id ?? '' };
    // Ids arrive as numbers and as strings.
    const key = String(entry.target_id);
    // The first entry wins. If a target has the id '1' and a later brand the id 1, both have the
    // key '1' and the target's name is kept.
    if (!entries.has(key)) entries.set(key, entry);
  }
  return [...entries.values()];
}

/**
 * Only the names are lower-cased here; the text must already be, or a capital in it would never
 * match.
 */
export const searchBrands = (entries: CatalogueEntry[], lowerCaseText: string) =>
  entries.filter(({ name }) => name.toLowerCase().includes(lowerCaseText));

export type CoursesStatus = 'completeMandatory' | 'completeOptional' | 'coursesCompleted';

/** Courses that are neither mandatory nor optional are not shown and do not count. */
export function groupCourses(courses: Course[]) {
  const cards = courses.map(formatCourse);
  const mandatory = cards.filter(({ requirementType }) => requirementType === 'mandatory');
  const optional = cards.filter(({ requirementType }) => requirementType === 'optional');

  // The order matters: the mandatory check runs last and overwrites the optional one. With one
  // open course of each type the result is completeMandatory.
  let status: CoursesStatus = 'coursesCompleted';
  if (optional.some(({ completed }) => !completed)) status = 'completeOptional';
  if (mandatory.some(({ completed }) => !completed)) status = 'completeMandatory';

  const sections = [
    { title: strings.mandatory, data: mandatory },
    { title: strings.optional, data: optional },
  ];
  // Leaves out empty sections, so an empty sections array means that there is nothing to show.
  return { status, sections: sections.filter(({ data }) => data.length) };
}
