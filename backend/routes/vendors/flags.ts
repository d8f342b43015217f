/*
 * Answers the Split SDK's polling with the flags held in `world.flags`, translated into the SDK's
 * own format. All flags share one change number, `world.flagsChangedAt`, so a change to one of
 * them sends the whole set again.
 */
import type { FastifyInstance } from 'fastify';
import type { World } from '../../world/world';

/**
 * Without `countries` the treatment applies to every user.
 */
export type Flag = { treatment: string; countries?: string[] };

/** The endpoints that the Split SDK polls. Streaming is not supported. */
export function flagRoutes(app: FastifyInstance, world: World) {
  app.get<{ Querystring: { since?: string } }>('/flags/splitChanges', (request) => {
    const since = Number(request.query.since ?? -1);
    // The SDK returns the last `t` as its next `since`. Once both are equal, the list of
    // definitions stays empty.
    const hasChanged = since < world.flagsChangedAt;
    const definitions = hasChanged
      ? [...world.flags].map(([name, flag]) => definition(name, flag, world.flagsChangedAt))
      : [];
    return {
      ff: { d: definitions, s: since, t: world.flagsChangedAt },
      rbs: { d: [], s: -1, t: -1 },
    };
  });
  app.get('/flags/memberships/:key', () => ({ ms: { k: [], cn: null }, ls: { k: [], cn: null } }));
  // With push disabled the SDK keeps polling.
  app.get('/flags/v2/auth', () => ({ pushEnabled: false, token: '' }));
  // Fastify prefers the more specific routes above to this wildcard.
  app.all('/flags/*', () => ({}));
}

const matcher = (flag: Flag) =>
  flag.countries
    ? {
        keySelector: { trafficType: 'user', attribute: 'country' },
        matcherType: 'WHITELIST',
        negate: false,
        whitelistMatcherData: { whitelist: flag.countries },
      }
    : {
        keySelector: { trafficType: 'user', attribute: null },
        matcherType: 'ALL_KEYS',
        negate: false,
      };

/**
 * One partition of size 100 gives the treatment to everyone who matches; users from other
 * countries fall through to "off".
 */
function definition(name: string, flag: Flag, changeNumber: number) {
  return {
    name,
    trafficTypeName: 'user',
    trafficAllocation: 100,
    trafficAllocationSeed: 1,
    seed: 1,
    status: 'ACTIVE',
    killed: false,
    defaultTreatment: 'off',
    changeNumber,
    algo: 2,
    configurations: {},
    sets: [],
    conditions: [
      {
        conditionType: 'ROLLOUT',
        label: 'default rule',
        matcherGroup: { combiner: 'AND', matchers: [matcher(flag)] },
        partitions: [{ treatment: flag.treatment, size: 100 }],
      },
    ],
  };
}
