/*
 * Lets a worker browse the catalogue from option to company to service, look up a bill, and order
 * a top-up or bill payment. Each step searches the offers of the caller's own country, so what
 * isn't offered there is not found. Lookup and order share one reading of the bill number, and the
 * ledger's set of bills in progress ties them together: an accepted order adds its bill, and later
 * lookups report it as being paid.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { RedemptionOption } from '../../src/model/Wallet';
import { caller, callerMatching } from '../http/caller';
import { badRequest, notFound } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { countryOf } from '../world/countries';
import type { World } from '../world/world';
import { toCents } from './ledger';
import { logoUrl } from './logos';
import { BILL_DIGITS, type Company, offersIn } from './redemptionCatalogue';
import { insufficientFunds, refused } from './refusals';

type Query = { Querystring: { user_id?: string; service_type?: string; company?: string } };

/** Top-ups and bills. */
export function redemptionRoutes(app: FastifyInstance, world: World) {
  const { ledger } = world;

  const companiesOf = (request: FastifyRequest, offerId: unknown) => {
    const offer = offersIn(caller(world, request).profile.country).find(({ id }) => id === offerId);
    if (!offer) throw notFound('service_type_not_found');
    return offer.companies;
  };

  // Searches only within the given offer, so a water company asked for under "gas" is not found.
  const companyOf = (request: FastifyRequest, offerId: unknown, companyId: unknown) => {
    const company = companiesOf(request, offerId).find(({ id }) => id === companyId);
    if (!company) throw notFound('company_not_found');
    return company;
  };

  /** The last digit decides the kind of bill, and the last five are the cents due. */
  const lookUp = (company: Company, barcode: string) => {
    const isWellFormed = new RegExp(`^\\d{${BILL_DIGITS.min},${BILL_DIGITS.max}}$`).test(barcode);
    if (!isWellFormed || barcode.endsWith('0')) throw notFound('bill_not_found');
    // For 1234512345 the last five digits are 12345, so 123.45 is due.
    const amount = Number(barcode.slice(-5));
    // Comes before the test for a final 1, so that a bill with a free amount can't be paid twice
    // either.
    if (barcode.endsWith('2') || ledger.billsInProgress.has(`${company.id}/${barcode}`)) {
      return { status: 'transaction_in_progress', amount };
    }
    return barcode.endsWith('1') ? { status: 'ask_user_for_amount' } : { status: 'ok', amount };
  };

  app.get<Query>(under('api', paths.REDEMPTION_OPTIONS), (request): RedemptionOption[] => {
    const { country } = callerMatching(world, request, request.query.user_id).profile;
    return offersIn(country).map(({ id, label, icon, taxonomyId, inputs }, index) => ({
      id,
      label,
      type: 'SERVICE',
      order: index + 1,
      image_uri: logoUrl(request, icon),
      meta: { taxonomy_id: taxonomyId, inputs },
    }));
  });

  app.get<Query>(under('api', paths.REDEMPTION_COMPANIES), (request) =>
    companiesOf(request, request.query.service_type).map(({ id, name, icon }) => ({
      id,
      name,
      image_uri: logoUrl(request, icon),
    })),
  );

  app.get<Query>(
    under('api', paths.REDEMPTION_SERVICES),
    (request) => companyOf(request, request.query.service_type, request.query.company).services,
  );

  app.post(under('api', paths.REDEMPTION_BARCODE), (request) => {
    const body = record(request.body);
    return lookUp(companyOf(request, body.service_type_id, body.company_id), text(body.barcode));
  });

  app.post(under('api', paths.REDEMPTION_ORDERS), (request) => {
    const body = record(request.body);
    const worker = callerMatching(world, request, body.user_id);
    const { country, balance } = worker.profile;
    const account = text(record(body.provider_fields).account);
    // The amount needs exactly two decimals: "123.45" becomes 12345, while "123.4" becomes 0 and
    // is refused below, just like "0.00".
    const cents = /^\d+\.\d\d$/.test(text(body.amount)) ? toCents(Number(body.amount)) : 0;
    if (!cents) throw badRequest('invalid_amount');
    // The order names only the service, so its company is found by searching all offers. The
    // company is needed for the key of the bill and the text of the movement.
    const company = offersIn(country)
      .flatMap((offer) => offer.companies)
      .find(({ services }) => services.some(({ id }) => id === body.service_id));
    const service = company?.services.find(({ id }) => id === body.service_id);
    if (!company || !service) throw notFound('service_not_found');

    // Also throws if the number is malformed or unknown, before anything is posted.
    const bill = service.metadata ? lookUp(company, account) : undefined;
    if (bill?.status === 'transaction_in_progress') throw refused('The bill is being paid');
    // A top-up has no bill, so the account must be a phone number: the country's calling code and
    // 10 or 11 digits, without a plus sign.
    if (!bill && !new RegExp(`^${countryOf(country).callingCode}\\d{10,11}$`).test(account)) {
      throw refused('Invalid phone number');
    }
    // The price is the bill's amount or else the service's. A bill ending in 1 has neither, so the
    // amount is compared with itself and whatever the worker typed passes.
    if (cents !== (bill?.amount ?? service.amount ?? cents)) throw refused('Wrong amount');
    if (cents > toCents(balance)) throw insufficientFunds();

    // Only after the last check, since a refused order must not block the bill.
    if (bill) ledger.billsInProgress.add(`${company.id}/${account}`);
    // The id goes both into the movement and into the answer, so the app can ask for the detail of
    // this order.
    const quest = { id: randomUUID(), detail: { provider_fields: { account } } };
    ledger.post(worker, { cents: -cents, reason: 'BILLQ7', details: company.name, quest });
    return { id: quest.id, status: 'submitted' };
  });
}
