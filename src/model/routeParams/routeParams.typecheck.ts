// Compile-time checks, never run: tsc fails when one of the expected errors goes away.
import { type ParamsArg } from '.';
import { type Quest } from '../Quest';
import { type RouteName } from '../routes';

declare function navigate<Name extends RouteName>(route: Name, ...params: ParamsArg<Name>): void;
declare const quest: Quest;

navigate('FormSubmission', { quest, schema: {} });
navigate('BalanceScreen');
// @ts-expect-error A misspelt param.
navigate('FormSubmission', { quest, schema: {}, batchflow: true });
// @ts-expect-error A missing param.
navigate('FormSubmission', { quest });
// @ts-expect-error No params at all.
navigate('FormSubmission');
