/** For an answer that may never come: when it is late, what `onLate` gives or throws counts. */
export function withTimeout<Answer, Late>(
  answer: Promise<Answer>,
  ms: number,
  onLate: () => Late,
): Promise<Answer | Late> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, ms);
  }).then(onLate);
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
