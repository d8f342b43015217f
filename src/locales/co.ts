import { type Table } from './tables';

export const co = { language: 'es-CO' } satisfies Table;
