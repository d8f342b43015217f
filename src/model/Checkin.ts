import { type Brand, type Store } from './Store';
import { type Coordinates, type Wire } from './wire';

/** The worker's check-in as stored; empty when there is none. A `store` means "checked in". */
export type CheckinRecord = Wire<{
  /** At a cluster: an entry made up for it, whose `clusterId` is the cluster's id. */
  store: Store;
  brand: Brand;
  userId: string;
  requireGeofence: boolean;
  ordersHandlerSummary: boolean;
  ordersHandlerFallback: boolean;
  type: string;
  cluster: boolean;
  storeIds: number[];
  location: Coordinates;
  requireCheckout: boolean;
  ordersHandler: boolean;
  forceAssignments: boolean;
  checkinId: string | number;
  /** Local date and time; readers compare calendar days only. */
  date: string;
}>;
