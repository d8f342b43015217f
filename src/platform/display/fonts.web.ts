/* eslint-disable @typescript-eslint/no-require-imports -- Metro needs literal requires for assets */
import { injectCss } from './injectCss.web';

type Face = { family: string; weight: number; file: unknown };

const faces: Face[] = [
  { family: 'Lexend', weight: 300, file: require('../../../resources/fonts/Lexend-Light.ttf') },
  { family: 'Lexend', weight: 400, file: require('../../../resources/fonts/Lexend-Regular.ttf') },
  { family: 'Lexend', weight: 600, file: require('../../../resources/fonts/Lexend-SemiBold.ttf') },
  { family: 'Lexend', weight: 700, file: require('../../../resources/fonts/Lexend-Bold.ttf') },
  {
    family: 'Material Design Icons',
    weight: 400,
    file: require('../../../resources/fonts/Glyphs.ttf'),
  },
];

injectCss(
  faces
    .map(
      ({ family, weight, file }) =>
        `@font-face { font-family: '${family}'; font-weight: ${weight}; src: url('${String(file)}') format('truetype'); font-display: swap; }`,
    )
    .join('\n'),
);

// Preload, because browsers fetch a font on first use. If that were the offline notice, the fetch
// would fail and never be retried.
if (typeof document !== 'undefined') {
  setTimeout(() => {
    for (const { family, weight } of faces) {
      document.fonts.load(`${weight} 16px '${family}'`).catch(() => {});
    }
  }, 2000);
}
