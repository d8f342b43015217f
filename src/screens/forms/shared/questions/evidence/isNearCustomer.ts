import { type Coordinates } from '@/model/wire';
import { calculateDistance } from '@/services/location/location';
import { type Point } from '../fields.types';

/** Whether a position lies within so many kilometres of the customer's, as either point tells it. */
export function isNearCustomer(
  position: Coordinates & { mocked: boolean },
  points: readonly [dropOff: Point, byAddress: Point],
  kilometres: number,
): boolean {
  if (position.mocked) return false;
  // Without coordinates the distance is no number, which is less than nothing.
  return points.some((point) => calculateDistance(position, point) < kilometres);
}
