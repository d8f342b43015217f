import { brands } from './city';

const course = (id: number, name: string, requirement: 'mandatory' | 'optional') => ({
  name,
  provider_module_id: id,
  requirement_type: requirement,
});

export const courses = [
  course(301, 'Bienvenida', 'mandatory'),
  course(302, 'Cómo levantar un pedido', 'mandatory'),
  course(303, 'Seguridad en la calle', 'mandatory'),
  course(304, 'Atención al cliente', 'optional'),
];

const { bellvo, solana, ...others } = brands;

export const targets = [
  { name: bellvo.name, target_id: bellvo.id },
  {
    name: 'Marcas',
    brands: [solana, ...Object.values(others)].map(({ id, name }) => ({ id, name })),
  },
];
