import type { Customer } from './customer';

/** A masked call, as the telephony service understood it. */
type Call = {
  sid: string;
  to: string;
  from: string;
  greeting: string;
  reason: string;
  callerId: string;
  customerNumber: string;
};

/** The customers that have been contacted, and their pending reactions. */
export class Customers {
  readonly byOrder = new Map<string, Customer>();
  readonly calls: Call[] = [];
  /** How long a customer takes to react. Zero in tests, where suggestions wait to be answered. */
  delayMs = 0;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  /** Returns a cancel function. */
  schedule(action: () => void, delayMs: number): () => void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      action();
    }, delayMs);
    this.timers.add(timer);
    return () => clearTimeout(timer);
  }

  stop() {
    this.timers.forEach(clearTimeout);
  }
}
