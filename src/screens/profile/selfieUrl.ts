import { type ShopperDetails } from '@/model/User';
import { k } from '@/services/config';

/** The doubled slash is part of the file server's path. */
export const selfieUrlOf = ({ document }: ShopperDetails): string | undefined =>
  document?.selfieId ? `${k.api.PROFILE_PHOTO_BASE_URL}//aws/${document.selfieId}` : undefined;
