export { KELO_GRAPHQL, paths } from '../src/services/config/paths';

/** Path prefix of each platform service on the backend's single origin. */
export const bases = {
  profile: '/profile-api',
  api: '/api',
  kelo: '/kelo',
  quests: '/quests',
  reservations: '/task-reservations',
  maps: '/map-services',
} as const;

/** Joins a service's prefix and a path with exactly one slash. */
export function under(base: keyof typeof bases, path: string): string {
  return `${bases[base]}/${path.replace(/^\/+/, '')}`;
}
