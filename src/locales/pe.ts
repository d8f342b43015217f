import { type Table } from './tables';

export const pe = { language: 'es-PE' } satisfies Table;
