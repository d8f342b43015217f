import type { FastifyInstance } from 'fastify';
import { notFound } from '../../http/refusal';

type Tile = { Params: { zoom: string; x: string; y: string } };

/** Enough for a long session of panning the map. */
const MAX_CACHED_TILES = 3000;

/** "/tiles/{z}/{x}/{y}.png": generated map tiles, so that the map works offline. */
export function tileRoutes(app: FastifyInstance) {
  const cache = new Map<string, Buffer>();

  app.get<Tile>('/tiles/:zoom/:x/:y.png', async (request, reply) => {
    const [zoom, x, y] = [request.params.zoom, request.params.x, request.params.y].map(Number) as [
      number,
      number,
      number,
    ];
    const isOnMap = (value: number) => Number.isInteger(value) && value >= 0 && value < 2 ** zoom;
    if (!(zoom >= 0 && zoom <= 20 && isOnMap(x) && isOnMap(y))) throw notFound();
    const key = `${zoom}/${x}/${y}`;
    let tile = cache.get(key);
    if (!tile) {
      // Imported lazily: it loads resvg's native module.
      const { renderTile } = await import('../../map/tile');
      tile = renderTile(zoom, x, y);
      if (cache.size >= MAX_CACHED_TILES) cache.clear();
      cache.set(key, tile);
    }
    return reply.type('image/png').header('cache-control', 'public, max-age=86400').send(tile);
  });
}
