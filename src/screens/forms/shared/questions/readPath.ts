const isRecord = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null || Array.isArray(value);
};

/**
 * Reads a path such as "store.items[0].name" from plain data. Returns "" for a missing path, a
 * function or a class instance such as a socket.
 */
export function readPath(source: unknown, path: string): unknown {
  let value = source;
  for (const key of path.replace(/\[(\d+)\]/g, '.$1').split('.')) {
    if (!isRecord(value) || !Object.hasOwn(value, key)) return '';
    value = value[key];
  }
  if (value === undefined || typeof value === 'function') return '';
  return typeof value === 'object' && value !== null && !isRecord(value) ? '' : value;
}
