type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Merges objects at every depth. Other values are replaced, except by `undefined`. */
export function deepMerge<Target extends object>(target: Target, changes: object): Target {
  const merged = Object.entries(changes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]: [string, unknown]) => {
      const current = (target as Fields)[key];
      return [key, isObject(current) && isObject(value) ? deepMerge(current, value) : value];
    });
  return { ...target, ...Object.fromEntries(merged) } as Target;
}
