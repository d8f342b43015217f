const ReactNativeEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

/**
 * Ends a test file's timers with the file. The app delays some work (debounced writes, an alert
 * after a transition), and a late response may still schedule more. Such a timer would fire while
 * the worker runs the next file, and fail that one.
 */
module.exports = class Environment extends ReactNativeEnvironment {
  #timers = [];
  #isTornDown = false;

  constructor(config, context) {
    super(config, context);
    const track = (schedule, self, args) => {
      const timer = Reflect.apply(schedule, self, args);
      if (this.#isTornDown) clearTimeout(timer);
      else this.#timers.push(timer);
      return timer;
    };
    for (const name of ['setTimeout', 'setInterval']) {
      this.global[name] = new Proxy(this.global[name], { apply: track });
    }
  }

  async teardown() {
    this.#isTornDown = true;
    this.#timers.forEach((timer) => clearTimeout(timer));
    await super.teardown();
  }
};
