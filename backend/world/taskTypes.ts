const named = (id: number, name: string, displayName: string, ptBr: string) => ({
  id,
  name,
  displayName,
  displayTranslations: { 'pt-br': ptBr },
});

export const taskTypes = [
  named(1, 'INVENTORY', 'Inventario', 'Inventário'),
  named(2, 'MERCHANDISING', 'Promotoría', 'Promotoria'),
  named(3, 'MYSTERY_SHOPPER', 'Cliente misterioso', 'Cliente oculto'),
  named(4, 'CONVENIENCE_STORE', 'Tienda de conveniencia', 'Loja de conveniência'),
  named(5, 'SHOPPER', 'Shopper', 'Shopper'),
  named(6, 'PICKING_SHOPPER', 'Picking', 'Picking'),
  named(7, 'DELIVERY_SHOPPER', 'Entrega', 'Entrega'),
  named(8, 'SALES', 'Ventas', 'Vendas'),
  named(9, 'RESERVATION', 'Reserva de turno', 'Reserva de turno'),
];
