import type { Coordinates } from '../../src/model/wire';
import { places } from '../world/city';

/** Coordinates are Web Mercator pixels at zoom 16, where one pixel is about two metres. */
type Point = [x: number, y: number];
export type Box = { left: number; top: number; size: number };

const [blockLength, blockDepth] = [62, 36];
const rotation = (9 * Math.PI) / 180;
const [cos, sin] = [Math.cos(rotation), Math.sin(rotation)];

/** A rotated, gently warped grid, so that no two intersections look alike. */
export function corner(column: number, row: number): Point {
  const u = column * blockLength + 34 * Math.sin(row / 19) + 9 * Math.sin(row / 3.7 + column);
  const v = row * blockDepth + 41 * Math.sin(column / 23) + 7 * Math.sin(column / 4.1 + row);
  return [u * cos - v * sin, u * sin + v * cos];
}

/** The grid columns and rows that may be visible in the box. */
function gridRange({ left, top, size }: Box, step: number) {
  const corners: Point[] = [
    [left, top],
    [left + size, top],
    [left, top + size],
    [left + size, top + size],
  ];
  const range = (values: number[], block: number) => {
    const from = Math.floor((Math.min(...values) / block - 3) / step) * step;
    return [from, Math.max(...values) / block + 3] as const;
  };
  return {
    columns: range(
      corners.map(([x, y]) => x * cos + y * sin),
      blockLength,
    ),
    rows: range(
      corners.map(([x, y]) => y * cos - x * sin),
      blockDepth,
    ),
  };
}

const steps = (from: number, to: number, step: number) =>
  Array.from({ length: Math.max(0, Math.ceil((to - from) / step) + 1) }, (_, i) => from + i * step);

/** Every `step`th street in both directions, as polylines. */
export function streets(box: Box, step: number): Point[][] {
  const { columns, rows } = gridRange(box, step);
  // Long lines need fewer vertices than they have intersections.
  const bend = Math.max(1, step / 4);
  const down = steps(...columns, step).map((column) =>
    steps(...rows, bend).map((row) => corner(column, row)),
  );
  const across = steps(...rows, step).map((row) =>
    steps(...columns, bend).map((column) => corner(column, row)),
  );
  return [...down, ...across];
}

/** Some larger blocks are parks, chosen deterministically. */
export function parks(box: Box): Point[][] {
  const parkSize = 4;
  const { columns, rows } = gridRange(box, parkSize);
  return steps(...columns, parkSize).flatMap((column) =>
    steps(...rows, parkSize)
      .filter((row) => isPark(column, row))
      .map((row) => [
        corner(column, row),
        corner(column + parkSize, row),
        corner(column + parkSize, row + parkSize),
        corner(column, row + parkSize),
      ]),
  );
}

function isPark(column: number, row: number): boolean {
  const noise = Math.sin(column * 12.9898 + row * 78.233) * 43758.5453;
  return noise - Math.floor(noise) < 0.05;
}

export const worldSize = 256 * 2 ** 16;

export function project(latitude: number, longitude: number): Point {
  const y = Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360));
  return [((longitude + 180) / 360) * worldSize, (0.5 - y / (2 * Math.PI)) * worldSize];
}

export function unproject([x, y]: Point): Coordinates {
  const radians = 2 * Math.atan(Math.exp((0.5 - y / worldSize) * 2 * Math.PI)) - Math.PI / 2;
  return { latitude: (radians * 180) / Math.PI, longitude: (x / worldSize) * 360 - 180 };
}

/** The grid position of the intersection that is closest to the point. */
export function nearestCorner([x, y]: Point): { column: number; row: number } {
  const { columns, rows } = gridRange({ left: x, top: y, size: 0 }, 1);
  const distance = ([cornerX, cornerY]: Point) => Math.hypot(cornerX - x, cornerY - y);
  return steps(...columns, 1)
    .flatMap((column) => steps(...rows, 1).map((row) => ({ column, row })))
    .reduce((best, next) =>
      distance(corner(next.column, next.row)) < distance(corner(best.column, best.row))
        ? next
        : best,
    );
}

export const neighborhoods = places.map(({ store, location }) => ({
  name: store.neighborhood ?? '',
  // Above the store, whose pin would cover the name.
  at: project(location.latitude + 0.0018, location.longitude),
}));
