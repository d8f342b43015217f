import { distanceBetween } from '../../src/lib/distance';
import type { Coordinates } from '../../src/model/wire';
import { places } from '../world/city';
import { corner, nearestCorner, project, unproject } from './streets';

const cornerNear = ({ latitude, longitude }: Coordinates) =>
  nearestCorner(project(latitude, longitude));

/** Blocks driven before turning, so that a route is not one long "L". */
const BLOCKS_PER_TURN = 5;

/** A path along the drawn streets. */
export function pathBetween(origin: Coordinates, destination: Coordinates): Coordinates[] {
  let { column, row } = cornerNear(origin);
  const end = cornerNear(destination);
  const corners = [corner(column, row)];
  while (column !== end.column || row !== end.row) {
    const prefersRow = Math.floor(corners.length / BLOCKS_PER_TURN) % 2 === 0;
    if (row === end.row || (prefersRow && column !== end.column)) {
      column += Math.sign(end.column - column);
    } else {
      row += Math.sign(end.row - row);
    }
    corners.push(corner(column, row));
  }
  const backwards = endAt(destination, corners.map(unproject)).reverse();
  return endAt(origin, backwards).reverse();
}

/** Appends the point, in place of the last corner if the path would otherwise turn back. */
function endAt(point: Coordinates, path: Coordinates[]): Coordinates[] {
  const [before, last] = path.slice(-2);
  const overshoots =
    before && last && distanceBetween(before, point) < distanceBetween(before, last);
  return [...(overshoots ? path.slice(0, -1) : path), point];
}

const streetNames = [
  'Colima',
  'Tabasco',
  'Puebla',
  'Sinaloa',
  'Chihuahua',
  'Guanajuato',
  'Zacatecas',
  'Querétaro',
  'San Luis Potosí',
  'Chiapas',
  'Coahuila',
  'Campeche',
  'Aguascalientes',
];

/** A made-up address that is always the same for the same corner. */
export function addressAt(point: Coordinates): string {
  const { column, row } = cornerNear(point);
  const { store } = places.reduce((nearest, place) =>
    distanceBetween(point, place.location) < distanceBetween(point, nearest.location)
      ? place
      : nearest,
  );
  const street = streetNames[Math.abs(row) % streetNames.length];
  return `${street} ${(Math.abs(column) % 40) * 8 + 3}, ${store.neighborhood}, ${store.city}`;
}
