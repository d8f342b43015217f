import { type FormattedQuest } from '@/model/FormattedQuest';

const supervisorWords = ['Salidas', 'Audit', 'Coordina', 'Superv'];

/** Own reservations first, those of others last. */
function rankOfReservation({ isReserved, reservationType }: FormattedQuest): number {
  if (!isReserved) return 0;
  return reservationType === 'user' ? -1 : reservationType === 'other' ? 1 : 0;
}

const rankOfExpress = ({ pronto }: FormattedQuest) => (pronto ? 0 : 1);

const rankOfSupervisor = ({ product }: FormattedQuest) =>
  supervisorWords.some((word) => product.includes(word)) ? 1 : 0;

const byType = (a: FormattedQuest, b: FormattedQuest) =>
  a.type === b.type ? 0 : a.type > b.type ? -1 : 1;

/** Earlier criteria decide first; what they leave equal stays in the order of the start times. */
export function sortCards(cards: readonly FormattedQuest[]): FormattedQuest[] {
  return byStartTime(cards).sort(
    (a, b) =>
      rankOfReservation(a) - rankOfReservation(b) ||
      rankOfExpress(a) - rankOfExpress(b) ||
      rankOfSupervisor(a) - rankOfSupervisor(b) ||
      byType(a, b),
  );
}

/** A card without a start time keeps its place, and no other card passes it. */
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

/** What a worker types is looked for in the order's record, or in the whole card without one. */
export function searchCards(cards: readonly FormattedQuest[], text: string): FormattedQuest[] {
  const wanted = text.toLowerCase();
  if (!wanted) return [...cards];
  return cards.filter((card) =>
    // Without the names of the fields, which every card has.
    JSON.stringify(Object.values(card.pickingAndDelivery ?? card))
      .toLowerCase()
      .includes(wanted),
  );
}
