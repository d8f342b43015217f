import { type Coordinates } from '@/model/wire';
import { calculateDistance } from '@/services/location/location';
import { type Point } from '../fields.types';

/** Whether the position is within `kilometres` of any of the customer's locations. */
export function isNearCustomer(
  position: Coordinates & { mocked: boolean },
  points: readonly Point[],
  kilometres: number,
): boolean {
  if (position.mocked) return false;
  // A missing point gives NaN, for which the comparison is false.
  return points.some((point) => calculateDistance(position, point) < kilometres);
}
