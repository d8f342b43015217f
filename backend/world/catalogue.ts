import type { OrderProduct } from '../../src/model/Product';
import { groceries } from './orders';

type Entry = { sku: string; name: string; unit: string; aisle: string };

const others: Entry[] = [
  { sku: '7501000100040', name: 'Café soluble 100 g', unit: 'PZ', aisle: '4' },
  { sku: '7501000100057', name: 'Galletas de chocolate 8 pzs', unit: 'PZ', aisle: '5' },
  { sku: '7501000100064', name: 'Leche deslactosada 1 L', unit: 'PZ', aisle: '9' },
  { sku: '7501000100071', name: 'Jabón neutro 3 pzs', unit: 'PZ', aisle: '12' },
];

const entries: Entry[] = [
  ...groceries.map(({ sku, shortName, unit, aisle }) => ({
    sku: sku ?? '',
    name: shortName ?? '',
    unit: unit ?? '',
    aisle: aisle ?? '',
  })),
  ...others,
];

export type CatalogueProduct = OrderProduct & { possible_out_of_stock: boolean };

/** The retailers' products, with stock levels. */
export const catalogue: CatalogueProduct[] = entries.map(({ sku, name, unit, aisle }, index) => ({
  id: sku,
  sku,
  name,
  quantity: 1,
  aisle,
  currency: '$',
  stock: 40 - index * 5,
  possible_out_of_stock: false,
  image: { small: '', large: '' },
  attributes: {
    weightable: unit === 'KG',
    units: unit === 'KG' ? 'KGM' : 'PZ',
    suggested_price: 42.5,
    department: unit === 'KG' ? 'Frutas y verduras' : 'Abarrotes',
    upc: sku,
    alternateIds: [],
    sku_behavior: 'API',
  },
}));
