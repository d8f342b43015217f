/** Request bodies come from outside: everything is asked for by its kind. */
export type Json = Record<string, unknown>;

export const record = (value: unknown): Json => (isRecord(value) ? value : {});

export function text(value: unknown): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : '';
}

export function number(value: unknown): number {
  return typeof value === 'number' || typeof value === 'string' ? Number(value) : NaN;
}

/** Objects are laid over each other at every depth, everything else is replaced. */
export function merge<T extends object>(target: T, changes: Json): T {
  const result: Json = { ...(target as Json) };
  for (const [key, value] of Object.entries(changes)) {
    if (key === '__proto__') continue;
    const current = result[key];
    result[key] = isRecord(current) && isRecord(value) ? merge(current, value) : value;
  }
  return result as T;
}

function isRecord(value: unknown): value is Json {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
