/** Settles like `promise`, or after `ms` with whatever `onTimeout` returns or throws. */
export function withTimeout<Value, Fallback>(
  promise: Promise<Value>,
  ms: number,
  onTimeout: () => Fallback,
): Promise<Value | Fallback> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, ms);
  }).then(onTimeout);
  return Promise.race([promise, timeout]).finally(() => clearTimeout(timer));
}
