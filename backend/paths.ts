export { KELO_GRAPHQL, paths } from '../src/services/config/paths';

/** Where each service of the platform lives under the backend's one address. */
export const bases = {
  profile: '/profile-api',
  api: '/api',
  kelo: '/kelo',
  quests: '/quests',
  reservations: '/task-reservations',
} as const;

/** A service's path, joined with exactly one slash whatever the two bring along. */
export function under(base: keyof typeof bases, path: string): string {
  return `${bases[base]}/${path.replace(/^\/+/, '')}`;
}
