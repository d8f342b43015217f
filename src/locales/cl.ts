import { type Table } from './tables';

export const cl = { language: 'es-CL' } satisfies Table;
