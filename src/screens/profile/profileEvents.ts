import { analyticsTrack } from '@/services/analytics';
import { type Session } from '@/services/session';

/** Sends one of the profile's analytics events, which all identify the worker in the same way. */
export const trackProfileEvent = (
  name: string,
  { userId, country, phone }: Pick<Session, 'userId' | 'country' | 'phone'>,
  properties?: object,
) => analyticsTrack(name, { ...properties, userId, country, phone });
