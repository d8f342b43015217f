import { isRecord } from './isRecord';

type Fields = Record<string, unknown>;

/** Merges objects at every depth. Other values are replaced, except by `undefined`. */
export function deepMerge<Target extends object>(target: Target, changes: object): Target {
  const merged = Object.entries(changes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]: [string, unknown]) => {
      const current = (target as Fields)[key];
      return [key, isRecord(current) && isRecord(value) ? deepMerge(current, value) : value];
    });
  return { ...target, ...Object.fromEntries(merged) } as Target;
}
