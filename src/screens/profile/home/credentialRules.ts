import dayjs from 'dayjs';
import { type Session } from '@/services/session';

type Worker = Pick<Session, 'country' | 'curp' | 'updateDate'>;

/**
 * In Mexico the digital ID needs a CURP and a profile that was updated this year. An undefined date
 * counts as now, a null one as never.
 */
export const needsDataUpdate = ({ country, curp, updateDate }: Worker): boolean =>
  country === 'MX' && !(curp && dayjs(updateDate).year() === dayjs().year());
