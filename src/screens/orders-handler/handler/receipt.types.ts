import { type Brand, type Store } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';

/** Parameters of "CheckinSuccess", the receipt of a check-in or check-out. */
export type CheckinSuccessParams = {
  /** The registration code. */
  reference: string | number;
  showCheckout?: boolean;
  typeOfUser: string;
  store?: Store;
  brand?: Brand | null;
  location?: Coordinates | null;
  clusterName?: string | null;
  /** As the receipt closes, before the app restarts. */
  onNavigateBack?: () => void;
};
