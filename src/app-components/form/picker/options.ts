export type PickerOption<Id extends string | number = string> = { id: Id; value: string };

/** An empty id means no selection. */
export type PickerChoice<Id extends string | number = string> = { id: Id | ''; value: string };

/** Values are unique within a list, and a field stores only the selected value. */
export function findOption<Id extends string | number>(
  options: readonly PickerOption<Id>[],
  value: string | undefined,
): PickerChoice<Id> {
  const option = options.find((each) => each.value === value);
  return option ? { id: option.id, value: option.value } : { id: '', value: '' };
}

export function filterOptions<Option extends { value: string }>(
  options: readonly Option[],
  search: string,
): Option[] {
  const query = search.toLowerCase();
  return options.filter(({ value }) => value.toLowerCase().includes(query));
}
