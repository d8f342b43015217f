import { type Quest } from '@/model/Quest';

/** A modal shown before an action on a task runs. */
export type Notice =
  | { kind: 'penalty'; quest: Quest }
  | { kind: 'androidOnly' }
  | { kind: 'delivery'; quest: Quest; action: () => unknown; onFailed?: () => void }
  | { kind: 'cancelOrder'; quest: Quest }
  | { kind: 'assign'; quest: Quest };

export type ShowNotice = (notice: Notice | null) => void;
