const secrets = new Set([
  'token',
  'accesstoken',
  'refreshtoken',
  'encryptedtoken',
  'verificationcode',
  'clientsecret',
  'password',
  'authorization',
]);

/** "Refresh-Token", "refresh_token" and "refreshToken" are one name. */
const isSecret = (name: string) => secrets.has(name.toLowerCase().replace(/[_-]/g, ''));

const isRecord = (value: unknown): value is Record<string, unknown> => {
  if (!value || typeof value !== 'object') return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** A copy without the members that let their reader act as the worker or the app. */
export function withoutSecrets(value: unknown, above: object[] = []): unknown {
  if (!Array.isArray(value) && !isRecord(value)) return value;
  if (above.includes(value)) return '[Circular]';
  const path = [...above, value];
  if (Array.isArray(value)) return value.map((entry) => withoutSecrets(entry, path));
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !isSecret(name))
      .map(([name, member]) => [name, withoutSecrets(member, path)]),
  );
}
