/** Request bodies are untrusted: read each field through one of the coercions below. */
export type Json = Record<string, unknown>;

export const record = (value: unknown): Json => (isRecord(value) ? value : {});

export function text(value: unknown): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : '';
}

export function number(value: unknown): number {
  return typeof value === 'number' || typeof value === 'string' ? Number(value) : NaN;
}

/** Deep-merges objects; every other value, arrays included, is replaced. */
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
