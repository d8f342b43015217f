/** Builds a group's test ids as `<group>-<key>`. */
export function ids<Group extends string, Key extends string>(group: Group, ...keys: Key[]) {
  return Object.fromEntries(keys.map((key) => [key, `${group}-${key}`])) as {
    readonly [K in Key]: `${Group}-${K}`;
  };
}
