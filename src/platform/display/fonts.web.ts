/* eslint-disable @typescript-eslint/no-require-imports -- the bundler finds fonts by literal requires */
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

// A browser fetches a font with the first text that needs it. Were that the word that the network is
// lost, the font would be missing for good.
if (typeof document !== 'undefined') {
  setTimeout(() => {
    for (const { family, weight } of faces) {
      document.fonts.load(`${weight} 16px '${family}'`).catch(() => {});
    }
  }, 2000);
}
