import { k } from '@/services/config';

/** The id comes from settings or the backend: encode it as a single path segment. */
const segment = (videoId: string) => encodeURIComponent(videoId);

type Options = { autoplay?: boolean; showInfo?: boolean };

export function playerUrl(videoId: string, { autoplay, showInfo }: Options): string {
  const query = [
    'modestbranding=1',
    'loop=1',
    `autoplay=${autoplay ? 1 : 0}`,
    'rel=0',
    `showinfo=${showInfo ? 1 : 0}`,
    'controls=0',
  ];
  return `${k.api.VIDEO_PAGES}/embed/${segment(videoId)}?${query.join('&')}`;
}

export const thumbnailUrl = (videoId: string) =>
  `${k.api.VIDEO_PICTURES}/vi/${segment(videoId)}/maxresdefault.jpg`;
