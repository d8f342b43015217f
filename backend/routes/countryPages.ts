/*
 * Serves small example pages in HTML, each with a translated title and one fixed paragraph. The
 * path holds an optional country and a page name: the name picks a pair of titles, and the country
 * decides between Portuguese for Brazil and Spanish for the rest.
 */
import type { FastifyInstance } from 'fastify';
import { notFound } from '../http/refusal';
import { page } from '../world/pages';

/**
 * In a Map, a name from the URL such as `constructor` finds nothing, where a plain object would
 * give an inherited member.
 */
const titles = new Map(
  Object.entries({
    terms: { es: 'Términos y Condiciones', pt: 'Termos e Condições' },
    privacy: { es: 'Política de Privacidad', pt: 'Política de Privacidade' },
    home: { es: 'Quorvi', pt: 'Quorvi' },
    questions: { es: 'Preguntas frecuentes', pt: 'Perguntas frequentes' },
    referrals: {
      es: 'Cómo funciona invitar a tus amigos',
      pt: 'Como funciona indicar seus amigos',
    },
    invoicing: { es: 'Rendalo', pt: 'Rendalo' },
    support: { es: 'Ayuda', pt: 'Ajuda' },
    social: { es: 'Quorvi en redes', pt: 'Quorvi nas redes' },
    'google-play': { es: 'Quorvi en Google Play', pt: 'Quorvi no Google Play' },
    'app-store': { es: 'Quorvi en la App Store', pt: 'Quorvi na App Store' },
    caminel: { es: 'Caminel', pt: 'Caminel' },
  }),
);

type PageRoute = { Params: { '*': string }; Querystring: { country?: string } };

/** The public pages of each country that the app links to: "/pages/co/terms", "/pages/privacy". */
export function countryPageRoutes(app: FastifyInstance) {
  app.get<PageRoute>('/pages/*', (request, reply) => {
    // `co/terms` gives the prefix `co` and the name `terms`, and `privacy` leaves the prefix
    // empty. A path that doesn't fit, such as `a/b/c`, leaves both empty and so ends in the 404.
    const [, prefix = '', name = ''] = /^(?:(\w\w)\/)?([\w-]+)$/.exec(request.params['*']) ?? [];
    const title = titles.get(name);
    if (!title) throw notFound('There is no such page');
    // The query wins over the prefix, so `/pages/co/terms?country=br` is in Portuguese.
    const country = (request.query.country ?? prefix).toUpperCase();
    const text =
      country === 'BR'
        ? '<p>Esta página é um exemplo. Cada país publica a sua.</p>'
        : '<p>Esta página es un ejemplo. Cada país publica la suya.</p>';
    return reply
      .type('text/html; charset=utf-8')
      .send(page(country === 'BR' ? title.pt : title.es, text));
  });
}
