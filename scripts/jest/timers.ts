// The app delays some work (debounced writes, an alert after a transition), so a timer may still be
// pending when a test file ends. It would fire while the worker runs the next file, without this
// file's environment, and fail that one. Intervals and sockets are left alone: those are real leaks.

const { setTimeout: realSetTimeout, clearTimeout: realClearTimeout } = globalThis;
const timeouts: NodeJS.Timeout[] = [];

globalThis.setTimeout = new Proxy(realSetTimeout, {
  apply(target, self, args) {
    const timeout = Reflect.apply(target, self, args) as NodeJS.Timeout;
    timeouts.push(timeout);
    return timeout;
  },
});

afterAll(() => timeouts.forEach((timeout) => realClearTimeout(timeout)));
