import { Refusal } from '../http/refusal';

/** Never a 409, which the app takes for a login on another phone. */
export const refused = (detail: string) => new Refusal(422, { errors: { detail } });

/** The app matches this spelling. */
export const insufficientFunds = () => refused('Insuficient Funds');
