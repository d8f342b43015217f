export const FOLDER = 'evidence';

/** At the end of a phone's path, or behind the "#" of a browser's address. */
const kept = new RegExp(`^(?:(?:file:|/).*/${FOLDER}/|blob:.*#)([\\w-]+\\.(?:jpg|png))$`);

/** The name by which the folder knows a picture, wherever the folder lay when it was taken in. */
export const storedName = (uri: string): string | undefined => kept.exec(uri)?.[1];

export function requireStoredName(uri: string): string {
  const name = storedName(uri);
  if (!name) throw new Error('This file is not one that the app keeps');
  return name;
}

/** Names begin with the time at which they were given. */
export const isOlder = (name: string, time: number) => parseInt(name, 36) < time;

/** The first bytes of a picture say what it is; its name may say something else. */
function extensionOf([first, second]: Uint8Array): 'jpg' | 'png' {
  if (first === 0xff && second === 0xd8) return 'jpg';
  if (first === 0x89 && second === 0x50) return 'png';
  throw new Error('Only JPEG and PNG pictures can be kept');
}

export function newName(picture: Uint8Array): string {
  const chance = Math.random().toString(36).slice(2, 10);
  return `${Date.now().toString(36)}-${chance}.${extensionOf(picture)}`;
}
