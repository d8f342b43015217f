import { type Table } from './tables';

export const cr = { language: 'es-CR' } satisfies Table;
