import type { OrderProduct } from '../../src/model/Product';

export const PICTURES_PATH = '/product-pictures/';

export type Shape = 'bag' | 'bottle' | 'box' | 'can' | 'carton' | 'fruit' | 'jar' | 'tray';

/** A product as the lookup and the search return it, which add the worker's currency. */
export type CatalogueProduct = OrderProduct & { sku: string; possible_out_of_stock: boolean };

/** Appends the EAN-13 check digit to twelve digits, so that a scanner reads the code. */
export function ean13(digits: string): string {
  const sum = [...digits].reduce((total, digit, i) => total + Number(digit) * (i % 2 ? 3 : 1), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
}

const packaged = (number: number) => ean13(String(750100010000 + number));

/** Products that tests refer to by name. */
export const skus = {
  coffee: packaged(1),
  cookies: packaged(2),
  milk: packaged(3),
  instantCoffee: packaged(4),
  chocolateCookies: packaged(5),
  lactoseFreeMilk: packaged(6),
  soap: packaged(7),
  /** Also sold under `alternateCodes.rice`; the lookup keeps the catalogue's SKU. */
  rice: packaged(8),
  /** Also sold under `alternateCodes.water`; its SKU becomes the scanned code. */
  water: packaged(9),
  /** Out of stock. */
  oliveOil: packaged(10),
  /** Possibly out of stock. */
  yogurt: packaged(11),
  /** Weighed, with a produce code. */
  tomato: '4087',
  /** Weighed, but ordered by the piece. */
  avocado: '4046',
  /** Weighed. The counter's labels add the price to the first seven digits. */
  beef: ean13('290045000000'),
  /** Prepacked: digits 8 to 12 are its weight in grams. */
  cheese: ean13('200777000450'),
};

export const alternateCodes = { rice: packaged(908), water: packaged(909) };

type Extras = { sku?: string; weighed?: boolean; stock?: number; doubtful?: boolean };
type Row = [name: string, price: number, shape: Shape, colour: string, extras?: Extras];

const weighed = (sku: string): Extras => ({ sku, weighed: true });

const shelves: [department: string, aisle: string, rows: Row[]][] = [
  [
    'Frutas y verduras',
    '1',
    [
      ['Jitomate saladet', 32.9, 'fruit', '#e0452f', weighed(skus.tomato)],
      ['Aguacate hass', 79, 'fruit', '#3f6b2f', weighed(skus.avocado)],
      ['Limón sin semilla', 38.5, 'fruit', '#8fbf3a', weighed('4048')],
      ['Naranja para jugo', 24.9, 'fruit', '#f59a23', weighed('4012')],
      ['Manzana roja', 54.9, 'fruit', '#b8232f', weighed('4016')],
      ['Cebolla morada', 36, 'fruit', '#8a3f7d', weighed('4082')],
      ['Guayaba', 44, 'fruit', '#e3cf55', weighed('4299')],
      ['Espinaca baby 180 g', 39.5, 'bag', '#2f8f4e'],
    ],
  ],
  [
    'Carnes y salchichonería',
    '2',
    [
      ['Bistec de res', 219, 'tray', '#b5343c', weighed(skus.beef)],
      ['Pechuga de pollo', 139, 'tray', '#efb79a', weighed(ean13('290046000000'))],
      ['Filete de salmón', 389, 'tray', '#f2805a', weighed(ean13('290047000000'))],
      ['Queso manchego en trozo', 198, 'tray', '#f2c94c', weighed(skus.cheese)],
      ['Jamón de pavo 250 g', 58, 'tray', '#e79aa0'],
      ['Salchicha de pavo 500 g', 49.5, 'bag', '#d9695f'],
    ],
  ],
  [
    'Abarrotes',
    '3',
    [
      ['Arroz súper extra 900 g', 31.5, 'bag', '#d9a441', { sku: skus.rice }],
      ['Aceite de oliva 500 ml', 149, 'bottle', '#7d8f2a', { sku: skus.oliveOil, stock: 0 }],
      ['Aceite de canola 900 ml', 46.9, 'bottle', '#e6b422'],
      ['Frijol negro 900 g', 39.9, 'bag', '#3b3547'],
      ['Atún en agua 140 g', 21.5, 'can', '#2f7fc1'],
      ['Chiles jalapeños 220 g', 16.9, 'can', '#3c8c3f', { stock: 3 }],
      ['Puré de tomate 210 g', 9.5, 'carton', '#cf3b2c'],
      ['Espagueti 500 g', 18.9, 'box', '#2456a6'],
      ['Mayonesa con limón 390 g', 52, 'jar', '#e9cf7a'],
      ['Azúcar estándar 1 kg', 33, 'bag', '#b98a56'],
    ],
  ],
  [
    'Café y té',
    '4',
    [
      ['Café molido 250 g', 98, 'bag', '#6b4226', { sku: skus.coffee }],
      ['Café soluble 100 g', 74.5, 'jar', '#8a4b2a', { sku: skus.instantCoffee }],
      ['Té de manzanilla 25 sobres', 27.9, 'box', '#e0b93c'],
      ['Té verde 20 sobres', 36.5, 'box', '#4f9d69'],
      ['Chocolate de mesa 540 g', 82, 'box', '#7a2e22'],
    ],
  ],
  [
    'Galletas y cereales',
    '5',
    [
      ['Galletas de avena 6 pzs', 42.5, 'box', '#c98b3c', { sku: skus.cookies }],
      ['Galletas de chocolate 8 pzs', 45, 'box', '#4d2c1d', { sku: skus.chocolateCookies }],
      ['Hojuelas de maíz 500 g', 61, 'box', '#e2572b'],
      ['Granola con almendras 400 g', 68.9, 'bag', '#a9752f'],
      ['Mermelada de fresa 270 g', 37.5, 'jar', '#c2274b'],
      ['Miel de abeja 300 g', 72, 'jar', '#e39b16', { stock: 2, doubtful: true }],
      ['Pan integral 620 g', 54, 'bag', '#96622f'],
    ],
  ],
  [
    'Bebidas',
    '7',
    [
      ['Agua natural 1.5 L', 15.5, 'bottle', '#4aa8dd', { sku: skus.water }],
      ['Agua mineral 600 ml', 17, 'bottle', '#2a9d8f'],
      ['Jugo de naranja 1 L', 32.5, 'carton', '#f28c1b'],
      ['Néctar de mango 1 L', 28, 'carton', '#f2b01e'],
      ['Refresco de toronja 2 L', 31, 'bottle', '#e8687a'],
      ['Té helado de durazno 355 ml', 19.5, 'can', '#ee8f5a', { stock: 0 }],
    ],
  ],
  [
    'Lácteos y huevo',
    '9',
    [
      ['Leche entera 1 L', 27.5, 'carton', '#d63a3a', { sku: skus.milk }],
      ['Leche deslactosada 1 L', 29, 'carton', '#7b5cc4', { sku: skus.lactoseFreeMilk }],
      ['Yogur natural 900 g', 46, 'jar', '#5b9bd5', { sku: skus.yogurt, stock: 1, doubtful: true }],
      ['Yogur de fresa 900 g', 46, 'jar', '#ea7ba0'],
      ['Bebida de almendra 946 ml', 48.5, 'carton', '#b08a63'],
      ['Crema ácida 450 ml', 35.9, 'jar', '#2f6fb5'],
      ['Mantequilla sin sal 90 g', 24, 'box', '#e8c547'],
      ['Huevo blanco 18 pzs', 56, 'box', '#8aa1b1'],
    ],
  ],
  [
    'Limpieza del hogar',
    '11',
    [
      ['Detergente en polvo 1 kg', 41, 'bag', '#2a6fdb'],
      ['Lavatrastes de limón 750 ml', 38.9, 'bottle', '#63b32e'],
      ['Limpiador de lavanda 1 L', 29.5, 'bottle', '#9068c9'],
      ['Suavizante de telas 850 ml', 33.5, 'bottle', '#6cc3e0'],
      ['Servilletas 250 pzs', 34, 'bag', '#e07a5f'],
    ],
  ],
  [
    'Cuidado personal',
    '12',
    [
      ['Jabón neutro 3 pzs', 44.5, 'box', '#58b5a7', { sku: skus.soap }],
      ['Pasta dental 100 ml', 36, 'box', '#1f8fd1'],
      ['Papel higiénico 12 rollos', 89, 'bag', '#7fa8d9'],
      ['Crema corporal 400 ml', 69, 'jar', '#d98fb0'],
      [
        'Champú reparador con aceite de argán y queratina para cabello seco, teñido o maltratado 750 ml',
        84.9,
        'bottle',
        '#c9923a',
      ],
    ],
  ],
];

const entries = shelves
  .flatMap(([department, aisle, rows]) => rows.map((row) => ({ department, aisle, row })))
  .map(({ row: [name, price, shape, colour, extras = {}], ...place }, index) => ({
    name,
    price,
    shape,
    colour,
    sku: packaged(100 + index),
    stock: 12 + ((index * 7) % 40),
    ...place,
    ...extras,
  }));

const alternates: Record<string, string | undefined> = {
  [skus.rice]: alternateCodes.rice,
  [skus.water]: alternateCodes.water,
};

function toProduct(entry: (typeof entries)[number]): CatalogueProduct {
  const { sku, name, aisle, stock, department } = entry;
  const alternate = alternates[sku];
  return {
    id: sku,
    sku,
    name,
    aisle,
    stock,
    quantity: 1,
    possible_out_of_stock: entry.doubtful === true,
    image: { small: `${PICTURES_PATH}small/${sku}.png`, large: `${PICTURES_PATH}large/${sku}.png` },
    attributes: {
      weightable: entry.weighed === true,
      units: entry.weighed ? 'KGM' : 'PZ',
      suggested_price: entry.price,
      department,
      upc: sku,
      alternateIds: alternate ? [sku, alternate] : [],
      sku_behavior: sku === skus.water ? 'SCAN' : 'API',
    },
  };
}

/** The retailers' products by SKU. Each world has its own copy, so a test may change the stock. */
export const createCatalogue = () => new Map(entries.map((entry) => [entry.sku, toProduct(entry)]));

export const catalogueSkus = entries.map(({ sku }) => sku);

export const packagingOf = (sku: string) => entries.find((entry) => entry.sku === sku);

/** A product as a form lists it: without stock, which the app looks up separately. */
export function listedProduct(sku: string): OrderProduct | undefined {
  const entry = packagingOf(sku);
  if (!entry) return undefined;
  const { stock: _, possible_out_of_stock: __, ...product } = toProduct(entry);
  return product;
}
