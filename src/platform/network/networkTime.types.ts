/** The time of a server in milliseconds. It may never settle: the caller limits the wait. */
export type FetchNetworkTime = (signal: AbortSignal) => Promise<number>;
