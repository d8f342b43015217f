import { useEffect, useState } from 'react';

const TICK_MS = 1000;

/** Milliseconds until the deadline, updated every second and never below zero. */
export function useCountdown(deadline: number): number {
  const [clock, setClock] = useState(() => ({ deadline, now: Date.now() }));
  if (clock.deadline !== deadline) setClock({ deadline, now: Date.now() });
  const remainingMs = Math.max(deadline - clock.now, 0);
  const isOver = remainingMs === 0;

  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setClock({ deadline, now: Date.now() }), TICK_MS);
    return () => clearInterval(timer);
  }, [deadline, isOver]);
  return remainingMs;
}
