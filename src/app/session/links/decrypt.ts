import { k } from '@/services/config';

/** Empty when the text was not written for this app. */
export async function decrypt(text: string): Promise<string> {
  const { default: JSEncrypt } = await import('jsencrypt');
  const reader = new JSEncrypt();
  reader.setPrivateKey(k.keys.rsaPrivateKey);
  return reader.decrypt(text) || '';
}
