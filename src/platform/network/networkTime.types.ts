/** Server time in epoch milliseconds. May never settle, so the caller must apply a timeout. */
export type FetchNetworkTime = (signal: AbortSignal) => Promise<number>;
