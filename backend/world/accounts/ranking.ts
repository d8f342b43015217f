import { completedProfile, newWorker, type Profile, type Worker } from '../workers';
import type { World } from '../world';

/** From the lowest to the highest, with the number of reservations that each allows. */
export const levelLimits = { BLOCKED: 0, BRONZE: 5, SILVER: 10, GOLD: 15 } as const;

export type Level = keyof typeof levelLimits;

export const levels = Object.keys(levelLimits) as Level[];

export type Ranking = {
  level: Level;
  /** How the worker came to this level. */
  change?: 'AT_RISK' | 'LEVEL_UP' | 'LEVEL_DOWN' | 'BLOCKED';
  /** The next ranking response asks the app to announce the change. */
  isUnannounced?: boolean;
};

/** Kept and missed reservations on each of the six days before today. */
// prettier-ignore
export const pastWeeks: Record<Level, [kept: number, missed: number][]> = {
  BLOCKED: [[1, 2], [0, 3], [0, 0], [1, 1], [0, 2], [0, 0]],
  BRONZE: [[2, 1], [3, 0], [0, 0], [1, 2], [2, 1], [3, 1]],
  SILVER: [[4, 1], [5, 0], [3, 1], [0, 0], [6, 1], [4, 0]],
  GOLD: [[8, 0], [7, 0], [9, 1], [6, 0], [0, 0], [10, 0]],
};

export const rankingOf = (world: World, userId: string): Ranking =>
  world.rankings.get(userId) ?? { level: 'BRONZE' };

export const reserveLimitOf = (world: World, userId: string): number =>
  levelLimits[rankingOf(world, userId).level];

/** Setting the current level again warns the worker that it is at risk. */
export function changeLevel(world: World, userId: string, level: Level): Ranking {
  const steps = levels.indexOf(level) - levels.indexOf(rankingOf(world, userId).level);
  const direction = steps > 0 ? 'LEVEL_UP' : steps < 0 ? 'LEVEL_DOWN' : 'AT_RISK';
  const change = level === 'BLOCKED' ? level : direction;
  const ranking: Ranking = { level, change, isUnannounced: true };
  world.rankings.set(userId, ranking);
  return ranking;
}

export const goldWorkerId = '1902';

export const defaultRankings = () =>
  new Map<string, Ranking>([
    ['1901', { level: 'SILVER', change: 'LEVEL_UP' }],
    [goldWorkerId, { level: 'GOLD', change: 'LEVEL_UP' }],
    ['1903', { level: 'BLOCKED', change: 'BLOCKED' }],
  ]);

const withoutShifts = { meta: { ...completedProfile.meta, isReservationsActive: false } };

const testWorkers: [phone: string, country: string, note: string, Partial<Profile>][] = [
  ['+525510001901', 'MX', 'silver level', { name: 'Silvia', firstSurname: 'Paredes' }],
  [
    '+525510001902',
    'MX',
    'gold level, with past shifts',
    { name: 'Gloria', firstSurname: 'Ibarra' },
  ],
  ['+5511900001903', 'BR', 'Brazil, may not reserve', { name: 'Bianca', firstSurname: 'Lopes' }],
  [
    '+525510001904',
    'MX',
    'without shift reservations',
    { name: 'Nora', firstSurname: 'Campos', ...withoutShifts },
  ],
];

/** All other workers are at bronze. */
export const rankedWorkers = (): Worker[] =>
  testWorkers.map(([phone, country, note, profile], index) => ({
    ...newWorker(String(1901 + index), phone, country, {
      status: 'active',
      ...structuredClone({ ...completedProfile, ...profile }),
    }),
    note,
  }));
