import { push } from '@/platform/vendors/push';

test('identifying a new worker closes the previous event stream', () => {
  const open = new Set<string>();
  class EventSource {
    constructor(private readonly address: string) {
      open.add(address);
    }
    close = () => open.delete(this.address);
  }
  Object.assign(globalThis, { EventSource });
  push.identify('+521');
  push.identify('+522');
  expect([...open]).toEqual([expect.stringMatching(/%2B522$/)]);
});
