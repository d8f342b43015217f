/** Test ids of one group by key: the group's name, a hyphen and the key. */
export function ids<Group extends string, Key extends string>(group: Group, ...keys: Key[]) {
  return Object.fromEntries(keys.map((key) => [key, `${group}-${key}`])) as {
    readonly [K in Key]: `${Group}-${K}`;
  };
}
