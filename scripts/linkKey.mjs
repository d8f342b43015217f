// The key that decrypts deep links in local builds. A production build gets its own from
// RSA_PRIVATE_KEY.
import { generateKeyPairSync } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/**
 * The private key, as base64 of its PKCS #1 form; generated on first use.
 * @param {string} root the project's folder
 */
export function linkKey(root) {
  if (process.env.RSA_PRIVATE_KEY !== undefined) return process.env.RSA_PRIVATE_KEY;
  const file = join(root, 'node_modules/.cache/quorvi/link-key');
  if (!existsSync(file)) {
    const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
    mkdirSync(dirname(file), { recursive: true });
    const key = privateKey.export({ type: 'pkcs1', format: 'der' }).toString('base64');
    writeFileSync(file, key, { mode: 0o600 });
  }
  return readFileSync(file, 'utf8');
}
