import { type FormattedQuest } from '@/model/FormattedQuest';

const supervisorWords = ['Salidas', 'Audit', 'Coordina', 'Superv'];

/** The worker's own reservations first, other workers' last. */
function rankOfReservation({ isReserved, reservationType }: FormattedQuest): number {
  if (!isReserved) return 0;
  return reservationType === 'user' ? -1 : reservationType === 'other' ? 1 : 0;
}

const rankOfExpress = ({ pronto }: FormattedQuest) => (pronto ? 0 : 1);

const rankOfSupervisor = ({ product }: FormattedQuest) =>
  supervisorWords.some((word) => product.includes(word)) ? 1 : 0;

const byType = (a: FormattedQuest, b: FormattedQuest) =>
  a.type === b.type ? 0 : a.type > b.type ? -1 : 1;

/** Criteria in priority order; ties keep their start-time order. */
export function sortCards(cards: readonly FormattedQuest[]): FormattedQuest[] {
  return byStartTime(cards).sort(
    (a, b) =>
      rankOfReservation(a) - rankOfReservation(b) ||
      rankOfExpress(a) - rankOfExpress(b) ||
      rankOfSupervisor(a) - rankOfSupervisor(b) ||
      byType(a, b),
  );
}

/** A card without a start time keeps its index, and no card moves past it. */
function byStartTime(cards: readonly FormattedQuest[]): FormattedQuest[] {
  const sorted: FormattedQuest[] = [];
  let run: { card: FormattedQuest; start: number }[] = [];
  const endRun = () => {
    sorted.push(...run.sort((a, b) => a.start - b.start).map(({ card }) => card));
    run = [];
  };
  for (const card of cards) {
    const start = Date.parse(card.pickingAndDelivery?.startTime ?? '');
    if (!Number.isNaN(start)) {
      run.push({ card, start });
      continue;
    }
    endRun();
    sorted.push(card);
  }
  endRun();
  return sorted;
}

/** Searches the order's fields, or the whole card if it has no order. */
export function searchQuests(cards: readonly FormattedQuest[], text: string): FormattedQuest[] {
  const query = text.toLowerCase();
  if (!query) return [...cards];
  return cards.filter((card) =>
    // Values only: the keys would match every card.
    JSON.stringify(Object.values(card.pickingAndDelivery ?? card))
      .toLowerCase()
      .includes(query),
  );
}
