/**
 * A client that is too heavy for the first moments of a start. Whatever is asked of it before it is
 * opened waits, and reaches it in the same order. Nothing here fails its caller.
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
      // A service that only watches the app must not break what it watches.
    }
  };

  const open = (): Promise<void> => {
    wanted = true;
    loading ??= load().then(
      (loaded) => {
        client = loaded;
        waiting.splice(0).forEach((call) => run(call, loaded));
      },
      // In a browser its script comes over the network: the next use tries again.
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
