import { type ImageRequireSource } from 'react-native';
import { image } from './images';

/** Looks up a tag's icon. The name comes from the backend, so it may be unknown. */
export function kitIcon(name: string | undefined): ImageRequireSource | undefined {
  const icons: Readonly<Record<string, ImageRequireSource>> = image.icon;
  return name !== undefined && Object.hasOwn(icons, name) ? icons[name] : undefined;
}
