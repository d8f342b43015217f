/**
 * Wraps an SDK that is too heavy to load at start-up. Calls made before `open` resolves are queued
 * and replayed in order. Nothing here throws to the caller.
 */
export function lazyClient<Client>(load: () => Promise<Client>) {
  const waiting: ((client: Client) => void)[] = [];
  let client: Client | undefined;
  let loading: Promise<void> | undefined;
  let wanted = false;

  const run = (call: (client: Client) => void, loaded: Client) => {
    try {
      call(loaded);
    } catch {
      // An analytics or reporting SDK must never break the app.
    }
  };

  const open = (): Promise<void> => {
    wanted = true;
    loading ??= load().then(
      (loaded) => {
        client = loaded;
        waiting.splice(0).forEach((call) => run(call, loaded));
      },
      // In the browser the chunk can fail to download; the next call retries.
      () => {
        loading = undefined;
      },
    );
    return loading;
  };

  const use = (call: (client: Client) => void): void => {
    if (client) return run(call, client);
    waiting.push(call);
    if (wanted) void open();
  };

  return { open, use };
}
