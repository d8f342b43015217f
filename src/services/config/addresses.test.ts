import { settings } from '@/platform/settings';
import { fastStore } from '@/platform/storage/fastStore';
import type * as Addresses from './addresses';

const backends = { stagingUrl: 'https://staging.example', testDomain: '.test.example' };
const builtFor = 'http://localhost';

test.each([
  ['a worker', '', true, builtFor],
  ['a developer who chose staging', 'STAGING', true, backends.stagingUrl],
  ['a developer who chose a backend', 'ana', true, 'https://api-ana.test.example'],
  ['a worker whose phone was a developer’s', 'ana', false, builtFor],
])('%s uses the right backend', (_, chosen, devTools, origin) => {
  Object.assign(settings, backends, { devTools });
  fastStore.set('YAF', chosen);
  jest.isolateModules(() => {
    const { addresses } = jest.requireActual<typeof Addresses>('./addresses');
    expect(addresses.API_BASE_URL).toBe(`${origin}/api/`);
    expect(addresses.SOCKET_COMMS).toBe(`${origin.replace('http', 'ws')}/comms/socket`);
  });
});
