/*
 * Gives out form schemas and takes in the filled forms. A schema is chosen by type and
 * correlative, and a submission belongs to the task in its `questId`. Submitting runs in a fixed
 * order: the task must be the worker's or free to take, its status must allow it, its files must
 * be found, and only then is anything changed, so a refused form can be sent again. The world
 * keeps one submission for each task, which the last two routes read.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { accountForm } from '../forms/account';
import { cancellationForms } from '../forms/cancellation';
import { PROBLEM_FORM_CORRELATIVE, problemForm } from '../forms/deliveryProblems';
import { formOf } from '../forms/forms';
import { vehicleForm } from '../forms/vehicle';
import { caller, callerMatching } from '../http/caller';
import { conflict, notFound, Refusal } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { notifyReview } from '../world/notices';
import { missingFiles } from '../world/submissions';
import { isOrder } from '../world/tasks';
import type { World } from '../world/world';

type SchemaQuery = { Querystring: { order_id?: string; correlative?: string; type?: string } };
type IdRoute = { Params: { id: string } };

/**
 * A file named in a section outside this list isn't looked for when a form is submitted.
 */
const answerSections = ['headerAnswers', 'separateAnswers', 'productAnswers', 'footerAnswers'];

/** Form types whose correlative is a country code. */
const countryForms = new Map([
  ['ACCOUNT', accountForm],
  ['ONBOARDING', vehicleForm],
]);

export function formRoutes(app: FastifyInstance, world: World) {
  const { tasks, submissions } = world;

  app.get<SchemaQuery>(under('kelo', paths.FORM_SCHEMA), (request) => {
    const { order_id: orderId, correlative } = request.query;
    const isCancellation = request.query.type === 'CANCELLATION';
    // Tested before the general lookup, because this form has the same type as a cancellation form
    // and differs in its correlative.
    if (isCancellation && correlative === PROBLEM_FORM_CORRELATIVE) return problemForm;
    const cancellation = cancellationForms[request.query.type ?? ''];
    if (cancellation && correlative === '1') return cancellation;
    // Without the `orderId` test, a request that has no order id would match the first task
    // without one, since both sides would be undefined.
    const order = tasks
      .all()
      .find((task) => orderId && task.pickingAndDelivery?.quorviOrderId === orderId);
    const countryForm = countryForms.get(request.query.type ?? '');
    const schema = countryForm ? countryForm(correlative) : formOf(Number(correlative), order);
    if (!schema) throw notFound('schema_not_found');
    // The request has no session, but an order has a worker.
    const worker = world.workers.get(order?.reservation?.userId ?? '');
    if (!worker) return schema;
    const { currencySymbol: currency } = worker.profile;
    // The currency goes into copies of the schema and its products, so one worker's currency
    // doesn't stay behind in a schema that serves other requests.
    return { ...schema, products: schema.products?.map((each) => ({ ...each, currency })) };
  });

  app.post(under('api', paths.FORM_SUBMISSION), (request) => {
    const body = record(request.body);
    const submission = record(body.submission);
    const { userId } = callerMatching(world, request, submission.userId).profile;
    const task = tasks.getOrThrow(text(submission.questId));
    // Only orders must be reserved before they are submitted.
    const isUnreserved = task.status === 'OPEN' && !isOrder(task);
    // Stops a task that another worker holds and an order that nobody has reserved. An open task
    // that isn't an order may be submitted straight away.
    if (!isUnreserved && task.reservation?.userId !== userId) {
      throw conflict('QUEST_NOT_OWNED', 'The task is not reserved by this worker');
    }
    // Holding the task isn't enough: one that is already `REVIEWING`, for instance, ends here.
    if (!isUnreserved && !['RESERVED', 'IN_PROGRESS'].includes(task.status)) {
      throw conflict('ALREADY_SUBMITTED', 'The task was handed in before');
    }
    // All sections are gathered first, so the response names every missing file at once.
    const missing = answerSections.flatMap((section) => missingFiles(world, submission[section]));
    if (missing.length) throw new Refusal(422, { message: 'files_not_found', files: missing });

    // The task gets its worker only after all checks, so a refused form doesn't leave it taken.
    if (isUnreserved) tasks.assignTo(task, userId);
    // Cancellation forms are stored too, and a later form for the same task replaces the earlier
    // one.
    submissions.set(task.id, { submission, schema: record(body.schema), at: Date.now() });
    // A cancellation form only gives the reasons; the status that follows it ends the task.
    if (submission.type !== 'CANCELLATION') {
      tasks.finish(task.id, 'REVIEWING');
      notifyReview(world, task);
    }
    return { status: 'received' };
  });

  const lastSubmission = (request: FastifyRequest<IdRoute>) => {
    const { userId } = caller(world, request).profile;
    const stored = submissions.get(request.params.id);
    // Without a stored form the left side is the text `undefined`, so a missing form and another
    // worker's form both give the 404.
    if (String(stored?.submission.userId) !== userId) throw notFound('submission_not_found');
    return stored?.submission;
  };
  app.get<IdRoute>(under('api', `${paths.FORM_SUBMISSION}/:id`), lastSubmission);
  app.get<IdRoute>(under('api', `${paths.COMPLETE_SUBMISSION}/:id`), lastSubmission);
}
