/**
 * Copies a value without its credentials, walking through arrays and plain objects and dropping
 * each field whose name is in this set. Names are compared in lower case without `_` and `-`, so
 * an entry written any other way would never match.
 */
const secrets = new Set([
  'token',
  'accesstoken',
  'refreshtoken',
  'encryptedtoken',
  'devicetoken',
  'verificationcode',
  'clientsecret',
  'password',
  'authorization',
]);

/** Matches "Refresh-Token", "refresh_token" and "refreshToken" alike. */
const isSecret = (name: string) => secrets.has(name.toLowerCase().replace(/[_-]/g, ''));

const isPlainObject = (value: unknown): value is Record<string, unknown> => {
  if (!value || typeof value !== 'object') return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** A deep copy without credentials. */
export function withoutSecrets(value: unknown, ancestors: object[] = []): unknown {
  if (!Array.isArray(value) && !isPlainObject(value)) return value;
  // Only ancestors count, so an object that appears twice side by side is copied twice.
  if (ancestors.includes(value)) return '[Circular]';
  const path = [...ancestors, value];
  if (Array.isArray(value)) return value.map((entry) => withoutSecrets(entry, path));
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !isSecret(name))
      .map(([name, field]) => [name, withoutSecrets(field, path)]),
  );
}
