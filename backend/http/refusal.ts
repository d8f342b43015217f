/** Throw from any route to respond with this status and exactly this body. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
  ) {
    super(`Refused with ${status}`);
  }
}

export const unauthorized = () => new Refusal(401, { message: 'Unauthorized' });

export const forbidden = (message = 'Forbidden') => new Refusal(403, { message });

export const notFound = (message = 'Not found') => new Refusal(404, { message });

export const badRequest = (message: string) => new Refusal(400, { message });

/** A 409 that the app distinguishes by its `errorCode`. */
export const conflict = (errorCode: string, detail: string) =>
  new Refusal(409, { errors: { errorCode, detail } });
