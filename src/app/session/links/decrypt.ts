import { k } from '@/services/config';

/** Resolves to an empty string if the text was not encrypted for this app's key. */
export async function decrypt(text: string): Promise<string> {
  // Without a key JSEncrypt generates one, which takes seconds and decrypts nothing.
  if (!k.keys.rsaPrivateKey) return '';
  const { default: JSEncrypt } = await import('jsencrypt');
  const reader = new JSEncrypt();
  reader.setPrivateKey(k.keys.rsaPrivateKey);
  return reader.decrypt(text) || '';
}
