import { type ImageRequireSource } from 'react-native';
import { image } from './images';

/** Tags name a picture of the kit, and the backend sends tags: a name that is no key has none. */
export function kitIcon(name: string | undefined): ImageRequireSource | undefined {
  const icons: Readonly<Record<string, ImageRequireSource>> = image.icon;
  return name !== undefined && Object.hasOwn(icons, name) ? icons[name] : undefined;
}
