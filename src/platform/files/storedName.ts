export const FOLDER = 'evidence';

/** The name ends a native path, or is the fragment of a blob URL. */
const STORED_URI = new RegExp(`^(?:(?:file:|/).*/${FOLDER}/|blob:.*#)([\\w-]+\\.(?:jpg|png))$`);

/** The file name of a stored image, even if the directory has moved since the URI was made. */
export const storedName = (uri: string): string | undefined => STORED_URI.exec(uri)?.[1];

export function requireStoredName(uri: string): string {
  const name = storedName(uri);
  if (!name) throw new Error('This file is not one that the app keeps');
  return name;
}

/** Names start with their creation time in base 36. */
export const isOlder = (name: string, time: number) => parseInt(name, 36) < time;

/** Uses the magic bytes, because the source file's extension can be wrong. */
function extensionOf([first, second]: Uint8Array): 'jpg' | 'png' {
  if (first === 0xff && second === 0xd8) return 'jpg';
  if (first === 0x89 && second === 0x50) return 'png';
  throw new Error('Only JPEG and PNG pictures can be kept');
}

export function newName(picture: Uint8Array): string {
  const suffix = Math.random().toString(36).slice(2, 10);
  return `${Date.now().toString(36)}-${suffix}.${extensionOf(picture)}`;
}
