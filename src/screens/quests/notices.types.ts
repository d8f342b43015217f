import { type Quest } from '@/model/Quest';

/** What is asked or told about one task before anything happens to it. */
export type Notice =
  | { kind: 'penalty'; quest: Quest }
  | { kind: 'androidOnly' }
  | { kind: 'delivery'; quest: Quest; action: () => unknown; onFailed?: () => void }
  | { kind: 'cancelOrder'; quest: Quest }
  | { kind: 'assign'; quest: Quest };

export type ShowNotice = (notice: Notice | null) => void;
