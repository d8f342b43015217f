/*
 * Serves product search and lookup, product pictures drawn on request, and the reading of a
 * store's scale. Products come from world.catalogue and are copied with the caller's currency
 * added, so the catalogue itself stays free of currencies. Their picture paths are stored without
 * a host, which a hook adds to text responses just before they are sent.
 */
import type { FastifyInstance } from 'fastify';
import { searchable } from '../../../src/lib/searchable';
import { caller } from '../../http/caller';
import { notFound } from '../../http/refusal';
import { number, record, text } from '../../http/values';
import { paths, under } from '../../paths';
import { packagingOf, PICTURES_PATH } from '../../world/catalogue';
import { SCALE_STORE_NUMBER } from '../../world/city';
import type { World } from '../../world/world';

const pictureWidthsPx: Record<string, number | undefined> = { small: 240, large: 800 };

/** The catalogue with its pictures, and the store's scale. */
export function productRoutes(app: FastifyInstance, world: World) {
  const search = under('api', paths.SEARCH);
  const products = () => [...world.catalogue.values()];

  app.get<{ Querystring: { term?: string } }>(search, (request) => {
    const { currencySymbol: currency } = caller(world, request).profile;
    // The term and the names pass through the same function, so they are compared in one form.
    // SKUs are compared as they are stored.
    const term = searchable(request.query.term ?? '');
    return {
      data: products()
        .filter(({ name, sku }) => searchable(name ?? '').includes(term) || sku.includes(term))
        .map((product) => ({ ...product, currency })),
    };
  });

  app.get<{ Params: { code: string } }>(`${search}${paths.GET_PRODUCT_PATH}:code`, (request) => {
    const { currencySymbol: currency } = caller(world, request).profile;
    // The code is tried as a catalogue key first. Only if that fails are the products searched for
    // one that lists it among its alternate ids.
    const { code } = request.params;
    const product =
      world.catalogue.get(code) ??
      products().find(({ attributes }) => attributes?.alternateIds?.includes(code));
    if (!product) throw notFound('product_not_found');
    return { data: { ...product, currency } };
  });

  // Only one store number has a scale; others get an error text with a normal 200 status.
  app.get<{ Querystring: { storeNumber?: string } }>('/scale', (request) =>
    request.query.storeNumber === SCALE_STORE_NUMBER
      ? world.scale
      : { error: 'Esta tienda no tiene báscula conectada.' },
  );

  /** {kg} or {error}: what the scale reports from now on. */
  app.post('/dev/scale', (request) => {
    const { kg, error } = record(request.body);
    // An error wins over a weight sent with it. A weight that is not a number becomes 0.
    world.scale = error ? { error: text(error) } : { kg: number(kg) || 0 };
    return world.scale;
  });

  // Holds finished pictures by size and SKU for as long as the server runs, so each is normally
  // drawn once.
  const pictures = new Map<string, Buffer>();
  app.get<{ Params: { size: string; sku: string } }>(
    `${PICTURES_PATH}:size/:sku.png`,
    async (request, reply) => {
      const { size, sku } = request.params;
      const packaging = packagingOf(sku);
      // Without hasOwn, a size such as "constructor" would find an inherited member and pass as a
      // width.
      const width = Object.hasOwn(pictureWidthsPx, size) && pictureWidthsPx[size];
      if (!packaging || !width) throw notFound();
      // Imported lazily: it loads resvg's native module.
      const { renderProduct } = await import('../../pictures/product');
      const picture = pictures.get(`${size}/${sku}`) ?? renderProduct(packaging, width);
      pictures.set(`${size}/${sku}`, picture);
      return reply.type('image/png').header('cache-control', 'public, max-age=86400').send(picture);
    },
  );

  // Phones need absolute picture URLs, and only a request tells which host they reach us at.
  app.addHook('onSend', async (request, _reply, payload) =>
    typeof payload === 'string'
      ? payload.replaceAll(
          `"${PICTURES_PATH}`,
          () => `"${request.protocol}://${request.host}${PICTURES_PATH}`,
        )
      : payload,
  );
}
