// The app debounces writes (the persisted store, the tracker's extras), so such a timer may still be
// pending when a test file ends. Jest gives a worker only 500 ms to exit, then kills it and warns.
// Intervals and sockets are left alone: those are real leaks.

const realSetTimeout = globalThis.setTimeout;
const timeouts: NodeJS.Timeout[] = [];

globalThis.setTimeout = new Proxy(realSetTimeout, {
  apply(target, self, args) {
    const timeout = Reflect.apply(target, self, args) as NodeJS.Timeout;
    timeouts.push(timeout);
    return timeout;
  },
});

afterAll(() => timeouts.forEach((timeout) => timeout.unref()));
