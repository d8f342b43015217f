/*
 * Lists a worker's movements, adds them up, and returns the detail behind one of them. The list
 * and the total share the same selection: movements get their calendar date in the ledger's time
 * zone, pass all the filters, and are sorted newest first. The list can then be grouped by day
 * before it is cut into pages. Amounts stay whole cents until the answer is written.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Transaction, TransactionDay } from '../../src/model/Wallet';
import { caller, callerMatching } from '../http/caller';
import { badRequest, notFound } from '../http/refusal';
import { paths, under } from '../paths';
import { utc } from '../world/time';
import type { World } from '../world/world';
import { decimalOf, type Movement } from './ledger';
import { logoUrl } from './logos';

type ListRoute = {
  Querystring: {
    user_id?: string;
    /** The page's index. */
    offset?: string;
    limit?: string;
    'filters[]'?: string | string[];
    'group_types[]'?: string;
  };
};

type DatedMovement = Movement & { date: string };

const DEFAULT_LIMIT = 50;

/**
 * Compares plain text, which works for dates because YYYY-MM-DD sorts alphabetically in the order
 * of time.
 */
const comparisons = new Map<unknown, (actual: string, wanted: string) => boolean>([
  ['eq', (actual, wanted) => actual === wanted],
  ['ne', (actual, wanted) => actual !== wanted],
  ['ge', (actual, wanted) => actual >= wanted],
  ['le', (actual, wanted) => actual <= wanted],
]);

/** A filter reads "date:ge:2026-03-01" or "reason_type:eq:bonus". */
function predicateOf(filter: string): (movement: DatedMovement) => boolean {
  const [field, operator, wanted] = filter.split(':');
  const compare = comparisons.get(operator);
  if (compare && wanted && field === 'date') return ({ date }) => compare(date, wanted);
  if (compare && wanted && field === 'reason_type') {
    // Only the movement's reason is put in lower case, so the filter has to be written in lower
    // case already.
    return ({ reason }) => compare(reason.toLowerCase(), wanted);
  }
  // Reached by an unknown field or operator and by a filter without a value, so a mistyped filter
  // fails instead of matching everything.
  throw badRequest(`Unknown filter ${filter}`);
}

const transactionOf = ({ id, at, cents, reason, details, quest }: Movement): Transaction => ({
  id,
  amount: decimalOf(cents),
  reason_type: reason,
  reason_details: details,
  updated_at: utc(at),
  ...(quest && { account: { quest_id: quest.id } }),
});

function daysOf(movements: DatedMovement[]): TransactionDay[] {
  // A Map keeps the order of insertion, so the days stay newest first like the movements.
  const totals = new Map<string, number>();
  for (const { date, cents } of movements) totals.set(date, (totals.get(date) ?? 0) + cents);
  return [...totals].map(([date, cents]) => ({ created_at: date, amount: decimalOf(cents) }));
}

export function transactionRoutes(app: FastifyInstance, world: World) {
  const { ledger } = world;

  /** Newest first. */
  const matching = (request: FastifyRequest<ListRoute>): DatedMovement[] => {
    const worker = callerMatching(world, request, request.query.user_id);
    // The parameter may be absent, a single string or an array, and flat() makes a list of all
    // three.
    const predicates = [request.query['filters[]'] ?? []].flat().map(predicateOf);
    // The Swedish date format is YYYY-MM-DD.
    const dates = new Intl.DateTimeFormat('sv', { timeZone: ledger.timeZone });
    // Mapping makes a new array, so the sort leaves the ledger's own order alone. Movements of the
    // same millisecond, such as a payout and its fee, are told apart by id, the later one first.
    return ledger
      .of(worker)
      .movements.map((movement) => ({ ...movement, date: dates.format(movement.at) }))
      .filter((movement) => predicates.every((matches) => matches(movement)))
      .sort((a, b) => b.at - a.at || b.id - a.id);
  };

  app.get<ListRoute>(under('api', paths.TRANSACTIONS), (request) => {
    const { offset = 0, limit = DEFAULT_LIMIT, 'group_types[]': grouping } = request.query;
    const movements = matching(request);
    const rows = grouping === 'days' ? daysOf(movements) : movements.map(transactionOf);
    // The offset counts pages: offset 1 with limit 15 gives rows 15 to 29. When grouped, the rows
    // are days.
    const start = Number(offset) * Number(limit);
    return rows.slice(start, start + Number(limit));
  });

  app.get<ListRoute>(under('api', paths.TRANSACTIONS_TOTAL), (request, reply) => {
    const cents = matching(request).reduce((sum, movement) => sum + movement.cents, 0);
    // Stringified by hand so that the body is a JSON string with its quotes, as Fastify sends a
    // plain string unchanged.
    return reply.type('application/json').send(JSON.stringify(decimalOf(cents)));
  });

  app.get<{ Params: { id: string } }>(
    under('api', `${paths.TRANSACTION_QUEST_DETAIL}:id`),
    (request) => {
      const { movements } = ledger.of(caller(world, request));
      const detail = movements.find(({ quest }) => quest?.id === request.params.id)?.quest?.detail;
      if (!detail) throw notFound('quest_not_found');
      // The detail of a bill or top-up has no store and needs no logo.
      if (!detail.store) return detail;
      const logo = detail.store.retailer?.logoUrl || logoUrl(request, 'storefront');
      // Copied, so that a logo address made from this request's host doesn't end up in the ledger.
      return { ...detail, store: { ...detail.store, retailer: { logoUrl: logo } } };
    },
  );
}
