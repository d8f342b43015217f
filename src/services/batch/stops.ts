import { type Quest } from '@/model/Quest';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { sortByRoute } from './orders';

/** Stores each order's position on the route. */
export function sortStops(route: readonly Quest[]): void {
  route.forEach(({ id }, position) => store.dispatch(SubmissionActions.setSort(position, id)));
}

/** Stores which order comes before each one. */
export function linkStops(route: readonly Quest[]): void {
  route.forEach(({ id }, position) =>
    store.dispatch(SubmissionActions.setPreviousQuestId(route[position - 1]?.id ?? null, id)),
  );
}

/** Closes the gap that a cancelled stop leaves in the route. */
export function renumberStops(batch: readonly Quest[]): void {
  const route = sortByRoute(batch, store.getState().submission.quests);
  sortStops(route);
  linkStops(route);
}
