import type { Country } from '../../src/platform/settings.types';

const taskType = (id: number, name: string, displayName: string, ptBr: string) => ({
  id,
  name,
  displayName,
  displayTranslations: { 'pt-br': ptBr },
});

const taskTypes = [
  taskType(1, 'INVENTORY', 'Inventario', 'Inventário'),
  taskType(2, 'MERCHANDISING', 'Promotoría', 'Promotoria'),
  taskType(3, 'MYSTERY_SHOPPER', 'Cliente misterioso', 'Cliente oculto'),
  taskType(4, 'CONVENIENCE_STORE', 'Tienda de conveniencia', 'Loja de conveniência'),
  taskType(5, 'SHOPPER', 'Shopper', 'Shopper'),
  taskType(6, 'PICKING_SHOPPER', 'Picking', 'Picking'),
  taskType(7, 'DELIVERY_SHOPPER', 'Entrega', 'Entrega'),
  taskType(8, 'SALES', 'Ventas', 'Vendas'),
  taskType(9, 'RESERVATION', 'Reserva de turno', 'Reserva de turno'),
];

/** The app has no names for these types in these countries. */
const missingTypes: Partial<Record<Country, string[]>> = {
  PE: ['INVENTORY', 'MERCHANDISING', 'CONVENIENCE_STORE'],
  CL: ['INVENTORY', 'MERCHANDISING', 'CONVENIENCE_STORE'],
  BR: ['CONVENIENCE_STORE'],
};

export const hasTaskType = (country: string, type: string): boolean =>
  !missingTypes[country as Country]?.includes(type);

export const taskTypesIn = (country: string) =>
  taskTypes.filter(({ name }) => hasTaskType(country, name));
