import { k } from '@/services/config';

/** Empty when the text was not written for this app. */
export async function decrypt(text: string): Promise<string> {
  // Without a key the library would make one up, which takes seconds and opens nothing.
  if (!k.keys.rsaPrivateKey) return '';
  const { default: JSEncrypt } = await import('jsencrypt');
  const reader = new JSEncrypt();
  reader.setPrivateKey(k.keys.rsaPrivateKey);
  return reader.decrypt(text) || '';
}
