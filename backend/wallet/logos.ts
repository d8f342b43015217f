/*
 * Serves icons as PNG pictures, drawn on request from the icon font that comes with the Expo
 * package. A name is looked up in the font's glyph map, its character is set on a disc in an SVG,
 * and resvg renders that. Other routes link here through logoUrl, which uses the host of the
 * request.
 */
import { readFile } from 'node:fs/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { notFound } from '../http/refusal';

const ICON_FILES = '@expo/vector-icons/build/vendor/react-native-vector-icons';
const SIZE_PX = 180;

const fills = ['#0043FC', '#008C78', '#D96D02', '#9849D7', '#E82C50', '#2750A1'];

/** `icon` is the name of a Material Design icon. */
export const logoUrl = (request: FastifyRequest, icon: string) =>
  `${request.protocol}://${request.host}/logos/icons/${icon}.png`;

/** Logos of redemption options and companies: an icon on a coloured disc. */
export function logoRoutes(app: FastifyInstance) {
  app.get<{ Params: { icon: string } }>('/logos/icons/:icon.png', async (request, reply) => {
    // Imported lazily: it loads resvg's native module.
    const { Resvg } = await import('@resvg/resvg-js');
    const glyphMap = require.resolve(`${ICON_FILES}/glyphmaps/MaterialCommunityIcons.json`);
    const glyphs = JSON.parse(await readFile(glyphMap, 'utf8')) as Record<string, unknown>;
    const code = glyphs[request.params.icon];
    // An unknown name gives undefined and an inherited one such as "toString" a function, so both
    // end as not found.
    if (typeof code !== 'number') throw notFound();

    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
      <circle cx="24" cy="24" r="24" fill="${fills[request.params.icon.length % fills.length]}"/>
      <text x="10" y="34.5" font-size="28" font-family="Material Design Icons" fill="#fff">&#${code};</text>
    </svg>`;
    // With the system fonts off, the icon looks the same on every machine.
    const fontFiles = [require.resolve(`${ICON_FILES}/Fonts/MaterialCommunityIcons.ttf`)];
    const picture = new Resvg(svg, {
      fitTo: { mode: 'width', value: SIZE_PX },
      font: { fontFiles, loadSystemFonts: false },
    }).render();
    return reply.type('image/png').header('cache-control', 'max-age=86400').send(picture.asPng());
  });
}
