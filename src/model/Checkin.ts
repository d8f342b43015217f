import { type Brand, type Store } from './Store';
import { type Coordinates, type Wire } from './wire';

/** The stored check-in; `{}` when there is none. Having a `store` means "checked in". */
export type CheckinRecord = Wire<{
  /** For a cluster, a synthetic store whose `clusterId` is the cluster's id. */
  store: Store;
  brand: Brand;
  userId: string;
  requireGeofence: boolean;
  ordersHandlerSummary: boolean;
  ordersHandlerFallback: boolean;
  type: string;
  cluster: boolean;
  storeIds: number[];
  /** Metres around `location`, for a cluster. */
  clusterRadius: number;
  location: Coordinates;
  requireCheckout: boolean;
  ordersHandler: boolean;
  forceAssignments: boolean;
  checkinId: string | number;
  /** Local date and time; only the calendar day is ever compared. */
  date: string;
}>;
